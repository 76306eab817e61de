import { useEffect, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { resetTo } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { holdLogin, useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { applyForDeletion } from './apply-for-deletion';

/** Between the end of one overlay and what follows it. */
const PAUSE_MS = 350;

/** Ends the login of a deleted account, once, and never a login that began after it. */
const createFarewell = () => {
  const isSameLogin = holdLogin();
  let isDeleted = false;
  let hasLeft = false;

  const end = async () => {
    if (!isDeleted || !isSameLogin()) return;
    isDeleted = false;
    await useUserInfo.getState().logout();
    resetTo('Login');
  };
  return {
    end,
    /** The application has been accepted. False when its owner has left the wizard before the answer. */
    accept() {
      isDeleted = true;
      if (hasLeft) void end();
      return !hasLeft;
    },
    /** Whoever leaves before the success is shown has no account any more either. */
    followWizard() {
      hasLeft = false;
      return () => {
        hasLeft = true;
        void end();
      };
    },
  };
};

/** The application for deletion, and the two dialogs that can end the wizard. */
export function useDeletion() {
  const { t } = useTranslation('system');
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const [farewell] = useState(createFarewell);
  const [success, setSuccess] = useState({ visible: false, abandoned: false });
  const [abandons, setAbandons] = useState(false);

  useEffect(() => farewell.followWizard(), [farewell]);

  const titleOf = (abandoned: boolean) =>
    t(`deleteAccount.main.${abandoned ? 'abandonSuccessTitle' : 'successTitle'}`);
  const succeed = (abandoned: boolean) => {
    if (!farewell.accept()) return ToastSuccess(titleOf(abandoned));
    setTimeout(() => setSuccess({ visible: true, abandoned }), PAUSE_MS);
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
        setTimeout(() => void farewell.end(), PAUSE_MS);
      },
    },
    /** Opens the dialog in which everything is given up; no page offers it at present. */
    abandon: () => setAbandons(true),
    abandoning: {
      visible: abandons,
      onClose: (done?: boolean) => {
        setAbandons(false);
        if (done) succeed(true);
      },
    },
  };
}
