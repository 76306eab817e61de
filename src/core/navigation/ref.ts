import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import type { ParamsArgument, RouteName, RouteParams } from './routes';

/** The app's one navigation container. Until it is mounted, navigating does nothing. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/** Returns to the route when it is in the stack, and closes what lies above it; else opens it on top. */
export const toRoute = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  CommonActions.navigate(name, params, { pop: true });

/** Resets the stack to one route, whether or not somebody is logged in. */
export const resetToSimple = <Name extends RouteName>(
  name: Name,
  ...[params]: ParamsArgument<Name>
) => {
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name, params }] });
};
