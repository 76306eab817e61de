import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { resetTo } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';
import { useVersionUpdate } from '@/ui/overlays/VersionUpdateProvider';

/** Milliseconds for which the welcome picture stays at least. */
const WELCOME = 1500;

/** The way from the welcome picture into the app: consent, then the version check, then the login. */
export const useStart = () => {
  const navigation = useNavigation();
  const { checkVersionUpdate } = useVersionUpdate();
  const sessionRestored = useUserInfo(session => session._hasHydrated);
  const settingsRestored = useUserSettings(settings => settings._hasHydrated);
  const agreed = useUserSettings(settings => settings.isAgreePrivacy);
  const [welcomed, setWelcomed] = useState(false);
  const [version, setVersion] = useState<'unknown' | 'offered' | 'accepted'>('unknown');

  const checkLoginState = () => {
    try {
      const target = useUserInfo.getState().getToken() ? 'Tabbar' : 'CodeLogin';
      navigation.dispatch(StackActions.replace(target));
    } catch {
      resetTo('CodeLogin');
    }
  };

  const checkVersion = useEffectEvent(async () => {
    const onDismissed = () => setVersion('accepted');
    const { canContinue } = await checkVersionUpdate({ onDismissed });
    setVersion(canContinue ? 'accepted' : 'offered');
  });
  const enter = useEffectEvent(checkLoginState);

  useEffect(() => {
    const timer = setTimeout(() => setWelcomed(true), WELCOME);
    return () => clearTimeout(timer);
  }, []);

  const mayCheck = agreed && (welcomed || (sessionRestored && settingsRestored));
  useEffect(() => {
    if (mayCheck) void checkVersion();
  }, [mayCheck]);

  const mayEnter = agreed && welcomed && version === 'accepted';
  useEffect(() => {
    if (mayEnter) enter();
  }, [mayEnter]);

  return {
    asksConsent: welcomed && !agreed,
    /** The user waits for the server. */
    isWaiting: welcomed && agreed && version === 'unknown',
  };
};
