import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  icon: IconName;
  /** Action of the button, for screen readers. */
  label: string;
  count?: number | string | null;
  pressed?: boolean;
  /** Shows the count below a larger icon instead of beside it. */
  below?: boolean;
  onPress: () => void;
};

/** Icon button with a count, such as the number of likes. */
export function Count({ icon, label, count, pressed, below, onPress }: Props) {
  const { primary, text } = useTheme();
  const color = pressed ? primary : text.textColorPrimary;
  return (
    <Touchable
      touchMargin={8}
      accessibilityLabel={`${label} ${count ?? 0}`}
      aria-selected={pressed}
      onPress={onPress}
      style={below ? styles.below : styles.beside}
    >
      <SvgIcon name={icon} size={below ? 16 : 14} color={color} />
      <ThemeAppText fontSize={12} lineHeight={below ? 16 : 18} color={color}>
        {count ?? 0}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  below: { minWidth: 28, alignItems: 'center', gap: 4 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
