import type { CardCheckResult } from '../api';

export const CODE_LENGTH = 8;

/** What a typed or pasted text holds of a code. */
export const codeOf = (text: string) =>
  text
    .replace(/[^a-z\d]/gi, '')
    .toUpperCase()
    .slice(0, CODE_LENGTH);

const REASONS = {
  NOT_EXIST: 'card.codeNotExist',
  EXPIRED: 'card.codeExpired',
  USED: 'card.codeActivated',
} as const;

/** Why a code cannot be redeemed. */
export const refusalOf = ({ failType }: CardCheckResult) =>
  (failType && REASONS[failType]) || REASONS.NOT_EXIST;
