import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Tooltip } from '@/ui/overlays/Tooltip';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  /** Text that opens the tips. */
  question: string;
  tips: readonly string[];
  /** Text of the resend link, including the remaining seconds. */
  resend: string;
  isWaiting: boolean;
  onResend: () => unknown;
};

/** Tips and a resend link, shown below a code field. */
export function ResendRow({ question, tips, resend, isWaiting, onResend }: Props) {
  const { text, secondary } = useTheme();
  return (
    <View style={styles.row}>
      <Tooltip color={text.textColorSecondary} text={tips.join('\n')}>
        {question}
      </Tooltip>
      <Touchable
        touchMargin={10}
        disabled={isWaiting}
        onPress={onResend}
        style={isWaiting && styles.waiting}
      >
        <ThemeAppText lineHeight={20} color={secondary} style={styles.seconds}>
          {resend}
        </ThemeAppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  waiting: { opacity: 0.5 },
  // digits of equal width keep the text still during the countdown
  seconds: { fontVariant: ['tabular-nums'] },
});
