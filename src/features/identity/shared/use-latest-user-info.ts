import { useFocusEffect } from '@react-navigation/native';
import { getLatestUserInfo, type UserRecord } from '@/core/api/user';
import { getUserLoginAccount } from '@/features/login/api';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import type { RequestFailure } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { userCertificatePreCheck } from '../api';
import { storeUser, readLatestUser } from './latest-user';
import { useTranslation } from '@/localisation/i18n';

const CERTIFIED = 1;

const showFailure = (error: RequestFailure | null) =>
  MyAlert.alert('common:title.notice', error?.msg || 'common:error.networkError', [
    { text: 'common:actions.ok', isLinearGradient: true },
  ]);

/** Reloads the stored user record. */
export const refreshUserInfo = async () => {
  await readLatestUser(false);
};

const refreshUnlessCertified = () => {
  const { user } = useUserInfo.getState();
  if (user && user.isCertified !== CERTIFIED) void readLatestUser();
};

/**
 * Keeps the stored user record up to date and opens the identity verification. Until the user is certified,
 * the record is reloaded on every focus of the screen.
 */
export function useLatestUserInfo() {
  const { t } = useTranslation('tabbar');
  const { push, isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();

  useFocusEffect(refreshUnlessCertified);

  const getLatestUserInfoFn = async () => {
    await refreshUserInfo();
    if (useUserInfo.getState().user?.isCertified === CERTIFIED) ToastSuccess('用户认证成功');
  };

  /** Next step by certification status. */
  const NEXT_STEPS: Readonly<Record<number, () => void>> = {
    0: () => push('AuthCenter'),
    1: () => ToastSuccess('已通过审核'),
    2: () => ToastSuccess('已提交认证数据，等待审核'),
  };

  const findNextStep = async (user: UserRecord, token: string) => {
    const [accountError, account] = await getUserLoginAccount();
    if (accountError) return () => showFailure(accountError);
    if (account?.phone?.canBind && account.email?.canBind) {
      return () => push('LoginPhone', { redirectTo: 'AuthCenter' });
    }

    const [checkError, organisation] = await userCertificatePreCheck(user.id);
    if (!organisation) return () => showFailure(checkError);

    const [userError, latest] = await getLatestUserInfo();
    if (userError) return () => ToastFail(t('home.checkFailed'));
    const { userInfo } = latest;
    storeUser(
      {
        ...userInfo,
        organizationId: organisation.organizationId || userInfo.organizationId,
        organizationName: organisation.organizationName || userInfo.organizationName,
      },
      token,
    );
    return NEXT_STEPS[userInfo.isCertified];
  };

  const checkUserCertifyStatus = async () => {
    const { user, token } = useUserInfo.getState();
    if (!user) return;
    showLoading(t('home.checkAuthStatus'));
    const next = await findNextStep(user, token);
    hideLoading();
    // no alert or navigation if the user has left the screen or logged out
    if (isOnTop() && useUserInfo.getState().user?.id === user.id) next?.();
  };

  return { checkUserCertifyStatus, refreshUserInfo, getLatestUserInfoFn };
}
