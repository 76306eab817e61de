/*
 * Puts a thousand equally complex cards into the app's own list and into a bare `FlashList`, to
 * compare how they scroll. Both use the same card and a frame of the same height, so that the list
 * is what differs. One gets its rows from a simulated server without delay, the other directly
 * from an array.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Picture } from '@/media/images/Picture';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { StatusTag } from '@/ui/widgets/StatusTag';
import { entries, serve, type Entry } from './lists/ledger';

/**
 * Sets the number of rows in the array and on the server, and also the page size. If the page size
 * were smaller, the first list would load more pages while scrolling.
 */
const ROWS = 1000;
const all = entries(ROWS);
const server = serve(ROWS, { delay: 0 });

/**
 * The SVG has to be encoded, since a bare "#" of a colour would start the fragment of the address
 * and cut the picture off.
 */
const FACES = ['#885BFF', '#3BA7E4', '#2F8F6B'].map(
  color =>
    `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><circle cx="20" cy="20" r="20" fill="${color}"/></svg>`)}`,
);

/** As complex as the rows of orders and transfers. */
function RecordCard({ entry: { id, name, amount, time } }: { entry: Entry }) {
  // `as const` types each row as a pair, so the label can serve as a React key. The labels must
  // therefore differ.
  const rows = [
    ['单号', `No. ${id} `],
    ['对方', name],
    ['时间', time],
    ['类型', 'QEL 流转'],
  ] as const;
  // The id selects the picture and the status. No. 3 leaves remainder 0, so it gets the first
  // colour and the waiting tag; No. 4 leaves 1 and gets the second colour and the success tag.
  return (
    <Touchable style={styles.card}>
      <View style={styles.row}>
        <Picture source={FACES[Number(id) % FACES.length]} style={styles.face} />
        <ThemeAppText bold fontSize={18} numberOfLines={1} style={styles.value}>
          {amount} QEL
        </ThemeAppText>
        <StatusTag icon type={Number(id) % 3 ? 'success' : 'wait'}>
          {Number(id) % 3 ? '已完成' : '待确认'}
        </StatusTag>
      </View>
      {rows.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <ThemeAppText fontSize={13} tone="secondary">
            {label}
          </ThemeAppText>
          <ThemeAppText fontSize={13} numberOfLines={1} style={styles.value}>
            {value}
          </ThemeAppText>
        </View>
      ))}
      <Button type="default" size="small">
        查看详情
      </Button>
    </Touchable>
  );
}

/** Loads all rows in one page, so that the benchmark measures scrolling only. */
export function ThousandRows() {
  return (
    <View style={styles.frame}>
      <PullRefreshList
        api={server}
        pageSize={ROWS}
        renderItem={entry => <RecordCard entry={entry} />}
      />
    </View>
  );
}

/** The same rows in a plain `FlashList`, for comparison. */
export function ThousandBareRows() {
  return (
    <View style={styles.frame}>
      <FlashList
        data={all}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <RecordCard entry={item} />}
        scrollEventThrottle={16}
      />
    </View>
  );
}

/**
 * The frame has a fixed height because a list inside the scrolling gallery page needs a bounded
 * one to render only part of its rows. Its negative margin cancels the page's padding of 16, and
 * the cards add the same margin again.
 */
const styles = StyleSheet.create({
  frame: { height: 700, marginHorizontal: -16 },
  card: {
    gap: 8,
    marginHorizontal: 16,
    marginBottom: 12,
    padding: 16,
    borderRadius: 16,
    backgroundColor: COLORS.box,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  face: { width: 32, height: 32, borderRadius: 16 },
  value: { flexShrink: 1 },
});
