import { Pressable, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { goBack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';

/** Goes back one screen, or does what the page asks. */
export function BackButton({ onPress = goBack }: { onPress?: () => void }) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('actions.back')}
      hitSlop={20}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Svg width={16} height={16} viewBox="0 0 16 16">
        <Path
          d="M10.5 2 4.5 8l6 6"
          stroke="#E9E8EB"
          strokeWidth={1.6}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </Svg>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 36, minHeight: 36, alignItems: 'flex-start', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
