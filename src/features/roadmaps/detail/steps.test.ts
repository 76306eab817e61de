import { filledCells } from './progress-grid';
import { stepsOf } from './steps';

const stages = {
  voteStartTime: '2026-05-01 00:00:00',
  voteEndTime: '2026-05-08 00:00:00',
  fundraisingStartTime: '2026-05-10 00:00:00',
  fundraisingEndTime: null,
  executionStartTime: '2026-06-01 00:00:00',
  executionEndTime: '2026-08-31 18:00:00',
};

test.each([
  ['2026-04-30T23:59:59', -1],
  ['2026-05-01T00:00:00', 0],
  ['2026-05-31T12:00:00', 1],
  ['2026-09-01T00:00:00', 2],
])('at %s the last stage that has started is %i', (time, place) => {
  const { steps, currentIndex } = stepsOf(stages, Date.parse(`${time}+08:00`));
  expect(currentIndex).toBe(place);
  expect(steps.map(({ subTitle }) => subTitle)).toEqual(['05-08', '-', '08-31']);
});

test.each([
  [0, 0, 0, 0],
  [50, 1, 7, 0],
  [51, 1, 7, 0.42],
  [100, 3, 0, 0],
])('%i %% fills %i rows, %i cells and %f of the next cell', (percent, rows, cells, rest) => {
  const filled = filledCells(percent);
  expect(filled).toMatchObject({ rows, cells });
  expect(filled.rest).toBeCloseTo(rest);
});
