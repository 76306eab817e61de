import { useEffect } from 'react';
import { isProd, isSingapore } from '@/core/environments';
import { PostHog } from '@/core/services/analytics';
import { JPushService } from '@/core/services/push';
import { settings } from '@/core/settings';
import { useFeatureStore } from '@/core/stores/features';
import { useUserSettings } from '@/core/stores/settings';
import { network } from '@/device/network';
import { wechat } from '@/device/wechat';

const { testAppId, appId, universalLink: WECHAT_UNIVERSAL_LINK } = settings.wechat;

/** All test environments use the same app id. */
const WECHAT_APP_ID = isProd || isSingapore ? appId : testAppId;

const registerWechat = async () => {
  if (!WECHAT_APP_ID) return;
  try {
    await wechat.register(WECHAT_APP_ID, WECHAT_UNIVERSAL_LINK);
  } catch (error) {
    console.warn('WeChat registration failed:', error);
  }
};

/** Loads the feature config whenever the device comes online. */
const loadConfigWhenOnline = () =>
  network.subscribe(({ isConnected, isReachable }) => {
    if (isConnected && isReachable !== false) void useFeatureStore.getState().fetchConfig();
  });

/** Starts the services that require consent, once the user has accepted the privacy policy. */
export const useConsentedServices = () => {
  const agreed = useUserSettings(stored => stored._hasHydrated && stored.isAgreePrivacy);

  useEffect(() => {
    PostHog.allow(agreed);
    if (!agreed) return undefined;
    void registerWechat();
    // does nothing in the overseas edition
    JPushService.init();
    return loadConfigWhenOnline();
  }, [agreed]);
};
