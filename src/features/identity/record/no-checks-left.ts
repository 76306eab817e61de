import { MyAlert, type AlertButton } from '@/core/overlays/alert';

/** The platform lets nobody try more often in one day. */
export const showNoChecksLeft = (button: AlertButton) =>
  MyAlert.alert('common:title.tips', '今日认证信息错误提交次数已达5次，请明天再试', [
    { ...button, isLinearGradient: true },
  ]);
