import type { ScreenEntry } from '@/core/navigation/screens';

export const userScreens: readonly ScreenEntry[] = [
  { name: 'Settings', getComponent: () => require('./Settings').Settings },
  {
    name: 'AccountSecurity',
    getComponent: () => require('./settings/AccountSecurity').AccountSecurity,
  },
  { name: 'UserPassword', getComponent: () => require('./passwords/UserPassword').UserPassword },
  { name: 'PayPassword', getComponent: () => require('./passwords/PayPassword').PayPassword },
  {
    name: 'PayPasswordChange',
    getComponent: () => require('./passwords/PayPasswordChange').PayPasswordChange,
  },
  { name: 'LoginPhone', getComponent: () => require('./bindings/LoginPhone').LoginPhone },
  { name: 'LoginEmail', getComponent: () => require('./bindings/LoginEmail').LoginEmail },
  { name: 'Wechat', getComponent: () => require('./bindings/Wechat').Wechat },
  { name: 'UserMigration', getComponent: () => require('./migration/UserMigration').UserMigration },
  { name: 'EditPage', getComponent: () => require('./profile/EditPage').EditPage },
  { name: 'Avatar', getComponent: () => require('./profile/Avatar').Avatar },
  { name: 'NickName', getComponent: () => require('./profile/NickName').NickName },
  {
    name: 'InvitationCode',
    getComponent: () => require('./invitations/InvitationCode').InvitationCode,
  },
  { name: 'DeleteAccount', getComponent: () => require('./deletion/DeleteAccount').DeleteAccount },
  {
    name: 'UserSettings',
    getComponent: () => require('./older-settings/UserSettings').UserSettings,
  },
];
