import { createNavigationContainerRef } from '@react-navigation/native';
import type { ParamsArgument, RouteName, RouteParams } from './routes';

/** The app's one navigation container. Until it is mounted, navigating does nothing. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/** Resets the stack to one route, whether or not somebody is logged in. */
export const resetToSimple = <Name extends RouteName>(
  name: Name,
  ...[params]: ParamsArgument<Name>
) => {
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name, params }] });
};
