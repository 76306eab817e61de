import type { RoadmapListItem } from '../shared/records';
import { getStageLayout } from './stages';
import { createTimeline, isWeekend, placeOf, type ViewMode } from './timeline';

const WIDTH = 350;
const timelineOf = (mode: ViewMode, now: string) =>
  createTimeline(mode, Date.parse(`${now}+08:00`), WIDTH);

test.each([
  // 15 November 2025 is a Saturday: the week view starts on the Monday before it, and ends on a Sunday
  ['week', '2026-05-15T12:00', 100, 371, '10', '15'],
  ['month', '2026-05-15T12:00', 50, 395, '1', '30'],
  // half a year after 31 August is 28 February
  ['month', '2026-08-31T00:30', 50, 393, '1', '28'],
  ['year', '2026-05-15T12:00', 140, 60, '1月', '12月'],
] as const)('cells of the %s view at %s', (mode, now, cellWidth, count, first, last) => {
  const { cells, ...line } = timelineOf(mode, now);
  expect(line.cellWidth).toBe(cellWidth);
  expect([cells.length, cells[0]?.label, cells.at(-1)?.label]).toEqual([count, first, last]);
});

test.each([
  ['month', '2026-05-15T12:00', 0.5],
  ['year', '2026-05-10T12:00', 1 / 6],
  ['year', '2026-05-15T12:00', 1 / 2],
  ['year', '2026-05-21T12:00', 5 / 6],
] as const)('the line for today is inside its cell: %s view at %s', (mode, now, part) => {
  const { cells, today, todayX, cellWidth } = timelineOf(mode, now);
  expect(todayX / cellWidth - today).toBeCloseTo(part);
  expect(cells[today]?.label).toBe(mode === 'year' ? '5月' : '15');
});

test.each([
  ['month', '2025-11-01 00:00:00', 0],
  ['month', '2025-11-03 12:00:00', 2.5],
  ['month', '2025-10-31 00:00:00', -1],
  ['year', '2024-01-01 00:00:00', 0],
  ['year', '2024-05-01 00:00:00', 4],
  ['year', '2024-04-30 12:00:00', 3 + 29.5 / 31],
  ['year', '2023-12-01 00:00:00', -1],
] as const)('in the %s view, %s is %s cells from the start', (mode, time, cells) => {
  const line = timelineOf(mode, '2026-05-15T12:00');
  expect(placeOf(line, time) / line.cellWidth).toBeCloseTo(cells);
});

test('only Saturdays and Sundays are weekends, and months never are', () => {
  const week = timelineOf('week', '2026-05-15T12:00');
  expect([4, 5, 6, 7].map(cell => isWeekend(week, cell))).toEqual([false, true, true, false]);
  expect(isWeekend(timelineOf('year', '2026-05-15T12:00'), 5)).toBe(false);
});

const roadmap = (given: Partial<RoadmapListItem>): RoadmapListItem => ({
  roadmapId: '1',
  roadmapName: 'Plan',
  status: 7,
  voteStartTime: '2026-05-01 00:00:00',
  voteEndTime: '2026-05-02 00:00:00',
  fundraisingStartTime: '2026-05-02 00:00:00',
  fundraisingEndTime: '2026-07-01 00:00:00',
  executionStartTime: '2026-07-01 00:00:00',
  executionEndTime: '2026-12-01 00:00:00',
  ...given,
});

test('a short stage is a circle and shifts the stages that follow directly', () => {
  const year = timelineOf('year', '2026-05-15T12:00');
  const layout = (given: Partial<RoadmapListItem>) => getStageLayout(roadmap(given), year);
  const may = 28 * 140;
  const [vote, fundraising, execution] = layout({});
  expect(vote).toMatchObject({ left: may, width: 28, isSmall: true });
  expect(fundraising?.left).toBe(may + 28);
  expect(execution?.left).toBeCloseTo(may + 28 + Number(fundraising?.width));

  // overlapping stages are not shifted
  const [, early] = layout({ fundraisingStartTime: '2026-05-01 12:00:00' });
  expect(early?.left).toBeCloseTo(may + (0.5 / 31) * 140);
  expect(layout({ fundraisingEndTime: null }).map(({ stage }) => stage)).toEqual([
    'voting',
    'execution',
  ]);
});

test.each([
  [5, { voteProgressRate: 0.71 }, ['71%', '尚未募集', '尚未执行']],
  [7, { raiseProgressRate: 0.29 }, ['0%', '募集 29%', '尚未执行']],
  [8, { raiseProgressRate: 1.2 }, ['0%', '募集 100%', '尚未执行']],
  [13, { executionProgressRate: 0.359 }, ['0%', '募集 0%', '执行 35%']],
  [17, {}, ['0%', '募集 0%', '尚未执行']],
] as const)('stage labels for status %s with %j: %j', (status, rates, labels) => {
  const year = timelineOf('year', '2026-05-15T12:00');
  const layout = getStageLayout(roadmap({ status, ...rates }), year);
  expect(layout.map(({ label }) => label)).toEqual(labels);
});

test.each([
  ['2026-05-02 00:00:00', 40, ''],
  ['2026-05-02 12:00:00', 60, '0%'],
  ['2026-05-03 00:00:00', 80, '投票 0%'],
] as const)(
  'a stage that ends at %s is a bar of %s points with the label "%s"',
  (voteEndTime, width, label) => {
    const narrow = createTimeline('month', Date.parse('2026-05-15T12:00+08:00'), 280);
    expect(getStageLayout(roadmap({ voteEndTime }), narrow)[0]).toMatchObject({
      width,
      isSmall: false,
      label,
    });
  },
);
