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

type Route = { key?: string; state?: NavigationState | PartialState<NavigationState> };

/** Whether a route is the given one, or a screen with tabs that holds it. */
const holds = (route: Route | undefined, key: string): boolean =>
  route !== undefined &&
  (route.key === key || Boolean(route.state?.routes.some(inner => holds(inner, key))));

/** False for a screen that has been closed or covered, perhaps while it waited for an answer. */
const isOnTop = (key: string | undefined) => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return !state || key === undefined || holds(state.routes[state.index], key);
};

/**
 * The moves of a screen in its own stack, also from within a tab. They pass no login guard, and do nothing
 * once another screen is on top: a second press opens no second screen, and whoever has left is not
 * brought elsewhere.
 */
export const useStack = () => {
  const navigation = useNavigation();
  const key = useContext(NavigationRouteContext)?.key;
  const dispatch = (action: Parameters<typeof navigation.dispatch>[0]) => {
    if (isOnTop(key)) navigation.dispatch(action);
  };
  return {
    /** Opens a new screen on top, even of the same route. */
    push: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      dispatch(StackActions.push(name, params)),
    /** Returns to the route when it is in the stack; else opens it on top. */
    navigate: <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) =>
      dispatch(toRoute(name, ...params)),
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      dispatch(StackActions.replace(name, params)),
    goBack: () => {
      if (isOnTop(key)) goBack();
    },
    /** Closes several screens at once, this one and those below it. The first of the stack stays. */
    pop: (count: number) => dispatch(StackActions.pop(count)),
    /** Whether the user is still here, for what is to be shown after a wait. */
    isOnTop: () => isOnTop(key),
  };
};
