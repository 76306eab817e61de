import { i18n, initI18n } from '@/localisation/i18n';
import type { GameIncomeRecord, PlayerRoundRecord } from '../api';
import { completeDraw, incomeRecords, pointsRecord, spendingRecord } from './asset-records';
import { buildRecordRows, type GameAssetRecord } from './record-rows';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));

const words = {
  t: ((key: string, values?: object) =>
    i18n.text(`game:${key}`, undefined, values as Record<string, string>)) as never,
  gameName: 'Alpha',
};

beforeEach(() => initI18n('zh'));

/** Summary of the list rows: date and total of each day, title of each record. */
const shown = (records: GameAssetRecord[]) =>
  buildRecordRows(records).map(row =>
    row.kind === 'section' ? [row.date, row.investAssets ?? row.total] : row.record.title,
  );

describe('spending', () => {
  const round = (given: Partial<PlayerRoundRecord>) =>
    spendingRecord({ roundId: 7, roundNo: 'R1', investCount: 3, ...given }, words);

  test('a round shows its start, cost and appeal status', () => {
    const record = round({
      startTime: '2025-03-01 20:05:00',
      investAssets: [{ assetCode: 'PoW', amount: '12.5' }],
      complaint: { status: 1, refundStatus: 0 },
    });
    expect(record).toMatchObject({
      id: '7',
      date: '2025年3月1日',
      subtitle: '20:05 · 共 3 笔',
      investAssets: [{ assetCode: 'PoW', amount: -12.5 }],
      round: { complaintStatus: 1, refundStatus: 0, invalidPlayer: false },
    });
    expect(round({ startTime: 'soon', roundNo: '' })).toMatchObject({
      date: '',
      title: 'Alpha',
      subtitle: '共 3 笔',
    });
  });

  test('the total of a day is given per asset, and only if every round has one', () => {
    const pow = round({ investAssets: [{ assetCode: 'PoW', amount: 10 }] });
    const both = round({
      investAssets: [
        { assetCode: 'PoW', amount: 2.5 },
        { assetCode: 'QEL', amount: 3 },
      ],
    });
    const sums = [
      { assetCode: 'PoW', amount: -12.5 },
      { assetCode: 'QEL', amount: -3 },
    ];
    expect(shown([pow, both])[0]).toEqual(['', sums]);
    expect(shown([pow, round({ investAssets: null })])[0]).toEqual(['', undefined]);
    expect(shown([round({ investAssets: [] })])[0]).toEqual(['', undefined]);
  });
});

describe('earnings', () => {
  const fee: GameIncomeRecord = {
    type: 'INSTANT_PURCHASE_FEE',
    roundNo: 'R12',
    createTime: '2025-03-01 09:30:00',
    amount: 10,
  };
  const prize: GameIncomeRecord = {
    ...fee,
    type: 'WEEKLY_LOTTERY',
    weekKey: 'K',
    createTime: '2025-02-28 10:00:00',
    prizeName: 'Cup',
    amount: 50,
  };

  test('records are grouped by day', () => {
    expect(shown(incomeRecords([fee, prize, { ...fee, amount: '2.5' }], words))).toEqual([
      ['2025年3月1日', 12.5],
      '即时采购费 - Alpha',
      '即时采购费 - Alpha',
      ['2025年2月28日', 50],
      'Alpha周度抽奖 - Cup',
    ]);
  });

  test('IDs are unique within a second and stable across reloads', () => {
    const ids = (records: GameIncomeRecord[]) => incomeRecords(records, words).map(({ id }) => id);
    const page = [fee, { ...fee }, { ...fee, amount: 11 }, { ...fee, roundId: 3 }];
    expect(new Set(ids(page)).size).toBe(4);
    expect(ids(page)).toEqual(ids(page));
  });

  test.each([
    ['a player reward', { weekKey: 'K', playerReward: 0, amount: 7 }, 0],
    ['an amount', { weekKey: 'K', amount: 7 }, 7],
    ['neither, but a prize record of its week', { weekKey: 'K' }, 50],
    ['neither, and no prize record of its week', { weekKey: 'L' }, undefined],
  ])('a draw with %s', (_, draw, amount) => {
    expect(completeDraw(draw, [fee, prize])?.amount).toBe(amount);
  });
});

test('points show level, round and time in both languages', async () => {
  const record = {
    id: 1,
    createTime: '2025-03-01 09:30:00',
    points: 120,
    rank: 3,
    roundNo: 'R12',
  };
  expect(pointsRecord(record, words).subtitle).toBe('L3等级 · R12 · 09:30');
  await initI18n('en');
  expect(pointsRecord({ ...record, rank: null }, words)).toMatchObject({
    date: 'Mar 1, 2025',
    subtitle: 'R12 · 09:30',
  });
});
