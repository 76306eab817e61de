import { useEffect, useState, type ComponentType } from 'react';
import { isSingapore } from '@/core/environments';
import { selectEdition } from './edition';
import { WelcomePicture } from './welcome/WelcomePicture';

/** Runs a function after the next paint, so that loading the app doesn't delay the welcome picture. */
const afterPaint = (run: () => unknown) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(run);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
};

/**
 * Root component. It determines the edition and shows the welcome picture before it loads the rest of the app,
 * which is a separate bundle in the browser.
 */
export function Root() {
  const [edition] = useState(selectEdition);
  const [settled, setSettled] = useState(edition === undefined);
  const [App, setApp] = useState<ComponentType<{ onReady: () => void }>>();
  const [isReady, setIsReady] = useState(false);

  useEffect(() => {
    void edition?.then(() => setSettled(true));
  }, [edition]);

  useEffect(() => {
    if (!settled) return undefined;
    return afterPaint(async () => {
      const app = await import('./App');
      await app.prepareApp();
      setApp(() => app.App);
    });
  }, [settled]);

  if (!settled) return null;
  return (
    <>
      {/* visible until the first screen has rendered */}
      {!isReady && <WelcomePicture overseas={isSingapore} />}
      {App && <App onReady={() => setIsReady(true)} />}
    </>
  );
}
