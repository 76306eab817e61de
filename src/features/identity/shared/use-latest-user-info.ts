import { useFocusEffect } from '@react-navigation/native';
import { getLatestUserInfo, type UserRecord } from '@/core/api/user';
import { getUserLoginAccount } from '@/features/login/api';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import type { RequestFailure } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { userCertificatePreCheck } from '../api';
import { keepUser, readLatestUser } from './latest-user';
import { useTranslation } from '@/localisation/i18n';

const CERTIFIED = 1;

const showFailure = (error: RequestFailure | null) =>
  MyAlert.alert('common:title.notice', error?.msg || 'common:error.networkError', [
    { text: 'common:actions.ok', isLinearGradient: true },
  ]);

/** Reads the stored user anew. */
export const refreshUserInfo = async () => {
  await readLatestUser(false);
};

const refreshUnlessCertified = () => {
  const { user } = useUserInfo.getState();
  if (user && user.isCertified !== CERTIFIED) void readLatestUser();
};

/**
 * Keeps the stored user in step with the server, and leads into the verification of identity. Until the
 * user is certified, their record is read again whenever the screen gains focus.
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

  /** What comes next for the user: a login phone, the verification, or only word of how it stands. */
  const NEXT_STEPS: Readonly<Record<number, () => void>> = {
    0: () => push('AuthCenter'),
    1: () => ToastSuccess('已通过审核'),
    2: () => ToastSuccess('已提交认证数据，等待审核'),
  };

  const routeByStatus = async (user: UserRecord, token: string) => {
    const [refused, account] = await getUserLoginAccount();
    if (refused) return () => showFailure(refused);
    if (account?.phone?.canBind && account.email?.canBind) {
      return () => push('LoginPhone', { redirectTo: 'AuthCenter' });
    }

    const [failure, organisation] = await userCertificatePreCheck(user.id);
    if (!organisation) return () => showFailure(failure);

    const [unknown, latest] = await getLatestUserInfo();
    if (unknown) return () => ToastFail(t('home.checkFailed'));
    const { userInfo } = latest;
    keepUser(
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
    const next = await routeByStatus(user, token);
    hideLoading();
    // whoever has left, or logged out, is told and led nowhere
    if (isOnTop() && useUserInfo.getState().user?.id === user.id) next?.();
  };

  return { checkUserCertifyStatus, refreshUserInfo, getLatestUserInfoFn };
}
