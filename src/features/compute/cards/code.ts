import type { CardCheckResult } from '../api';

export const CODE_LENGTH = 8;

/** Extracts the card code from typed or pasted text. */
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

/** Translation key for the reason why a code can't be redeemed. */
export const refusalOf = ({ failType }: CardCheckResult) =>
  (failType && REASONS[failType]) || REASONS.NOT_EXIST;
