import type { ScreenEntry } from '@/core/navigation/screens';

export const messageScreens: readonly ScreenEntry[] = [
  { name: 'MessageCenter', getComponent: () => require('./centre/MessageCenter').MessageCenter },
  {
    name: 'TransferMsgDetail',
    getComponent: () => require('./incoming/TransferMsgDetail').TransferMsgDetail,
  },
  { name: 'Likes', getComponent: () => require('./placeholders/EmptyPages').Likes },
  { name: 'Comments', getComponent: () => require('./placeholders/EmptyPages').Comments },
  { name: 'Notices', getComponent: () => require('./placeholders/Notices').Notices },
  { name: 'Follows', getComponent: () => require('./placeholders/EmptyPages').Follows },
  { name: 'Activitys', getComponent: () => require('./placeholders/Activitys').Activitys },
];
