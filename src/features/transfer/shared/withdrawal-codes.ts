export enum WithdrawalStatusEnum {
  PENDING_REVIEW = 0,
  APPROVED = 1,
  REJECTED = 2,
  WITHDRAWN = 3,
  WITHDRAW_FAILED = 4,
  WITHDRAWALINGC = 5,
}

export const WITHDRAWAL_STATUS_TEXT_MAP: Readonly<Record<number, string | undefined>> = {
  [WithdrawalStatusEnum.PENDING_REVIEW]: '待审核',
  [WithdrawalStatusEnum.APPROVED]: '通过',
  [WithdrawalStatusEnum.REJECTED]: '未通过',
  [WithdrawalStatusEnum.WITHDRAWN]: '已提现',
  [WithdrawalStatusEnum.WITHDRAW_FAILED]: '提现失败',
  [WithdrawalStatusEnum.WITHDRAWALINGC]: '提现处理中',
};
