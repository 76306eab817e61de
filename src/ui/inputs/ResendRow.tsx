import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Tooltip } from '@/ui/overlays/Tooltip';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  /** Words that open the tips. */
  question: string;
  tips: readonly string[];
  /** The link to another code, which says how long it has to wait. */
  resend: string;
  isWaiting: boolean;
  onResend: () => unknown;
};

/** What to do about a code that does not arrive. */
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
  // the words stay where they are while the number changes
  seconds: { fontVariant: ['tabular-nums'] },
});
