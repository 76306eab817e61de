import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Arrow } from '@/ui/decorations/Arrow';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = { bold?: boolean; onPress: () => void; children: string };

/** Link with an arrow, placed at the end of a heading. */
export function ArrowLink({ bold, onPress, children }: Props) {
  const { primary } = useTheme();
  return (
    <Touchable accessibilityRole="link" touchMargin={12} onPress={onPress} style={styles.link}>
      <ThemeAppText bold={bold} color={primary}>
        {children}
      </ThemeAppText>
      <Arrow direction="right" size={11} color={primary} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
