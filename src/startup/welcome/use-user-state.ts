import { StackActions, useNavigation } from '@react-navigation/native';
import { resetTo } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';

/** Consent and login from earlier starts, with a function that opens the next screen. */
export const useUserState = () => {
  const navigation = useNavigation();
  const sessionRestored = useUserInfo(session => session._hasHydrated);
  const { _hasHydrated: settingsRestored, isAgreePrivacy, setIsAgreePrivacy } = useUserSettings();

  const checkLoginState = () => {
    try {
      const isLoggedIn = useUserInfo.getState().getToken() !== '';
      // the user may have closed the app before selecting a preference
      const home = useUserSettings.getState().appPreference ? 'Tabbar' : 'Preference';
      navigation.dispatch(StackActions.replace(isLoggedIn ? home : 'CodeLogin'));
    } catch {
      resetTo('CodeLogin');
    }
  };
  return {
    isAgreePrivacy,
    setIsAgreePrivacy,
    _hasHydrated: sessionRestored && settingsRestored,
    checkLoginState,
  };
};
