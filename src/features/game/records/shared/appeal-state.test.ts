import type { RoundComplaint } from '../api';
import { appealState, hasAppealed, isInProgress } from './appeal-state';

test.each<[RoundComplaint, string | undefined, boolean, boolean]>([
  [{}, 'invalid', false, false],
  [{ status: null, refundStatus: null }, 'invalid', false, false],
  [{ refundStatus: 0 }, 'invalid', true, false],
  [{ status: 1, refundStatus: 0 }, 'appealing', true, true],
  [{ status: 3 }, 'appealStatus.3', true, false],
  [{ status: 4, refundStatus: 0 }, 'appealStatus.4', true, false],
  // the refund status has priority
  [{ status: 4, refundStatus: 3 }, 'refundStatus.3', true, false],
  [{ status: 3, refundStatus: 2 }, 'refundStatus.2', true, true],
  [{ status: 3, refundStatus: 4 }, 'refundStatus.4', true, false],
  [{ status: 7 }, undefined, true, false],
  [{ status: 1, refundStatus: 9 }, undefined, true, false],
])('%p shows %p', (complaint, text, appealed, inProgress) => {
  expect(appealState(complaint)?.text.replace('game:participationDetail.invest.', '')).toBe(text);
  expect([hasAppealed(complaint), isInProgress(complaint)]).toEqual([appealed, inProgress]);
});
