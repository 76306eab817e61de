import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

type Props = { disabled: boolean; onChange: (helpful: boolean) => void };

const ANSWERS = [
  { helpful: true, icon: 'smile', label: 'faq.article.yes' },
  { helpful: false, icon: 'cry', label: 'faq.article.no' },
] as const;

/** Asks whether an article helped. The selected answer stays highlighted, even if the request fails. */
export function FaqHelpful({ disabled, onChange }: Props) {
  const { t } = useTranslation('settings');
  const [choice, setChoice] = useState<boolean>();
  return (
    <LinearGradient
      colors={[COLORS.primary, COLORS.secondary]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.band}
    >
      <ThemeAppText fontSize={13} lineHeight={18} tone="inverse" style={styles.question}>
        {t('faq.article.helpful')}
      </ThemeAppText>
      <View style={styles.answers}>
        {ANSWERS.map(({ helpful, icon, label }) => (
          <Answer
            key={icon}
            icon={icon}
            label={t(label)}
            chosen={choice === helpful}
            dimmed={choice === !helpful}
            disabled={disabled}
            onPress={() => {
              setChoice(helpful);
              onChange(helpful);
            }}
          />
        ))}
      </View>
    </LinearGradient>
  );
}

type AnswerProps = {
  icon: 'smile' | 'cry';
  label: string;
  chosen: boolean;
  dimmed: boolean;
  disabled: boolean;
  onPress: () => void;
};

function Answer({ icon, label, chosen, dimmed, disabled, onPress }: AnswerProps) {
  const scale = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const press = () => {
    scale.set(
      withSequence(
        withTiming(0.88, { duration: 80 }),
        withSpring(1, { damping: 8, stiffness: 220 }),
      ),
    );
    onPress();
  };
  return (
    <Animated.View style={style}>
      <Touchable
        touchMargin={6}
        aria-selected={chosen}
        disabled={disabled}
        onPress={press}
        style={[styles.answer, chosen && styles.chosen, dimmed && styles.dimmed]}
      >
        <SvgIcon name={icon} size={13} color={COLORS.primary} />
        <ThemeAppText fontSize={11} lineHeight={16} bold={chosen} color={COLORS.primary}>
          {label}
        </ThemeAppText>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 20,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 16,
  },
  question: { flex: 1 },
  answers: { flexDirection: 'row', gap: 6 },
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 24,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
  },
  chosen: { backgroundColor: '#F0E8FF' },
  dimmed: { opacity: 0.62 },
});
