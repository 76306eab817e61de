import {
  NavigationRouteContext,
  StackActions,
  useNavigation,
  useRoute,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { useContext } from 'react';
import { useUserInfo } from '@/core/stores/session';
import { navigationRef, resetToSimple, toRoute } from './ref';
import type { ParamsArgument, RouteName, RouteParams } from './routes';

/** Routes that need no login. */
export const WHITE_LIST_ROUTE_NAMES: readonly RouteName[] = [
  'Welcome',
  'Login',
  'Register',
  'CodeLogin',
  'PasswordLogin',
];

/** Whether a route can be opened. Without a login, redirects to `Login` and returns false. */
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

/** Parameters of the current route, or an empty object if it has none. */
export const useRouteParams = <Name extends RouteName>() =>
  (useRoute().params ?? {}) as NonNullable<RouteParams[Name]>;

type Route = { key?: string; state?: NavigationState | PartialState<NavigationState> };

/** Whether a route is the one with this key, or a tab navigator that contains it. */
const holds = (route: Route | undefined, key: string): boolean =>
  route !== undefined &&
  (route.key === key || Boolean(route.state?.routes.some(inner => holds(inner, key))));

/** False if the screen was closed or covered by another one, for example during a request. */
const isOnTop = (key: string | undefined) => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return !state || key === undefined || holds(state.routes[state.index], key);
};

/**
 * Navigation for screens, without the login check. Calls are ignored once another screen is on top, so that a
 * double tap opens only one screen, and a late response doesn't navigate after the user has left.
 */
export const useStack = () => {
  const navigation = useNavigation();
  const key = useContext(NavigationRouteContext)?.key;
  const dispatch = (action: Parameters<typeof navigation.dispatch>[0]) => {
    if (isOnTop(key)) navigation.dispatch(action);
  };
  return {
    /** Opens a new screen, even if the route is already in the stack. */
    push: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      dispatch(StackActions.push(name, params)),
    /** Returns to the route if it is in the stack, otherwise opens it. */
    navigate: <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) =>
      dispatch(toRoute(name, ...params)),
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      dispatch(StackActions.replace(name, params)),
    goBack: () => {
      if (isOnTop(key)) goBack();
    },
    /** Closes this screen and those below it, `count` in total. The first one of the stack always stays. */
    pop: (count: number) => dispatch(StackActions.pop(count)),
    /** Whether the user is still on this screen. Check it after a request, before showing anything. */
    isOnTop: () => isOnTop(key),
  };
};
