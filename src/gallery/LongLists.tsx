import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { entries, EntryRow, serve } from './lists/ledger';

const ROWS = 1000;
const all = entries(ROWS);
const server = serve(ROWS, { delay: 0 });

/** One page with all rows, so that only the scrolling counts. */
export function ThousandRows() {
  return (
    <View style={styles.frame}>
      <PullRefreshList
        api={server}
        pageSize={ROWS}
        renderItem={entry => <EntryRow entry={entry} />}
      />
    </View>
  );
}

/** The same without the app's list, to compare. */
export function ThousandBareRows() {
  return (
    <View style={styles.frame}>
      <FlashList
        data={all}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <EntryRow entry={item} />}
        scrollEventThrottle={16}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { height: 700, marginHorizontal: -16 } });
