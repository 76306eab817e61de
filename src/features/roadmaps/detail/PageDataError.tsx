import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';

/** Shown instead of a page that failed to load. */
export function PageDataError({ onRefresh }: { onRefresh: () => unknown }) {
  return (
    <View style={styles.page}>
      <ThemeAppText tone="secondary">加载失败，请稍后重试</ThemeAppText>
      <Button size="small" rounded onPress={() => onRefresh()}>
        重新加载
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
});
