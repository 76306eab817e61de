import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import {
  MessageBox,
  type MessageBoxManager,
  type MessageBoxOptions,
} from '@/core/overlays/message-box';
import { TouchMargin } from '@/device/TouchMargin';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { GlowGround } from './GlowGround';
import { Overlay } from './Overlay';
import { useDialog } from './use-dialog';
import { usePresence } from './use-presence';

/** Milliseconds between the end of the fade and what follows the box. */
const PAUSE = 50;

type Props = {
  box?: MessageBoxManager;
  /** Label of the button that stands alone. */
  confirmText?: string;
};

/** Mounted once for each manager. */
export function MessageBoxContainer({ box = MessageBox, confirmText }: Props) {
  const { content, turn, open, running, press, dismiss, closed } = useDialog<MessageBoxOptions>(
    box,
    PAUSE,
  );
  const { t } = useTranslation();
  const scale = useSharedValue(0.9);
  const opacity = useSharedValue(0);
  const shown = usePresence({
    visible: open,
    enter: () => {
      scale.set(withTiming(1, { duration: 300, easing: Easing.out(Easing.back(1.5)) }));
      opacity.set(withTiming(1, { duration: 200 }));
    },
    leave: finished => {
      opacity.set(withTiming(0, { duration: 200 }));
      scale.set(withTiming(0.9, { duration: 200 }, finished));
    },
    onClosed: closed,
  });
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const grow = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }));

  if (!shown || !content) return null;
  const { title, message, showClose = true } = content;
  const buttons = content.buttons?.length
    ? content.buttons
    : [{ text: confirmText ?? t('actions.confirm'), type: 'primary' }];
  return (
    <Overlay layer="message" content={turn} waiting={running.length > 0} onBack={dismiss}>
      <Animated.View style={[styles.dimming, fade]} />
      <View style={styles.centre} pointerEvents="box-none">
        <Animated.View role="alertdialog" aria-label={title} style={[styles.box, grow]}>
          <GlowGround />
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
                key={`${turn}/${place}`}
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
          {showClose && <CloseIcon onPress={dismiss} />}
        </Animated.View>
      </View>
    </Overlay>
  );
}

function CloseIcon({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('actions.close')}
      hitSlop={12}
      onPress={onPress}
      style={({ pressed }) => [styles.close, pressed && styles.pressed]}
    >
      <TouchMargin by={12} />
      <Svg width={20} height={20} viewBox="0 0 20 20">
        <Path
          d="M15 5 5 15M5 5l10 10"
          stroke="#fff"
          strokeOpacity={0.5}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dimming: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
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
    color: '#E9E8EB',
    textAlign: 'center',
  },
  message: { width: '100%', fontSize: 14, lineHeight: 22, color: '#E9E8EB', textAlign: 'center' },
  element: { width: '100%' },
  buttons: { flexDirection: 'row', gap: 12 },
  share: { flex: 1 },
  button: { height: 38, borderRadius: 24 },
  label: { fontSize: 16, fontWeight: '600' },
  close: { position: 'absolute', top: 16, right: 16 },
  pressed: { opacity: 0.7 },
});
