import { useEffect, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { resetTo } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { createLoginCheck, useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { applyForDeletion } from './apply-for-deletion';

/** Time for an overlay to close before the next step. */
const OVERLAY_CLOSE_MS = 350;

/** Logs out of a deleted account, once, and only if the login is still the same. */
const createLogout = () => {
  const isSameLogin = createLoginCheck();
  let isDeleted = false;
  let hasLeft = false;

  const logOut = async () => {
    if (!isDeleted || !isSameLogin()) return;
    isDeleted = false;
    await useUserInfo.getState().logout();
    resetTo('Login');
  };
  return {
    logOut,
    /** Call it once the request was accepted. Returns false if the user has left the wizard. */
    accept() {
      isDeleted = true;
      if (hasLeft) void logOut();
      return !hasLeft;
    },
    /** Call it in an effect of the wizard. Logs out users who leave it before they close the success dialog. */
    trackWizard() {
      hasLeft = false;
      return () => {
        hasLeft = true;
        void logOut();
      };
    },
  };
};

/** Sends the deletion request and controls the two dialogs that can end the wizard. */
export function useDeletion() {
  const { t } = useTranslation('system');
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const [logout] = useState(createLogout);
  const [success, setSuccess] = useState({ visible: false, abandoned: false });
  const [abandonVisible, setAbandonVisible] = useState(false);

  useEffect(() => logout.trackWizard(), [logout]);

  const titleOf = (abandoned: boolean) =>
    t(`deleteAccount.main.${abandoned ? 'abandonSuccessTitle' : 'successTitle'}`);
  const succeed = (abandoned: boolean) => {
    if (!logout.accept()) return ToastSuccess(titleOf(abandoned));
    setTimeout(() => setSuccess({ visible: true, abandoned }), OVERLAY_CLOSE_MS);
  };
  const { busy, run: logoff } = useAction(async () => {
    const { user } = useUserInfo.getState();
    if (!user) return;
    showLoading(t('deleteAccount.main.loadingLogoff'));
    const [error] = await applyForDeletion(user.id);
    hideLoading();
    if (!error) succeed(false);
  });

  return {
    busy,
    logoff,
    success: {
      visible: success.visible,
      title: titleOf(success.abandoned),
      onClose: () => {
        setSuccess(old => ({ ...old, visible: false }));
        setTimeout(() => void logout.logOut(), OVERLAY_CLOSE_MS);
      },
    },
    /** Opens the dialog to give up all assets. No page uses it at present. */
    abandon: () => setAbandonVisible(true),
    abandoning: {
      visible: abandonVisible,
      onClose: (done?: boolean) => {
        setAbandonVisible(false);
        if (done) succeed(true);
      },
    },
  };
}
