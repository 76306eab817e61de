import type { ScreenEntry } from '@/core/navigation/screens';

export const loginScreens: readonly ScreenEntry[] = [
  { name: 'CodeLogin', getComponent: () => require('./code/CodeLogin').CodeLogin },
  { name: 'PasswordLogin', getComponent: () => require('./password/PasswordLogin').PasswordLogin },
  { name: 'EnterCodeLogin', getComponent: () => require('./code/EnterCodeLogin').EnterCodeLogin },
  { name: 'Register', getComponent: () => require('./registration/Register').Register },
  { name: 'Login', getComponent: () => require('./older/Login').Login },
  {
    name: 'LoginByVerifyCode',
    getComponent: () => require('./LoginByVerifyCode').LoginByVerifyCode,
  },
  {
    name: 'LoginByEmailVerifyCode',
    getComponent: () => require('./LoginByEmailVerifyCode').LoginByEmailVerifyCode,
  },
];
