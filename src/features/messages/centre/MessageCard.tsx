import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { HtmlText } from '@/media/texts/HtmlText';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { MessageRecord } from '../api';
import { buttonsOf, KINDS, type MessageButton } from '../kinds';
import { MessageStatus } from './MessageStatus';
import { useMessageNow } from './paid';

export const CARD_MARGIN = 16;
const CARD_PADDING = 16;

type Act = MessageButton['act'];

/** `isOutdated` is set if the message failed to reload after a reply, so that its status may be wrong. */
export type ListedMessage = MessageRecord & { isOutdated?: true };

type Props = {
  message: ListedMessage;
  onAct: (message: MessageRecord, act: Act) => void;
  onDelete: (message: MessageRecord) => void;
  onReload: (message: MessageRecord) => void;
};

/** Message with its status and buttons. */
export function MessageCard({ message: received, onAct, onDelete, onReload }: Props) {
  const { t } = useTranslation();
  const { bg } = useTheme();
  const { width } = useWindowDimensions();
  const message = useMessageNow(received);
  const { messageType, title, content } = message;
  const open = KINDS[messageType]?.open;
  const buttons = message.isOutdated ? [] : buttonsOf(message);
  return (
    <View role="article" style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      {open && (
        <Touchable
          accessibilityLabel={title}
          activeOpacity={0.85}
          onPress={() => onAct(message, open)}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View pointerEvents="box-none" style={styles.head}>
        <ThemeAppText bold fontSize={16} lineHeight={22} pointerEvents="none" style={styles.title}>
          {title}
        </ThemeAppText>
        <View pointerEvents="none" style={styles.status}>
          <MessageStatus messageType={messageType} status={message.businessStatus} />
        </View>
        <SvgIcon
          name="close"
          size={12}
          label={t('actions.delete')}
          onPress={() => onDelete(message)}
          containerStyle={styles.close}
        />
      </View>
      <View pointerEvents={open ? 'none' : 'auto'} style={styles.text}>
        <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
          {message.updateTime || message.createTime}
        </ThemeAppText>
        <HtmlText
          html={content ?? ''}
          width={width - 2 * (CARD_MARGIN + CARD_PADDING)}
          style={TEXT}
          tagsStyles={TAGS}
        />
      </View>
      {message.isOutdated && (
        <ReloadLine requests={[{ error: {}, reload: () => onReload(message) }]} />
      )}
      {buttons.length > 0 && (
        <View pointerEvents="box-none" style={styles.actions}>
          {buttons.map(button => (
            <ActionButton
              key={button.label}
              button={button}
              onPress={() => onAct(message, button.act)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

type ButtonProps = { button: MessageButton; onPress: () => void };

function ActionButton({ button: { label, look }, onPress }: ButtonProps) {
  const { text } = useTranslation();
  const { primary, text: colors } = useTheme();
  const ground = { primary, secondary: undefined, danger: COLORS.red }[look];
  return (
    <Touchable
      touchMargin={4}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: ground, borderColor: ground ?? colors.textColorPrimary },
      ]}
    >
      <ThemeAppText numberOfLines={1} color={ground && '#FFFFFF'}>
        {text(label)}
      </ThemeAppText>
    </Touchable>
  );
}

const TEXT = { lineHeight: 18 } as const;
/** Lists have no bullets, and paragraphs little space between them. */
const TAGS = {
  p: { marginTop: 0, marginBottom: 4 },
  ul: { listStyleType: 'none', marginVertical: 0, paddingLeft: 0 },
  ol: { listStyleType: 'none', marginVertical: 0, paddingLeft: 0 },
} as const;

const styles = StyleSheet.create({
  card: { padding: CARD_PADDING, gap: 8, borderRadius: 16 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  title: { flex: 1, minWidth: 0 },
  status: { maxWidth: '48%' },
  close: { marginTop: 5 },
  text: { gap: 8 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  button: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 6,
  },
});
