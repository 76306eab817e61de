import { getLatestUserInfo } from '@/core/api/user';
import { ASSET_CODE_QEL } from '@/core/constants';
import { orDash } from '@/core/formats/numbers';
import type { Quiet } from '@/core/request/carry-out';
import type { ApiResult } from '@/core/request/result';
import { i18n, type LabelKey } from '@/localisation/i18n';
import { userMigrationConfirm } from '@/features/account/api';
import {
  projectPublishVote,
  projectQELPoolDebtVote,
  projectShareConfirm,
} from '@/features/projects/api';
import {
  confirmTransferReceiver,
  paymentOrderConfirm,
  transferConfirm,
} from '@/features/transfer/api';
import { DONE, type MessageRecord } from './api';
import { detailsOf } from './details';

const { t } = i18n;

/** Translation key, or a text used in both languages. */
type Text = LabelKey | (string & {});

/** Reply to a message, with the texts of its confirmation dialog. */
export type Question = {
  title: Text;
  content: Text | ((message: MessageRecord) => readonly string[]);
  confirm?: Text;
  success: Text;
  send: (message: MessageRecord, quiet?: Quiet) => Promise<ApiResult<unknown>>;
  /** Business status after this reply, or a check where different replies lead to the same status. */
  outcome: number | ((message: MessageRecord) => Promise<boolean>);
  /** Set if the reply pays QEL. */
  isPayment?: true;
};

const shown = (value: Parameters<typeof orDash>[0]) => orDash(value ?? 0);

// ─── Projects

/** Price and benefits of joining a project, line by line. */
export const invitationTerms = (message: MessageRecord) => {
  const { projectName, ...details } = detailsOf(message);
  const name = projectName || '-';
  const [paymentAmount, transferAmount] = [details.paymentAmount, details.transferAmount].map(
    shown,
  );
  const amounts = { paymentAmount: paymentAmount ?? '', transferAmount: transferAmount ?? '' };
  const assetCode = ASSET_CODE_QEL;
  const key = 'message:messageCenter.dialog.projectInviteAccept';
  return [
    t(`${key}.desc`, { ...amounts, assetCode, projectName: name }),
    t(`${key}.projectName`, { name }),
    t(`${key}.pay`, { amount: amounts.paymentAmount, assetCode }),
    t(`${key}.receive`, { amount: amounts.transferAmount }),
    t(`${key}.warning`),
  ];
};

export const declineInvitation: Question = {
  title: 'message:messageCenter.dialog.projectInviteReject.title',
  content: 'message:messageCenter.dialog.projectInviteReject.desc',
  success: 'message:messageCenter.dialog.projectInviteReject.success',
  send: (message, quiet) =>
    projectShareConfirm({ id: detailsOf(message).transferId ?? '', status: 7 }, quiet),
  outcome: 2,
};

const voteOnIssue = (message: MessageRecord, status: 2 | 3, quiet?: Quiet) =>
  projectPublishVote({ id: detailsOf(message).proposalId ?? '', status }, quiet);

export const agreeToIssue: Question = {
  title: 'message:messageCenter.dialog.projectPublishAccept.title',
  content: message => {
    const { projectName, userIssueAmount, totalIssueAmount } = detailsOf(message);
    const name = projectName || '-';
    const key = 'message:messageCenter.dialog.projectPublishAccept';
    return [
      t(`${key}.title`),
      t(`${key}.projectName`, { name }),
      t(`${key}.assets`, { amount: shown(userIssueAmount) }),
      t(`${key}.total`, { amount: shown(totalIssueAmount) }),
    ];
  },
  success: 'message:messageCenter.dialog.projectPublishAccept.success',
  send: (message, quiet) => voteOnIssue(message, 2, quiet),
  outcome: DONE,
};

export const rejectIssue: Question = {
  title: 'message:messageCenter.dialog.projectPublishReject.title',
  content: message => {
    const { projectName, userIssueAmount } = detailsOf(message);
    const name = projectName || '-';
    const key = 'message:messageCenter.dialog.projectPublishReject';
    return [
      t(`${key}.title`),
      t(`${key}.projectName`, { name }),
      t(`${key}.assets`, { amount: shown(userIssueAmount) }),
      t(`${key}.desc`),
    ];
  },
  success: 'message:messageCenter.dialog.projectPublishReject.success',
  send: (message, quiet) => voteOnIssue(message, 3, quiet),
  outcome: 2,
};

export const agreeToDebt: Question = {
  title: '同意表决',
  content: '确定要同意表决吗？确认同意后，本次投票将不可撤销，无法再修改为拒绝',
  confirm: '确认同意',
  success: '同意表决成功',
  send: ({ businessId: proposalId }, quiet) =>
    projectQELPoolDebtVote({ proposalId, voteStatus: 2 }, quiet),
  outcome: DONE,
};

export const rejectDebt: Question = {
  title: '拒绝表决',
  content: '确定拒绝本次表决吗？',
  confirm: '确定拒绝',
  success: '拒绝成功',
  send: ({ businessId: proposalId }, quiet) =>
    projectQELPoolDebtVote({ proposalId, voteStatus: 3 }, quiet),
  outcome: 2,
};

// ─── Transfers

export const refuseInstitution: Question = {
  title: 'message:messageCenter.dialog.rejectOrgTransfer.title',
  content: 'message:messageCenter.dialog.rejectOrgTransfer.content',
  success: 'message:messageCenter.dialog.rejectOrgTransfer.success',
  send: ({ businessId: id }, quiet) => transferConfirm({ id, status: 0 }, quiet),
  outcome: 3,
};

export const approveCollection: Question = {
  title: 'message:messageCenter.dialog.acceptWholesaler.title',
  content: 'message:messageCenter.dialog.acceptWholesaler.content',
  success: 'message:messageCenter.dialog.acceptWholesaler.success',
  send: ({ businessId: id }, quiet) => paymentOrderConfirm({ id, status: 1 }, quiet),
  outcome: DONE,
  isPayment: true,
};

export const refuseCollection: Question = {
  title: 'message:messageCenter.dialog.rejectWholesaler.title',
  content: 'message:messageCenter.dialog.rejectWholesaler.content',
  success: 'message:messageCenter.dialog.rejectWholesaler.success',
  send: ({ businessId: id }, quiet) => paymentOrderConfirm({ id, status: 0 }, quiet),
  outcome: 2,
};

export const refuseTransfer: Question = {
  title: 'message:transferDetail.rejectPopup.title',
  content: 'message:transferDetail.rejectPopup.confirmTitle',
  success: 'message:transferDetail.rejectPopup.submitSuccess',
  send: ({ businessId: transferOrderId }, quiet) =>
    confirmTransferReceiver({ transferOrderId, confirmStatus: 2 }, quiet),
  outcome: 3,
};

// ─── Migration to another institution

/** Migration status is 2 for users who have agreed to move, 3 for those who stay. */
const hasChosen =
  (migrationStatus: 2 | 3) =>
  async ({ businessId }: MessageRecord) => {
    const migration = (await getLatestUserInfo())[1]?.userMigrationVO;
    return (
      migration?.latestMigrationId === businessId && migration.migrationStatus === migrationStatus
    );
  };

export const acceptMigration: Question = {
  title: '同意迁移',
  content: '您的账户及所有数据将迁移至目标机构。即使您的邀请上级选择留下，您仍可独立迁移。',
  confirm: '确认',
  success: '操作成功',
  send: ({ businessId: id }, quiet) => userMigrationConfirm({ id, status: 1 }, quiet),
  outcome: hasChosen(2),
};

export const declineMigration: Question = {
  title: '留在原机构',
  content: '您的账户将留在原机构。若您的邀请上级已迁移，您将变为原机构直属用户。',
  confirm: '确认',
  success: '操作成功',
  send: ({ businessId: id }, quiet) => userMigrationConfirm({ id, status: 0 }, quiet),
  outcome: hasChosen(3),
};
