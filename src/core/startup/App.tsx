import { useUserInfo } from '@/core/stores/session';
import { AppProviders } from './AppProviders';
import { AppStack } from './AppStack';

/** Nothing is drawn before the session is restored. */
export function App() {
  const restored = useUserInfo(session => session._hasHydrated);
  if (!restored) return null;
  return (
    <AppProviders>
      <AppStack />
    </AppProviders>
  );
}
