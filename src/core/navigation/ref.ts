import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import type { ParamsArgument, RouteName, RouteParams } from './routes';

/** Ref of the app's navigation container. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

const currentPage = () =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

/** Returns a function that checks whether the current page is still on top. */
export const createPageCheck = () => {
  const page = currentPage();
  return () => currentPage() === page;
};

/** Action that returns to a route if it is in the stack, closing the screens above it, and otherwise opens it. */
export const toRoute = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  CommonActions.navigate(name, params, { pop: true });

/** Resets the stack to a single route, without the login check. */
export const resetToSimple = <Name extends RouteName>(
  name: Name,
  ...[params]: ParamsArgument<Name>
) => {
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name, params }] });
};
