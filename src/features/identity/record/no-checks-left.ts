import { MyAlert, type AlertButton } from '@/core/overlays/alert';

/** Alert that the daily limit of failed identity checks is reached. */
export const showNoChecksLeft = (button: AlertButton) =>
  MyAlert.alert('common:title.tips', '今日认证信息错误提交次数已达5次，请明天再试', [
    { ...button, isLinearGradient: true },
  ]);
