/*
 * Shows waterfall lists in three setups, which States displays one at a time. Held keeps the item
 * count and the refresh flag itself, the list in a page has scrolling turned off and five fixed
 * entries, and the paged one leaves loading to PullRefreshList with a simulated server as its api.
 * All three draw their entries with Card.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { WaterfallList } from '@/media/lists/WaterfallList';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { entries, serve, type Entry } from './lists/ledger';
import { States } from './lists/States';

/**
 * Created once for the module, so the paged list gets the same api function at every render.
 */
const server = serve(45);

/**
 * The padding depends on the id to give cards uneven heights: No. 20 gets 12 + 0 * 30 = 12, No. 19
 * gets 12 + 3 * 30 = 102.
 */
function Card({ entry: { id, name, amount } }: { entry: Entry }) {
  return (
    <View style={[styles.card, { paddingBottom: 12 + (Number(id) % 4) * 30 }]}>
      <ThemeAppText bold>{amount} QEL</ThemeAppText>
      <ThemeAppText fontSize={12} tone="secondary">
        No. {id} · {name}
      </ThemeAppText>
    </View>
  );
}

/** List with items stored by the screen. The end of the list loads more, a pull resets them. */
function Held() {
  // Grows in steps of 20 and stops at 100, the number of entries there are. The first 20 run from
  // No. 100 down to No. 81.
  const [count, setCount] = useState(20);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    // The count is reset only when the second is over, so the loaded items stay on screen during
    // the refresh.
    setTimeout(() => {
      setRefreshing(false);
      setCount(20);
    }, 1000);
  };
  return (
    <WaterfallList
      data={entries(100).slice(0, count)}
      paddingLeft={16}
      paddingRight={16}
      renderItem={entry => <Card entry={entry} />}
      renderFooter={last => <ThemeAppText>Last: No. {last?.id}</ThemeAppText>}
      onLoadMore={() => setCount(Math.min(count + 20, 100))}
      refreshing={refreshing}
      onRefresh={refresh}
    />
  );
}

const STATES = {
  held: () => <Held />,
  'in a page': () => (
    <WaterfallList
      data={entries(5)}
      paddingLeft={16}
      paddingRight={16}
      scrollEnabled={false}
      renderItem={entry => <Card entry={entry} />}
    />
  ),
  paged: () => (
    <PullRefreshList
      api={server}
      layoutType="waterfall"
      paddingLeft={16}
      paddingRight={16}
      renderItem={entry => <Card entry={entry} />}
    />
  ),
};

export const Waterfalls = () => <States states={STATES} />;

const styles = StyleSheet.create({
  card: { borderRadius: 12, padding: 12, gap: 6, backgroundColor: COLORS.box },
});
