import type { ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Arrow } from '@/ui/decorations/Arrow';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';

type Props = {
  /** Selected option. */
  children: string;
  /** White on violet, for headers of ledgers. */
  primary?: boolean;
  arrow?: Pick<ComponentProps<typeof Arrow>, 'color' | 'strokeWidth'>;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** Button that shows the selected filter, and opens the list of options. */
export function FilterChip({ children, primary: isPrimary, arrow, style, onPress }: Props) {
  const { primary } = useTheme();
  const color = isPrimary ? '#FFFFFF' : undefined;
  return (
    <Touchable
      touchMargin={6}
      onPress={onPress}
      style={[styles.chip, isPrimary && { backgroundColor: primary }, style]}
    >
      <ThemeAppText
        fontSize={13}
        lineHeight={18}
        numberOfLines={1}
        color={color}
        style={styles.text}
      >
        {children}
      </ThemeAppText>
      <Arrow direction="down" size={10} color={color} {...arrow} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: 200,
    flexShrink: 1,
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: COLORS.box,
  },
  text: { flexShrink: 1 },
});
