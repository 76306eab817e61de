import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Label above a field. */
export function FieldTitle({ children, required }: { children: string; required: boolean }) {
  const { theme } = useTheme();
  return (
    <View style={styles.title}>
      <ThemeAppText bold lineHeight={20} style={styles.text}>
        {children}
      </ThemeAppText>
      {required && (
        <ThemeAppText lineHeight={20} color={theme.highColor}>
          *
        </ThemeAppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', gap: 4, marginBottom: 8 },
  text: { flexShrink: 1 },
});
