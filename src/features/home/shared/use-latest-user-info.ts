/*
 * Refreshes the stored user record and decides what a user has to do next to become certified.
 * Both paths that store an answer take the session token before the request and hand it to
 * `keepUser`, which drops the answer if the token has changed. `routeByStatus` returns the next
 * step as a function instead of running it, so that `checkUserCertifyStatus` can hide the loading
 * indicator first.
 */
import { useFocusEffect } from '@react-navigation/native';
import { getLatestUserInfo, getUserLoginAccount, type UserRecord } from '@/core/api/account';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import type { ApiResponse, ApiResult } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { userCertificatePreCheck } from '@/features/account/api';
import { useTranslation } from '@/localisation/i18n';

const CERTIFIED = 1;

/**
 * A failed request and an answer with a code other than 200 both give undefined, so callers that
 * report the cause need the whole result.
 */
const dataOf = <Data>([, answer]: ApiResult<ApiResponse<Data>>) =>
  answer?.code === 200 ? answer.data : undefined;

/**
 * The message comes from the error if there is one, otherwise from the answer; an empty one is
 * replaced by the network error text.
 */
const showFailure = <Data>([error, answer]: ApiResult<ApiResponse<Data>>) =>
  MyAlert.alert('common:title.notice', (error ?? answer).msg || 'common:error.networkError', [
    { text: 'common:actions.ok', isLinearGradient: true },
  ]);

/** Keeps what the server answered to a login that has not ended meanwhile. */
const keepUser = (user: UserRecord, token: string) => {
  if (useUserInfo.getState().token === token) useUserInfo.getState().updateUser(user);
};

const refreshUserInfo = async () => {
  // Has to be read before the request. Read afterwards, it would match whatever login is current,
  // and a late answer could overwrite another user's record.
  const { token } = useUserInfo.getState();
  const latest = dataOf(await getLatestUserInfo());
  if (latest) keepUser(latest.userInfo, token);
};

const refreshUnlessCertified = () => {
  const { user } = useUserInfo.getState();
  // The braces and `void` keep the promise from being returned, because a focus effect may return
  // nothing but a cleanup function.
  if (user && user.isCertified !== CERTIFIED) void refreshUserInfo();
};

/**
 * Keeps the stored user in step with the server, and leads into the verification of identity. Until the
 * user is certified, their record is read again whenever the screen gains focus.
 */
export function useLatestUserInfo() {
  const { t } = useTranslation('tabbar');
  const { push } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();

  // The callback is defined outside the hook and keeps its identity, so renders do not trigger the
  // effect again while the screen has focus.
  useFocusEffect(refreshUnlessCertified);

  const getLatestUserInfoFn = async () => {
    await refreshUserInfo();
    // Looks at the store, not at the answer, so a user stored as certified gets the toast even if
    // the refresh brought no data.
    if (useUserInfo.getState().user?.isCertified === CERTIFIED) ToastSuccess('用户认证成功');
  };

  /** What comes next for the user: a login phone, the verification, or only word of how it stands. */
  const NEXT_STEPS: Readonly<Record<number, () => void>> = {
    0: () => push('AuthCenter'),
    1: () => ToastSuccess('已通过审核'),
    2: () => ToastSuccess('已提交认证数据，等待审核'),
  };

  const routeByStatus = async (user: UserRecord, token: string) => {
    const account = await getUserLoginAccount();
    if (account[1]?.code !== 200) return () => showFailure(account);
    const { phone, email } = account[1].data ?? {};
    // Both must be bindable for this detour; with just one of them the pre-check follows.
    if (phone?.canBind && email?.canBind) {
      return () => push('LoginPhone', { redirectTo: 'AuthCenter' });
    }

    const check = await userCertificatePreCheck(user.id);
    const organisation = dataOf(check);
    if (!organisation) return () => showFailure(check);

    const latest = await getLatestUserInfo();
    if (latest[0]) return () => ToastFail(t('home.checkFailed'));
    const { userInfo } = dataOf(latest) ?? {};
    if (!userInfo) return undefined;
    keepUser(
      {
        ...userInfo,
        organizationId: organisation.organizationId || userInfo.organizationId,
        organizationName: organisation.organizationName || userInfo.organizationName,
      },
      token,
    );
    // A status other than 0, 1 or 2 has no entry, and the caller then does nothing.
    return NEXT_STEPS[userInfo.isCertified];
  };

  const checkUserCertifyStatus = async () => {
    const { user, token } = useUserInfo.getState();
    if (!user) return;
    showLoading(t('home.checkAuthStatus'));
    const next = await routeByStatus(user, token);
    hideLoading();
    next?.();
  };

  return { checkUserCertifyStatus, refreshUserInfo, getLatestUserInfoFn };
}
