import { useEffect, useEffectEvent, useState } from 'react';
import { useVersionUpdate } from '@/ui/overlays/VersionUpdateProvider';
import { useUserState } from './use-user-state';

/** Shortest time for which the welcome picture is shown. */
const WELCOME_MS = 1500;

/** After this time, the app continues without the version check. A late response still shows the update dialog. */
const VERSION_TIMEOUT_MS = 4000;

/** Steps from the welcome picture into the app: consent, version check and login. */
export const useStart = () => {
  const { isAgreePrivacy, setIsAgreePrivacy, _hasHydrated, checkLoginState } = useUserState();
  const { checkVersionUpdate } = useVersionUpdate();
  const [welcomed, setWelcomed] = useState(false);
  const [version, setVersion] = useState<'unknown' | 'offered' | 'accepted'>('unknown');

  const checkVersion = useEffectEvent(async () => {
    const accept = () => setVersion('accepted');
    const timeout = setTimeout(accept, VERSION_TIMEOUT_MS);
    const { canContinue } = await checkVersionUpdate({ onDismissed: accept });
    clearTimeout(timeout);
    if (canContinue) accept();
    else setVersion(known => (known === 'unknown' ? 'offered' : known));
  });
  const enter = useEffectEvent(checkLoginState);

  useEffect(() => {
    const timer = setTimeout(() => setWelcomed(true), WELCOME_MS);
    return () => clearTimeout(timer);
  }, []);

  const mayCheck = isAgreePrivacy && (welcomed || _hasHydrated);
  useEffect(() => {
    if (mayCheck) void checkVersion();
  }, [mayCheck]);

  const mayEnter = isAgreePrivacy && welcomed && version === 'accepted';
  useEffect(() => {
    if (mayEnter) enter();
  }, [mayEnter]);

  return {
    asksConsent: welcomed && !isAgreePrivacy,
    agree: () => setIsAgreePrivacy(true),
    /** Whether the version check is still running. */
    isWaiting: welcomed && isAgreePrivacy && version === 'unknown',
  };
};
