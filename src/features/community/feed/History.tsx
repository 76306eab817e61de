import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { Empty } from '@/ui/widgets/Empty';

/** Placeholder for the reading history, which isn't recorded yet. */
export function History() {
  return (
    <SafeAreaViewPage topNavBarProps={{ title: '历史记录' }}>
      <ScrollView>
        <Empty desc="暂无历史记录" style={styles.empty} />
      </ScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 100 } });
