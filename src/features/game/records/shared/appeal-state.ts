import type { LabelKey } from '@/localisation/i18n';
import type { RoundComplaint } from '../api';

/** How an appeal stands, by which its badge is coloured. */
export type AppealTone = 'invalid' | 'pending' | 'refunded' | 'failed';

type AppealState = { text: LabelKey; tone: AppealTone };

const INVALID: AppealState = { text: 'game:participationDetail.invest.invalid', tone: 'invalid' };

const APPEALS: Readonly<Record<number, AppealState>> = {
  1: { text: 'game:participationDetail.invest.appealing', tone: 'pending' },
  2: { text: 'game:participationDetail.invest.appealing', tone: 'pending' },
  3: { text: 'game:participationDetail.invest.appealStatus.3', tone: 'pending' },
  4: { text: 'game:participationDetail.invest.appealStatus.4', tone: 'pending' },
};

const REFUNDS: Readonly<Record<number, AppealState>> = {
  1: { text: 'game:participationDetail.invest.refundStatus.1', tone: 'pending' },
  2: { text: 'game:participationDetail.invest.refundStatus.2', tone: 'pending' },
  3: { text: 'game:participationDetail.invest.refundStatus.3', tone: 'refunded' },
  4: { text: 'game:participationDetail.invest.refundStatus.4', tone: 'failed' },
};

/**
 * What becomes of a round that the platform holds for invalid. The refund says more than the appeal before it.
 * Nothing is told of a state that this app does not know.
 */
export const appealState = ({ status, refundStatus }: RoundComplaint): AppealState | undefined => {
  if (refundStatus) return REFUNDS[refundStatus];
  return status ? APPEALS[status] : INVALID;
};

/** Whether the player has appealed: either state says so, also a refund of 0. */
export const hasAppealed = ({ status, refundStatus }: RoundComplaint) =>
  (status ?? refundStatus ?? null) !== null;

/** Whether somebody still works on it. The refund says more than the appeal before it. */
export const isUnderWay = ({ status, refundStatus }: RoundComplaint) => {
  const step = refundStatus || status;
  return step === 1 || step === 2;
};
