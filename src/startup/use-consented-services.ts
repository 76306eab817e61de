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

/** The test environments share an app id of their own. */
const WECHAT_APP_ID = isProd || isSingapore ? appId : testAppId;

const registerWechat = async () => {
  if (!WECHAT_APP_ID) return;
  try {
    await wechat.register(WECHAT_APP_ID, WECHAT_UNIVERSAL_LINK);
  } catch (error) {
    console.warn('WeChat registration failed:', error);
  }
};

/** Fetches the feature flags whenever the device comes online. */
const followNetwork = () =>
  network.subscribe(({ isConnected, isReachable }) => {
    if (isConnected && isReachable !== false) void useFeatureStore.getState().fetchConfig();
  });

/** What starts only once the user has accepted the privacy notice. */
export const useConsentedServices = () => {
  const agreed = useUserSettings(stored => stored._hasHydrated && stored.isAgreePrivacy);

  useEffect(() => {
    PostHog.allow(agreed);
    if (!agreed) return undefined;
    void registerWechat();
    // it stays out of the overseas edition by itself
    JPushService.init();
    return followNetwork();
  }, [agreed]);
};
