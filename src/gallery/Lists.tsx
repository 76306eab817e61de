import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PullRefreshList, type PullRefreshListHandle } from '@/media/lists/PullRefreshList';
import { Button } from '@/ui/buttons/Button';
import { EntryRow, serve, type Entry } from './lists/ledger';
import { States } from './lists/States';

const list = (...rules: Parameters<typeof serve>) => {
  const api = serve(...rules);
  return () => <PullRefreshList api={api} renderItem={entry => <EntryRow entry={entry} />} />;
};

const STATES = {
  'many pages': list(65),
  'first load': list(0, { delay: 3_600_000 }),
  empty: list(0),
  'one row': list(1),
  'failed first load': list(3, { fails: (_, time) => time === 1 }),
  'failed next page': list(45, { fails: (page, time) => page === 2 && time === 1 }),
  'failed refresh': list(45, { fails: (page, time) => page === 1 && time > 1 }),
  'changed rows': () => <ChangedRows />,
};

export const Lists = () => <States states={STATES} />;

const changed = serve(45);

/** What screens do with the rows of their lists. */
function ChangedRows() {
  const rows = useRef<PullRefreshListHandle<Entry>>(null);
  const update = () =>
    rows.current?.updateItem({ id: '44', name: 'Changed', amount: '1', time: '' });
  return (
    <>
      <View style={styles.acts}>
        <Act name="Remove" run={() => rows.current?.removeItem(({ id }) => id === '45')} />
        <Act name="Update" run={update} />
        <Act name="Reverse" run={() => rows.current?.setData(old => [...old].reverse())} />
        <Act name="Refresh" run={() => rows.current?.refresh()} />
        <Act name="Down" run={() => rows.current?.scrollToOffset({ offset: 500 })} />
      </View>
      <PullRefreshList ref={rows} api={changed} renderItem={entry => <EntryRow entry={entry} />} />
    </>
  );
}

const Act = ({ name, run }: { name: string; run: () => unknown }) => (
  <Button type="default" onPress={run}>
    {name}
  </Button>
);

const styles = StyleSheet.create({ acts: { flexDirection: 'row', padding: 8 } });
