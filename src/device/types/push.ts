export type PushEvent = {
  messageID: string;
  title: string;
  content: string;
  notificationEventType: 'notificationArrived' | 'notificationOpened';
};

export type PushListeners = {
  onConnection(connected: boolean): void;
  onNotification(event: PushEvent): void;
  /** Data message without a visible notification. */
  onMessage(message: unknown): void;
};

export type PushSettings = { appKey: string; channel: string; production: boolean };

export type PushClient = {
  /** Passes on the user's consent and disables features that the app does not use. */
  prepare(): void;
  subscribe(listeners: PushListeners): void;
  start(settings: PushSettings): void;
  /** Empty until the device is registered with the push service. */
  registrationId(): Promise<string>;
  setAlias(alias: string): void;
  deleteAlias(): void;
  setTags(tags: string[]): void;
  isEnabled(): Promise<boolean>;
  /** Clears the badge of the app icon and, on Android, the app's notifications in the tray. */
  clearBadge(): void;
};
