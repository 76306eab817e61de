import type { TradePreferences } from '@/core/api/user';

export type Row = {
  label: string;
  /** The preference that it shows and changes. */
  key?: keyof TradePreferences;
  /** Values to choose from. A row with neither these nor a press is a switch: 1 on, 2 off. */
  columns?: readonly { label: string; value: number }[];
  onPress?: () => unknown;
};

export type Section = { title?: string; rows: readonly Row[] };

const choices = (first: number, ...labels: string[]) =>
  labels.map((label, place) => ({ label, value: first + place }));

const HOURS = choices(1, ...Array.from({ length: 24 }, (_, place) => `${place + 1}小时`));

type Words = Record<'limitOrder' | 'marketOrder' | 'matchTone' | 'matchPrompt', string>;

export const tradeSections = ({ limitOrder, marketOrder, ...words }: Words): readonly Section[] => [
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
      { label: words.matchTone, key: 'matchTone' },
      { label: words.matchPrompt, key: 'matchPrompt' },
    ],
  },
];

/** The rows whose label holds the text, whatever the case, in sections that have any. */
export const matching = (sections: readonly Section[], text: string): readonly Section[] =>
  sections
    .map(section => ({
      ...section,
      rows: section.rows.filter(({ label }) => label.toLowerCase().includes(text.toLowerCase())),
    }))
    .filter(({ rows }) => rows.length > 0);
