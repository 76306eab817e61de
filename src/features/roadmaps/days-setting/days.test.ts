import type { RecruitmentProgress } from '../shared/records';
import { chosenDays, extensionLimits, isSaved, typeDays } from './days';

test.each([
  ['2025-01-01 00:00:00', '2025-01-15 12:00:00', 15],
  ['2025-01-01 00:00:00', '2025-01-15 00:00:00', 14],
  ['2025-01-01 00:00:00', '2025-01-01 00:00:00', 1],
  ['2025-01-01 00:00:00', null, 1],
  [undefined, '2025-01-15 12:00:00', 1],
])('a fundraising from %s to %s lasted %s days', (start, end, period) => {
  const progress = { fundraisingStartTime: start, fundraisingEndTime: end } as RecruitmentProgress;
  expect(extensionLimits(progress)).toEqual({ period, max: 2 * period });
});

test.each([
  ['120', '30', true],
  ['30', '30', false],
  ['1a2', '12', false],
  ['0', '0', false],
  ['', '', false],
])('typing "%s" gives "%s"', (input, days, isCut) => {
  expect(typeDays(input, 30)).toEqual({ days, isCut });
});

test('each shortfall has its own saved durations, which are never replaced by defaults', () => {
  const history = { firstFailVoteDays: 5, firstFailFundDays: 40, secondFailVoteDays: 0 };
  expect(chosenDays(1, history, 30)).toEqual({ vote: 5, extension: 30 });
  expect(chosenDays(2, history, 30)).toEqual({ vote: undefined, extension: undefined });
  expect(chosenDays(1, undefined, 30)).toEqual({ vote: undefined, extension: undefined });

  const choice = { roadmapId: '1', type: 1, voteDaysCount: 5, foundDaysCount: 40 } as const;
  expect(isSaved(choice, history)).toBe(true);
  expect(isSaved({ ...choice, voteDaysCount: 4 }, history)).toBe(false);
  expect(isSaved({ roadmapId: '1', type: 2, voteDaysCount: 3 }, history)).toBe(false);
});
