import { Pressable, StyleSheet } from 'react-native';
import { goBack } from '@/core/navigation/navigation';
import { TouchMargin } from '@/device/TouchMargin';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';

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
      <TouchMargin by={20} />
      <SvgIcon name="left-arrow" size={16} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 36, minHeight: 36, alignItems: 'flex-start', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
