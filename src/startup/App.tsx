import { isSingapore } from '@/core/environments';
import { useUserInfo } from '@/core/stores/session';
import { initI18n } from '@/localisation/i18n';
import { AppProviders } from './AppProviders';
import { AppStack } from './AppStack';

const sessionRestored = () =>
  new Promise<void>(resolve => {
    if (useUserInfo.getState()._hasHydrated) return resolve();
    const stop = useUserInfo.subscribe(({ _hasHydrated }) => {
      if (!_hasHydrated) return;
      stop();
      resolve();
    });
  });

/** Resolves once the app can render: the session is restored and the texts are loaded. */
export const prepareApp = () =>
  Promise.all([sessionRestored(), initI18n(isSingapore ? 'en' : 'zh')]);

export function App({ onReady }: { onReady: () => void }) {
  return (
    <AppProviders onReady={onReady}>
      <AppStack />
    </AppProviders>
  );
}
