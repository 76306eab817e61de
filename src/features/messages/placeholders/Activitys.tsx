import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

const FIGURES = [
  ['奖金池', '1000000'],
  ['参与人数', '1000000'],
  ['已发奖金', '1000000'],
  ['活动结束倒计时', '3天18:17:49'],
] as const;

/** Placeholder for activities, with sample data. */
export function Activitys() {
  const { bg, primary } = useTheme();
  return (
    <SafeAreaViewPage topNavBarProps={{ title: '活动' }}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
          <ThemeAppText bold fontSize={16} lineHeight={22}>
            活动1
          </ThemeAppText>
          <ThemeAppText tone="secondary">有新的活动期待您的加入！</ThemeAppText>
          {FIGURES.map(([label, value]) => (
            <View key={label} style={styles.row}>
              <ThemeAppText>{label}</ThemeAppText>
              <ThemeAppText>{value}</ThemeAppText>
            </View>
          ))}
          <View style={[styles.bar, { backgroundColor: primary }]}>
            <ThemeAppText bold color="#FFFFFF">
              立即加入
            </ThemeAppText>
          </View>
        </View>
      </ScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  card: { gap: 12, padding: 16, borderRadius: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  bar: { height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
});
