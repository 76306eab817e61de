/*
 * Makes sample records, serves them page by page and draws one of them as a row. entries depends
 * on nothing but its count, so the same count gives equal records each time. serve returns an
 * async function that answers page queries with an [error, data] pair, built from entries and from
 * rules for delay and failure. EntryRow takes a single record and names its id in a toast when
 * pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/core/overlays/toast';
import { pause } from '@/core/pause';
import type { PageQuery, PageResult } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { StatusTag } from '@/ui/widgets/StatusTag';

/**
 * The fields are ready for display. Ids count down, so entries(3) gives '3', '2', '1', and the
 * amount is already formatted: the second record has '7,919.37'.
 */
export type Entry = { id: string; name: string; amount: string; time: string };

/**
 * Taken in turn by position, so the sixth record, at place 5, gets the second name again. Long and
 * short names mix in any list of four or more.
 */
const NAMES = [
  '林晓雨',
  'Shenzhen Data Exchange & Computing Technology Co., Ltd.',
  '深圳市前海数据要素流通技术服务有限公司',
  'M. Okonkwo',
];

/** Sample records, newest first. */
export const entries = (count: number): Entry[] =>
  Array.from({ length: count }, (_, place) => ({
    id: String(count - place),
    name: NAMES[place % NAMES.length] ?? '',
    amount: ((place * 7919.37) % 250000).toLocaleString('en-US', { maximumFractionDigits: 4 }),
    time: `2026-04-${String(30 - (place % 30)).padStart(2, '0')} 09:${String(59 - (place % 60)).padStart(2, '0')}:00`,
  }));

type Rules = {
  /** Response time in milliseconds. */
  delay?: number;
  /** Whether a request fails. `attempt` counts the requests for the same page from 1. */
  fails?: (page: number, attempt: number) => boolean;
};

/** Simulated server for one list. Responses are delayed or fail as configured. */
export const serve = (count: number, { delay = 500, fails = () => false }: Rules = {}) => {
  // Belongs to one serve call and lasts across its requests. This lets a rule fail attempt 1 of
  // page 2 and let attempt 2 through, as after a retry.
  const attempts = new Map<number, number>();
  return async ({ current, size }: PageQuery): Promise<ApiResult<PageResult<Entry>>> => {
    const attempt = (attempts.get(current) ?? 0) + 1;
    // Counted before the pause, so two requests for one page that overlap still get different
    // numbers.
    attempts.set(current, attempt);
    await pause(delay);
    // A failure is returned as a value and not thrown, so the caller has to look at the first
    // element of the pair.
    if (fails(current, attempt)) return [{ code: 500, msg: '服务器错误，请稍后重试' }, undefined];
    // Pages count from 1. With 45 records and a size of 20, page 3 slices from 40 to 60 and gets
    // the last 5, and pages is 3. A page beyond the end gives an empty list with the same total.
    const records = entries(count).slice((current - 1) * size, current * size);
    return [null, { records, total: count, pages: Math.ceil(count / size), current, size }];
  };
};

export function EntryRow({ entry }: { entry: Entry }) {
  return (
    <Touchable
      onPress={() => Toast.show({ kind: 'success', message: `No. ${entry.id}`, duration: 1 })}
      style={styles.row}
    >
      <View style={styles.line}>
        <ThemeAppText numberOfLines={1} fontSize={15} lineHeight={22} style={styles.name}>
          {entry.name}
        </ThemeAppText>
        <ThemeAppText bold fontSize={15} lineHeight={22} style={styles.amount}>
          {entry.amount} QEL
        </ThemeAppText>
      </View>
      <View style={styles.line}>
        <ThemeAppText fontSize={12} tone="secondary">
          No. {entry.id} · {entry.time}
        </ThemeAppText>
        <StatusTag type="success">已完成</StatusTag>
      </View>
    </Touchable>
  );
}

/**
 * Only the name may shrink, and it is held to one line, so a long one is cut while the amount
 * keeps its full width.
 */
const styles = StyleSheet.create({
  row: { height: 72, justifyContent: 'center', gap: 4, marginHorizontal: 16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  name: { flexShrink: 1 },
  amount: { flexShrink: 0 },
});
