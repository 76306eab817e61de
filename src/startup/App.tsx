import { useEffect, useState } from 'react';
import { isSingapore } from '@/core/environments';
import { useUserInfo } from '@/core/stores/session';
import { initI18n } from '@/localisation/i18n';
import { AppProviders } from './AppProviders';
import { AppStack } from './AppStack';

/** Nothing renders before the session is restored and the texts are there. */
export function App() {
  const restored = useUserInfo(session => session._hasHydrated);
  const [texts, setTexts] = useState(false);

  useEffect(() => {
    void initI18n(isSingapore ? 'en' : 'zh').then(() => setTexts(true));
  }, []);

  if (!restored || !texts) return null;
  return (
    <AppProviders>
      <AppStack />
    </AppProviders>
  );
}
