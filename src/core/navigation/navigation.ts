import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useUserInfo } from '@/core/stores/session';
import { navigationRef, resetToSimple, toRoute } from './ref';
import type { ParamsArgument, RouteName, RouteParams } from './routes';

/** Routes that open without a login. */
export const WHITE_LIST_ROUTE_NAMES: readonly RouteName[] = [
  'Welcome',
  'Login',
  'Register',
  'CodeLogin',
  'PasswordLogin',
];

/** True when the move may go on; without a login it leads to `Login` instead. */
const passesGuard = (name: RouteName) => {
  if (!navigationRef.isReady()) return false;
  if (WHITE_LIST_ROUTE_NAMES.includes(name) || useUserInfo.getState().token) return true;
  resetToSimple('Login');
  return false;
};

export const navigate = <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) => {
  if (passesGuard(name)) navigationRef.dispatch(toRoute(name, ...params));
};

export const replace = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
  if (passesGuard(name)) navigationRef.dispatch(StackActions.replace(name, params));
};

export const resetTo = <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) => {
  if (passesGuard(name)) resetToSimple(name, ...params);
};

export const goBack = () => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/** The parameters of the screen's route; an empty record when it was opened without any. */
export const useRouteParams = <Name extends RouteName>() =>
  (useRoute().params ?? {}) as NonNullable<RouteParams[Name]>;

/** The moves of a screen in its own stack, also from within a tab. They pass no login guard. */
export const useStack = () => {
  const navigation = useNavigation();
  return {
    /** Opens a new screen on top, even of the same route. */
    push: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      navigation.dispatch(StackActions.push(name, params)),
    /** Returns to the route when it is in the stack; else opens it on top. */
    navigate: <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) =>
      navigation.dispatch(toRoute(name, ...params)),
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      navigation.dispatch(StackActions.replace(name, params)),
    goBack,
  };
};
