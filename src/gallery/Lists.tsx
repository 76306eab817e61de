import { StyleSheet, View } from 'react-native';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { ThemeAppText } from '@/ui/theme/components';
import { EntryRow, serve } from './lists/ledger';

const SERVERS = {
  'many pages': serve(65),
  'first load': serve(0, { delay: 3_600_000 }),
  empty: serve(0),
  'one row': serve(1),
  'failed first load': serve(3, { fails: (page, time) => time === 1 }),
  'failed next page': serve(45, { fails: (page, time) => page === 2 && time === 1 }),
  'failed refresh': serve(45, { fails: (page, time) => page === 1 && time > 1 }),
};

export function Lists() {
  return Object.entries(SERVERS).map(([name, api]) => (
    <View key={name} role="region" aria-label={name} style={styles.frame}>
      <ThemeAppText style={styles.name}>{name}</ThemeAppText>
      <PullRefreshList api={api} renderItem={entry => <EntryRow entry={entry} />} />
    </View>
  ));
}

const styles = StyleSheet.create({
  frame: { height: 600, marginHorizontal: -16, borderTopWidth: 1, borderColor: '#3E4453' },
  name: { padding: 8, color: '#AFAFAF' },
});
