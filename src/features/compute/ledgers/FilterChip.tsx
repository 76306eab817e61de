import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Arrow } from '@/ui/decorations/Arrow';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = { children: string; onPress: () => void };

/** A filter in the head of a ledger, which opens a choice. */
export function FilterChip({ children, onPress }: Props) {
  const { primary } = useTheme();
  return (
    <Touchable
      touchMargin={6}
      onPress={onPress}
      style={[styles.chip, { backgroundColor: primary }]}
    >
      <ThemeAppText
        fontSize={13}
        lineHeight={18}
        numberOfLines={1}
        color="#FFFFFF"
        style={styles.text}
      >
        {children}
      </ThemeAppText>
      <Arrow direction="down" size={10} color="#FFFFFF" />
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
    borderRadius: 14,
  },
  text: { flexShrink: 1 },
});
