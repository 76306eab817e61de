/*
 * Shows the pull-to-refresh list in its states, from many pages to failures of a certain request.
 * Most states are one call of `list` with other rules for the simulated server; the last three
 * have components that change rows, keep state per row or follow the scroll position. `States`
 * receives them all as a map from name to render function.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useRowState } from '@/core/hooks/row-state';
import { PullRefreshList, type PullRefreshListHandle } from '@/media/lists/PullRefreshList';
import { Button } from '@/ui/buttons/Button';
import { TextField } from '@/ui/inputs/TextField';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { EntryRow, serve, type Entry } from './lists/ledger';
import { States } from './lists/States';

/**
 * The server is created when `list` is called, not when the list renders, so every render of that
 * state gets the same `api` object.
 */
const list = (...rules: Parameters<typeof serve>) => {
  const api = serve(...rules);
  return () => <PullRefreshList api={api} renderItem={entry => <EntryRow entry={entry} />} />;
};

/**
 * The calls of `list` run while this object is built, so `list` must be declared above it. `many`
 * may come later, because its arrow function runs only on rendering. In "failed next page" the
 * first request for page 2 fails and the second succeeds; in "failed refresh" page 1 loads once
 * and fails on its second request.
 */
const STATES = {
  'many pages': list(45),
  'first load': list(0, { delay: 3_600_000 }),
  empty: list(0),
  'one row': list(1),
  'failed first load': list(3, { fails: (_, attempt) => attempt === 1 }),
  'failed next page': list(45, { fails: (page, attempt) => page === 2 && attempt === 1 }),
  'failed refresh': list(45, { fails: (page, attempt) => page === 1 && attempt === 2 }),
  'changed rows': () => <ChangedRows />,
  'rows that remember': () => (
    <PullRefreshList api={many} renderItem={entry => <NotedRow entry={entry} />} />
  ),
  'under a header': () => <UnderHeader />,
};

export const Lists = () => <States states={STATES} />;

/**
 * Used by both `ChangedRows` and `UnderHeader`, so a change of its rules affects two states.
 */
const changed = serve(45);
const many = serve(45);

/** Changes rows through the list's handle. */
function ChangedRows() {
  // Null until the list has mounted; until then the buttons do nothing.
  const rows = useRef<PullRefreshListHandle<Entry>>(null);
  const update = () =>
    rows.current?.updateItem({ id: '44', name: 'Changed', amount: '1', time: '' });
  // "Reverse" copies the rows first, because `reverse` works in place and would alter the array
  // that the list still holds.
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

/** Card whose open state and typed text stay with its record while the list scrolls. */
function NotedRow({ entry }: { entry: Entry }) {
  // With `useState` the values would belong to the row component, which a recycling list reuses
  // for other records. Closing the note hides the field but keeps its text.
  const [isOpen, setIsOpen] = useRowState('open', false);
  const [note, setNote] = useRowState('note', '');
  return (
    <>
      <EntryRow entry={entry} />
      <Act name={`Note on No. ${entry.id}`} run={() => setIsOpen(!isOpen)} />
      {isOpen && <TextField value={note} onChangeText={setNote} placeholder="Note" />}
    </>
  );
}

/**
 * Both the top padding of the list and the full height of the header. They have to match, or the
 * first row would start under the header or below a gap.
 */
const HEADER = 150;

/** Header above the list that shrinks while scrolling. */
function UnderHeader() {
  const scrollY = useSharedValue(0);
  // At offset 0 the height is 150, at 50 it is 100, and from 90 on it stays at 60. A negative
  // offset, as in an overscroll, makes the header taller: -20 gives 170.
  const shrink = useAnimatedStyle(() => ({ height: Math.max(60, HEADER - scrollY.get()) }));
  return (
    <>
      <PullRefreshList
        api={changed}
        scrollY={scrollY}
        contentContainerStyle={{ paddingTop: HEADER }}
        renderItem={entry => <EntryRow entry={entry} />}
      />
      <Animated.View style={[styles.header, shrink]}>
        <ThemeAppText fontSize={20}>1,234,567.89 QEL</ThemeAppText>
      </Animated.View>
    </>
  );
}

const Act = ({ name, run }: { name: string; run: () => unknown }) => (
  <Button type="default" onPress={run}>
    {name}
  </Button>
);

/**
 * The header is absolute and rendered after the list, so it lies over the rows and its changing
 * height doesn't move them.
 */
const styles = StyleSheet.create({
  acts: { flexDirection: 'row', padding: 8 },
  header: {
    position: 'absolute',
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.box,
  },
});
