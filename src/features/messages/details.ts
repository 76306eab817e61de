import type { Amount } from '@/core/formats/numbers';
import { isObject } from '@/core/type-guards';
import type { MessageRecord } from './api';

/** Additional data of some message types. */
type Details = Partial<{
  // project invitations, and votes on issuing a project's product
  transferId: string;
  proposalId: string;
  projectName: string;
  transferAmount: Amount;
  paymentAmount: Amount;
  userIssueAmount: Amount;
  totalIssueAmount: Amount;
  // incoming transfers
  fromUsername: string;
  toUsername: string;
  remark: string;
  fromAvatar: string;
  fromRealNameMosaic: string;
}>;

/** Returns an empty object if there are no details, or if they are invalid. */
export const detailsOf = ({ extraJson }: Pick<MessageRecord, 'extraJson'>): Details => {
  try {
    const details: unknown = JSON.parse(extraJson || '{}');
    return isObject(details) ? details : {};
  } catch {
    return {};
  }
};
