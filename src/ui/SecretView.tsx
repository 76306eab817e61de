import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { secretScreen } from '@/device/secret-screen';
import { log } from '@/core/log';
import { UNCAPTURED } from './uncaptured';

let visibleSecrets = 0;

const count = (change: 1 | -1) => {
  const before = visibleSecrets > 0;
  visibleSecrets += change;
  if (before !== visibleSecrets > 0)
    secretScreen
      .set(visibleSecrets > 0)
      .catch(problem => log('Cannot change the screenshot protection', problem));
};

/** Blocks screenshots and the app switcher's preview while the screen is focused and `isSecret` is true. */
export const useSecretScreen = (isSecret = true) => {
  const focused = useScreenFocus();
  const shows = isSecret && focused;
  useEffect(() => {
    if (!shows) return;
    count(1);
    return () => count(-1);
  }, [shows]);
};

/** Wrapper for passwords, codes and identity documents: keeps them out of analytics and screenshots. */
export function SecretView({ style, ...props }: ViewProps) {
  useSecretScreen();
  return <View {...props} {...UNCAPTURED} style={[UNCAPTURED.style, style]} />;
}
