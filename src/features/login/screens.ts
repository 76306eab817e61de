import type { ScreenEntry } from '@/core/navigation/screens';

/** Animation of screens that replace each other, instead of sliding in on top. */
const fading = { animation: 'fade' } as const;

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
