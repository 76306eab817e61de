import { ScrollView, StyleSheet, View } from 'react-native';
import { Easing } from 'react-native-reanimated';
import {
  MessageBox,
  type MessageBoxManager,
  type MessageBoxOptions,
} from '@/core/overlays/message-box';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { COLORS } from '@/ui/theme/tokens';
import { DialogFrame, type DialogMotion } from './DialogFrame';
import { GlowBackground } from './GlowBackground';
import { useDialog } from './use-dialog';

/** Pause between the closing animation and the next box or callback. */
const REOPEN_DELAY_MS = 50;

const CROSS =
  '<svg viewBox="0 0 20 20"><path d="M15 5 5 15M5 5l10 10" stroke="#fff" stroke-opacity="0.5" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/></svg>';

type Props = {
  box?: MessageBoxManager;
  /** Label of the default button, for content without buttons. */
  confirmText?: string;
};

const MOTION: DialogMotion = {
  from: 0.9,
  grow: { duration: 300, easing: Easing.out(Easing.back(1.5)) },
  appear: { duration: 200 },
  to: 0.9,
  shrink: { duration: 200 },
  fade: { duration: 200 },
};

/** Renders the boxes of one manager. Mounted once for each. */
export function MessageBoxContainer({ box = MessageBox, confirmText }: Props) {
  const { content, running, press, dismiss, frame } = useDialog<MessageBoxOptions>(
    box,
    REOPEN_DELAY_MS,
  );
  const { t } = useTranslation();
  if (!content) return null;
  const { title, message, showClose = true } = content;
  const buttons = content.buttons?.length
    ? content.buttons
    : [{ text: confirmText ?? t('actions.confirm'), type: 'primary' }];
  return (
    <DialogFrame
      {...frame}
      motion={MOTION}
      layer="message"
      dimming="rgba(0, 0, 0, 0.7)"
      label={title}
      style={styles.box}
    >
      <GlowBackground />
      <ScrollView
        alwaysBounceVertical={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        {title && <AppText style={styles.title}>{title}</AppText>}
        {typeof message === 'string'
          ? message && <AppText style={styles.message}>{message}</AppText>
          : message && <View style={styles.element}>{message}</View>}
      </ScrollView>
      <View style={styles.buttons}>
        {buttons.map((button, place) => (
          <Button
            key={`${frame.openCount}/${place}`}
            fill
            size="small"
            type={button.type === 'primary' ? 'linearGradient' : 'default'}
            loading={running.includes(button)}
            onPress={() => press(button)}
            containerStyle={styles.share}
            style={[styles.button, button.style]}
            textStyle={[styles.label, button.textStyle]}
          >
            {button.text}
          </Button>
        ))}
      </View>
      {showClose && (
        <SvgIcon
          xml={CROSS}
          size={20}
          label={t('actions.close')}
          containerStyle={styles.close}
          onPress={dismiss}
        />
      )}
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '85%',
    minHeight: 180,
    maxHeight: '80%',
    paddingVertical: 24,
    paddingHorizontal: 32,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.1)',
    overflow: 'hidden',
  },
  scroll: { flexGrow: 1, flexShrink: 1, marginTop: 16, marginBottom: 24 },
  content: { alignItems: 'center' },
  title: {
    marginBottom: 16,
    fontSize: 20,
    fontWeight: 'bold',
    color: COLORS.text,
    textAlign: 'center',
  },
  message: { width: '100%', fontSize: 14, lineHeight: 22, color: COLORS.text, textAlign: 'center' },
  element: { width: '100%' },
  buttons: { flexDirection: 'row', gap: 12 },
  share: { flex: 1 },
  button: { height: 38, borderRadius: 24 },
  label: { fontSize: 16, fontWeight: '600' },
  close: { position: 'absolute', top: 16, right: 16 },
});
