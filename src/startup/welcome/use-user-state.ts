import { StackActions, useNavigation } from '@react-navigation/native';
import { resetTo } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';

/** How far the user has come at an earlier start, and the way on from the welcome picture. */
export const useUserState = () => {
  const navigation = useNavigation();
  const sessionRestored = useUserInfo(session => session._hasHydrated);
  const { _hasHydrated: settingsRestored, isAgreePrivacy, setIsAgreePrivacy } = useUserSettings();

  const checkLoginState = () => {
    try {
      const target = useUserInfo.getState().getToken() ? 'Tabbar' : 'CodeLogin';
      navigation.dispatch(StackActions.replace(target));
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
