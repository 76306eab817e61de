import { tables as english } from './en/tables';
import type { Language, Text } from './lookup';
import { tables as chinese } from './zh/tables';

const texts = ({ tables }: Pick<Language, 'tables'>) =>
  new Map<string, Text>(
    Object.entries(tables).flatMap(([namespace, table]) =>
      Object.entries(table).map(([path, text]) => [`${namespace}:${path}`, text] as const),
    ),
  );

const zh = texts({ tables: chinese });
const en = texts({ tables: english });

const missing = (from: Map<string, Text>, keys: Iterable<string>) =>
  [...keys].filter(key => !from.has(key)).sort();

test('both languages have the same keys, with a few known exceptions', () => {
  expect(missing(en, zh.keys())).toEqual([
    'project:projectInfo.investment.confirmInvestmentButton',
    'register:placeholder.username',
    'user:assetDetailList.emptyText',
    'user:startingAuth.actions.reIdentify',
  ]);
  expect(missing(zh, en.keys())).toEqual([
    'compute:card.projectCount_one',
    'compute:card.projectCount_other',
    'compute:card.purposeCount_one',
    'compute:card.purposeCount_other',
    'compute:card.recordCount_one',
    'compute:card.recordCount_other',
    'game:allocateAssetQuota.defaultGameName',
    'user:authCenter.retest',
  ]);
});

const placeholders = (text: Text | undefined) =>
  [...new Set(String(text).match(/\{\{.*?\}\}/g))].sort();

test('both languages have the same placeholders', () => {
  const differing = [...zh]
    .filter(([key]) => en.has(key))
    .filter(([key, text]) => String(placeholders(text)) !== String(placeholders(en.get(key))));
  expect(differing).toEqual([]);
});

test('no text is empty, except for two suffixes', () => {
  const empty = [...zh, ...en].filter(([, text]) => text === '').map(([key]) => key);
  expect(empty).toEqual(['components:calendar.yearSuffix', 'components:calendar.monthSuffix']);
});
