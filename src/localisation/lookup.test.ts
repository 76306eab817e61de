import { lookUp, type Language, type LookupValues } from './lookup';

const zh: Language = {
  code: 'zh',
  tables: {
    common: { 'actions.ok': '知道了', 'days.year': '年', onlyChinese: '批次 {{id}}' },
    order: { 'status.filled': '完全兑换', records: '{{count}}条' },
    game: { weekdays: ['一', '二'] },
  },
};
const en: Language = {
  code: 'en',
  tables: {
    common: { 'actions.ok': 'Got it', 'days.year': '' },
    order: {
      'status.filled': 'Fully Exchanged',
      records: '{{count}} records',
      records_one: '{{count}} record',
      records_other: '{{count}} records',
    },
    game: { weekdays: ['1', '2'] },
  },
};

type Case = [
  rule: string,
  language: 'zh' | 'en',
  key: string,
  expected: string | string[],
  values?: LookupValues,
  defaultText?: string,
];

const cases: Case[] = [
  ['a key with its namespace', 'en', 'order:status.filled', 'Fully Exchanged'],
  ['a key without a namespace belongs to common', 'en', 'actions.ok', 'Got it'],
  ['a second colon separates levels', 'zh', 'order:status:filled', '完全兑换'],
  ['English falls back to Chinese', 'en', 'onlyChinese', '批次 7', { id: 7 }],
  ['an empty text stays empty', 'en', 'days.year', ''],
  ['a count of one in English', 'en', 'order:records', '1 record', { count: 1 }],
  ['any other count in English', 'en', 'order:records', '0 records', { count: 0 }],
  ['one form for every count in Chinese', 'zh', 'order:records', '1条', { count: 1 }],
  ['an array of texts', 'en', 'game:weekdays', ['1', '2']],
  ['values are inserted unchanged', 'zh', 'onlyChinese', '批次 <a> & $&', { id: '<a> & $&' }],
  ['small numbers have no exponent', 'zh', 'onlyChinese', '批次 0.00000012', { id: 1.2e-7 }],
  ['a missing value', 'zh', 'onlyChinese', '批次 -', { id: null }],
  ['an invalid number', 'zh', 'onlyChinese', '批次 -', { id: NaN }],
  [
    'a missing key is returned without its namespace',
    'en',
    'common:loading.deleting',
    'loading.deleting',
  ],
  ['a group of keys counts as missing', 'en', 'common:actions', 'actions'],
  [
    'a default text for a missing key',
    'en',
    'order:status.new',
    '已确认 3',
    { n: 3 },
    '已确认 {{n}}',
  ],
  ['an existing key ignores the default text', 'en', 'actions.ok', 'Got it', {}, '好'],
  ...[
    '流转成功，流转ID:8812',
    'order: paid. See $t(common:actions.ok) {{name}}',
    'ID:8812',
    'constructor',
    '1.5',
    '',
  ].map((text): Case => ['plain text is returned unchanged', 'en', text, text, { name: 'x' }]),
];

test.each(cases)('%s (%s, %s)', (...[, language, key, expected, values, defaultText]) => {
  const languages = language === 'zh' ? [zh] : [en, zh];
  expect(lookUp(key, languages, 'common', values, defaultText)).toEqual(expected);
});
