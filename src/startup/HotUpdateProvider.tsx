import { useEffect, type PropsWithChildren } from 'react';
import { MyAlert } from '@/core/overlays/alert';
import { useUserSettings } from '@/core/stores/settings';
import { hotUpdateClient } from '@/device/hot-update';
import type { HotUpdateClient } from '@/device/types/system';
import { i18n } from '@/localisation/i18n';

const TEXTS = {
  zh: {
    title: '发现新内容',
    message: '应用已有更新。更新只需片刻，完成后应用会自动重启。',
    later: '稍后',
    update: '立即更新',
  },
  en: {
    title: 'Update Available',
    message: 'The app has been updated. It takes a moment, and the app then restarts.',
    later: 'Later',
    update: 'Update Now',
  },
} as const;

/** Checks for an over-the-air update and offers it to the user. Errors are ignored. */
const offerUpdate = async (client: HotUpdateClient) => {
  const found = await client.isAvailable().catch(() => false);
  if (!found) return;
  const { title, message, later, update } = TEXTS[i18n.language];
  MyAlert.alert(title, message, [
    { text: later },
    {
      text: update,
      isLinearGradient: true,
      // once another alert has replaced this one, the user may be busy with something else
      onPress: (_, isOpen) => client.apply(isOpen).catch(() => {}),
    },
  ]);
};

/** Checks for an over-the-air update once per start, after the user has accepted the privacy policy. */
export function HotUpdateProvider({ children }: PropsWithChildren) {
  const agreed = useUserSettings(settings => settings._hasHydrated && settings.isAgreePrivacy);

  useEffect(() => {
    if (agreed && hotUpdateClient) void offerUpdate(hotUpdateClient);
  }, [agreed]);

  return children;
}
