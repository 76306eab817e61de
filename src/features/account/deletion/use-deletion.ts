import { useEffect, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { resetTo } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { applyForDeletion } from './use-abandonment';

/** Between the end of one overlay and what follows it. */
const PAUSE_MS = 350;

/** Ends the login of a deleted account, once, and never a login that began after it. */
const createFarewell = () => {
  let token = '';
  return {
    prepare() {
      ({ token } = useUserInfo.getState());
    },
    async end() {
      if (!token || token !== useUserInfo.getState().token) return;
      token = '';
      await useUserInfo.getState().logout();
      resetTo('Login');
    },
  };
};

/** The application for deletion, and the two dialogs that can end the wizard. */
export function useDeletion() {
  const { t } = useTranslation('system');
  const { showLoading, hideLoading } = useToast();
  const [farewell] = useState(createFarewell);
  const [success, setSuccess] = useState({ visible: false, abandoned: false });
  const [abandons, setAbandons] = useState(false);

  // whoever leaves before the success is shown has no account any more either
  useEffect(() => () => void farewell.end(), [farewell]);

  const succeed = (abandoned: boolean) => {
    farewell.prepare();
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
      title: t(`deleteAccount.main.${success.abandoned ? 'abandonSuccessTitle' : 'successTitle'}`),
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
