import JCore from 'jcore-react-native';
import JPush from 'jpush-react-native';
import { Platform } from 'react-native';
import type { PushClient } from './types/push';

let calls = 0;
/** Sequence number of a call: a counter, since timestamps exceed the 32-bit integers of the native module. */
const nextSequence = () => ({ sequence: ++calls });

export const push: PushClient = {
  prepare: () => {
    JCore.setAuth(true);
    if (Platform.OS === 'android') {
      JPush.setSmartPushEnable(false);
      JPush.setDataInsightsEnable(false);
    }
    JPush.setLoggerEnable(__DEV__);
  },
  subscribe: ({ onConnection, onNotification, onMessage }) => {
    JPush.addConnectEventListener(({ connectEnable }) => onConnection(connectEnable));
    JPush.addNotificationListener(onNotification);
    JPush.addCustomMessageListener(onMessage);
  },
  start: settings => JPush.init(settings),
  registrationId: () =>
    new Promise(resolve => JPush.getRegistrationID(({ registerID }) => resolve(registerID))),
  setAlias: alias => JPush.setAlias({ ...nextSequence(), alias }),
  deleteAlias: () => JPush.deleteAlias(nextSequence()),
  setTags: tags => JPush.updateTags({ ...nextSequence(), tags }),
  isEnabled: () =>
    // Android returns a number instead of a boolean
    new Promise(resolve => JPush.isNotificationEnabled(enabled => resolve(Number(enabled) === 1))),
  clearBadge: () => {
    if (Platform.OS === 'ios') JPush.setBadge({ badge: 0, appBadge: 0 });
    else JPush.clearAllNotifications();
  },
};
