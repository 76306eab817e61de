import type { Amount } from '@/core/formats/numbers';
import { isObject } from '@/core/type-guards';
import type { MessageRecord } from './api';

/** What some types of message tell beside their text. */
type Details = Partial<{
  // an invitation to a project, or the vote on issuing its product
  transferId: string;
  proposalId: string;
  projectName: string;
  transferAmount: Amount;
  paymentAmount: Amount;
  userIssueAmount: Amount;
  totalIssueAmount: Amount;
  // a transfer that came in
  fromUsername: string;
  toUsername: string;
  remark: string;
  fromAvatar: string;
  fromRealNameMosaic: string;
}>;

/** Nothing for a message without details, or with some that cannot be read. */
export const detailsOf = ({ extraJson }: Pick<MessageRecord, 'extraJson'>): Details => {
  try {
    const details: unknown = JSON.parse(extraJson || '{}');
    return isObject(details) ? details : {};
  } catch {
    return {};
  }
};
