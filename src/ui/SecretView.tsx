import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { secretScreen } from '@/device/secret-screen';
import { log } from '@/core/log';
import { UNCAPTURED } from './uncaptured';

/** How many secrets are on show. */
let shown = 0;

const count = (change: 1 | -1) => {
  const before = shown > 0;
  shown += change;
  if (before !== shown > 0)
    secretScreen.set(shown > 0).catch(problem => log('The window cannot be kept secret', problem));
};

/** While a secret shows, the window stays out of screenshots and the app switcher. */
export const useSecretScreen = (isSecret = true) => {
  const focused = useScreenFocus();
  const shows = isSecret && focused;
  useEffect(() => {
    if (!shows) return;
    count(1);
    return () => count(-1);
  }, [shows]);
};

/** Around a password, a code or an identity document: neither analytics nor the system keeps what it shows. */
export function SecretView({ style, ...props }: ViewProps) {
  useSecretScreen();
  return <View {...props} {...UNCAPTURED} style={[UNCAPTURED.style, style]} />;
}
