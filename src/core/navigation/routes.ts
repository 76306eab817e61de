/**
 * Every route with its parameters. Screens meet by these names, so a wrong name or parameter does not
 * compile.
 */
type None = undefined;

export type BaseRoutes = {
  Welcome: None;
  Login: None;
  LoginByVerifyCode: None;
  LoginByEmailVerifyCode: None;
  Register: None;
  CodeLogin: None;
  PasswordLogin: None;
  EnterCodeLogin: None;
};

export type TabbarRoutes = { Tabbar: None };

export type SystemRoutes = { Preference: None };

export type UserRoutes = { ReAuth: None };

/** Pages for those who build the app; no production build holds them. */
export type DevelopmentRoutes = { Gallery: { section?: string } | None };

export type RouteParams = BaseRoutes & TabbarRoutes & SystemRoutes & UserRoutes & DevelopmentRoutes;

export type RouteName = keyof RouteParams;

/** The parameters as a call passes them: left out where the route has none. */
export type ParamsArgument<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];
