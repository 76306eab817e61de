import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { COLORS } from '@/ui/theme/tokens';
import { UNCAPTURED } from '@/ui/uncaptured';

/** Fades in and out, half a second each. */
const BLINK = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 500,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

type Props = { value: string; isTyping: boolean; disabled: boolean; onPress: () => void };

/** Shows the answer typed on the captcha's keypad, and opens the keypad on a press. */
export function AnswerBox({ value, isTyping, disabled, onPress }: Props) {
  const { t } = useTranslation('login');
  const hint = t('captcha.inputPlaceholder');
  return (
    <View {...UNCAPTURED}>
      <Touchable
        accessibilityLabel={hint}
        accessibilityValue={{ text: value }}
        disabled={disabled}
        onPress={onPress}
        style={styles.box}
      >
        {value !== '' && <AppText style={styles.value}>{value}</AppText>}
        {isTyping && <Animated.View style={[styles.caret, BLINK]} />}
        {value === '' && <AppText style={styles.hint}>{hint}</AppText>}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: '#F1EFF8',
  },
  value: { fontSize: 18, lineHeight: 24, fontWeight: '600', letterSpacing: 2, color: COLORS.page },
  hint: { fontSize: 14, lineHeight: 20, color: '#8A8A96' },
  caret: { width: 2, height: 18, borderRadius: 1, backgroundColor: COLORS.primary },
});
