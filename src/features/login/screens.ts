import type { ScreenEntry } from '@/core/navigation/screens';

/** These take the place of one another, in no order that a slide could show. */
const fading = { animation: 'fade' } as const;

/** The base group, without `Welcome`. */
export const loginScreens: readonly ScreenEntry[] = [
  { name: 'CodeLogin', options: fading, getComponent: () => require('./code/CodeLogin').CodeLogin },
  {
    name: 'PasswordLogin',
    options: fading,
    getComponent: () => require('./password/PasswordLogin').PasswordLogin,
  },
  { name: 'EnterCodeLogin', getComponent: () => require('./code/EnterCodeLogin').EnterCodeLogin },
  { name: 'Register', getComponent: () => require('./registration/Register').Register },
  { name: 'Login', options: fading, getComponent: () => require('./older/Login').Login },
  {
    name: 'LoginByVerifyCode',
    options: fading,
    getComponent: () => require('./LoginByVerifyCode').LoginByVerifyCode,
  },
  {
    name: 'LoginByEmailVerifyCode',
    options: fading,
    getComponent: () => require('./LoginByEmailVerifyCode').LoginByEmailVerifyCode,
  },
];
