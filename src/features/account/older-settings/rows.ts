import type { TradePreferences } from '@/core/api/user';

export type Row = {
  label: string;
  /** Preference that the row changes. */
  key?: keyof TradePreferences;
  /** Options of a wheel picker. Rows without `columns` and `onPress` are switches: 1 is on, 2 is off. */
  columns?: readonly { label: string; value: number }[];
  onPress?: () => unknown;
};

export type Section = { title?: string; rows: readonly Row[] };

/** Options with consecutive values. */
const choices = (first: number, ...labels: string[]) =>
  labels.map((label, index) => ({ label, value: first + index }));

const HOURS = choices(1, ...Array.from({ length: 24 }, (_, index) => `${index + 1}小时`));

type Texts = Record<'limitOrder' | 'marketOrder' | 'matchTone' | 'matchPrompt', string>;

export const tradeSections = ({ limitOrder, marketOrder, ...texts }: Texts): readonly Section[] => [
  {
    rows: [
      { label: '默认下单类型', key: 'orderType', columns: choices(1, limitOrder, marketOrder) },
      {
        label: '涨跌幅起始时间',
        key: 'priceLimitStart',
        columns: choices(1, '24小时制', 'UTC 00:00', 'UTC+8 00:00'),
      },
      { label: '订单超时时间', key: 'orderTimeout', columns: HOURS },
    ],
  },
  {
    title: '下单确认',
    rows: [
      { label: limitOrder, key: 'limitPrompt' },
      { label: marketOrder, key: 'marketPrompt' },
      { label: '撤销订单', key: 'cancelAllPrompt' },
    ],
  },
  {
    title: '界面',
    rows: [
      { label: '跌涨幅颜色', key: 'indicatorColor', columns: choices(0, '红涨绿跌', '绿涨红跌') },
    ],
  },
  {
    title: '通知提示',
    rows: [
      { label: texts.matchTone, key: 'matchTone' },
      { label: texts.matchPrompt, key: 'matchPrompt' },
    ],
  },
];

/** Filters rows by their label, ignoring case, and removes empty sections. */
export const matching = (sections: readonly Section[], text: string): readonly Section[] =>
  sections
    .map(section => ({
      ...section,
      rows: section.rows.filter(({ label }) => label.toLowerCase().includes(text.toLowerCase())),
    }))
    .filter(({ rows }) => rows.length > 0);
