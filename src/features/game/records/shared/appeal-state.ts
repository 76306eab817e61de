import type { LabelKey } from '@/localisation/i18n';
import type { RoundComplaint } from '../api';

/** Selects the colour of the badge. */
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
 * Text and tone for an invalid round. The refund status has priority over the appeal status. Undefined for
 * unknown status values.
 */
export const appealState = ({ status, refundStatus }: RoundComplaint): AppealState | undefined => {
  if (refundStatus) return REFUNDS[refundStatus];
  return status ? APPEALS[status] : INVALID;
};

/** Whether the player has appealed. Any status means yes, even a `refundStatus` of 0. */
export const hasAppealed = ({ status, refundStatus }: RoundComplaint) =>
  (status ?? refundStatus ?? null) !== null;

/** Whether the appeal or refund is still being processed. */
export const isInProgress = ({ status, refundStatus }: RoundComplaint) => {
  const step = refundStatus || status;
  return step === 1 || step === 2;
};
