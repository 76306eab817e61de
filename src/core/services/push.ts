import { isSingapore } from '@/core/environments';
import { log } from '@/core/log';
import { settings } from '@/core/settings';
import { isAndroid13Plus } from '@/core/permissions/platform';
import { isForeground } from '@/device/app-state';
import { permissions } from '@/device/permissions';
import { push } from '@/device/push';
import { system } from '@/device/system';
import type { PushEvent } from '@/device/types/push';

/** Maximum number of retries when fetching the device's registration id. */
const RETRIES = 10;
const RETRY_DELAY_MS = 2000;

class PushService {
  private isInitialized = false;
  private readonly isEmulator = system.isEmulator;

  /** Call it only after the user has accepted the privacy policy. Repeated calls do nothing. */
  init() {
    if (this.isInitialized) return;
    if (this.isEmulator) {
      console.log('[JPush] Simulator detected, skipping initialization.');
      return;
    }
    if (isSingapore) {
      console.log('[JPush] Singapore environment detected, skipping initialization.');
      return;
    }
    const { appKey } = settings.push;
    if (!appKey && !system.simulated) return;

    console.log('[JPush] Initializing JPush...');
    push.prepare();
    this.registerListeners();
    push.start({ appKey, channel: 'default', production: true });
    if (isAndroid13Plus()) void this.requestNotificationPermission();
    this.isInitialized = true;
  }

  registerListeners() {
    push.subscribe({
      onConnection: connected => {
        console.log(`[JPush] ${system.os}: ${connected ? 'CONNECTED ✅' : 'DISCONNECTED ❌'}`);
        if (connected) void this.fetchRegistrationID();
        else
          console.warn(
            '[JPush] Check the network, and the bundle id, application key and iOS push certificate in the JPush console.',
          );
      },
      onNotification: event => {
        log('[JPush] Notification', event);
        const isOpened = event.notificationEventType === 'notificationOpened';
        // Android also reports notifications in the background, where clearing would remove them unseen
        if (isOpened || isForeground()) this.clearBadge();
        if (isOpened) this.handleNotificationClick(event);
      },
      onMessage: message => log('[JPush] Message', message),
    });
  }

  /** Only logs the event: opening a notification doesn't navigate. */
  handleNotificationClick(event: PushEvent) {
    log('[JPush] Notification opened', event);
  }

  async requestNotificationPermission() {
    if (system.os !== 'android') return;
    try {
      log('[JPush] Notification permission', await permissions.request(['POST_NOTIFICATIONS']));
    } catch (error) {
      console.warn('[JPush] Failed to request the notification permission:', error);
    }
  }

  async fetchRegistrationID(attempt = 0): Promise<void> {
    const id = await push.registrationId();
    if (id) {
      log('[JPush] RegistrationID Success:', id);
    } else if (attempt < RETRIES) {
      const next = attempt + 1;
      console.log(`[JPush] No RegistrationID yet, trying again in 2 s (${next}/${RETRIES})`);
      setTimeout(() => void this.fetchRegistrationID(next), RETRY_DELAY_MS);
    } else {
      console.error(
        '[JPush] Failed to get RegistrationID after 10 retries. Please check Xcode Capabilities and JPush Console.',
      );
    }
  }

  /** Links the device to a user. `alias` is the user's id. */
  setAlias(alias: string) {
    if (this.isInitialized) push.setAlias(alias);
  }

  deleteAlias() {
    if (this.isInitialized) push.deleteAlias();
  }

  setTags(tags: string[]) {
    if (this.isInitialized) push.setTags(tags);
  }

  async checkPermission(onResult: (enabled: boolean) => void) {
    onResult(!this.isEmulator && (await push.isEnabled()));
  }

  clearBadge() {
    if (!this.isEmulator) push.clearBadge();
  }
}

export const JPushService = new PushService();
