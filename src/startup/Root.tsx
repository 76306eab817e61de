import { useEffect, useState, type ComponentType } from 'react';
import { isSingapore } from '@/core/environments';
import { settleEdition } from './edition';
import { WelcomePicture } from './welcome/WelcomePicture';

/** Runs once the picture can be seen: reading the rest would hold it up. */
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
 * The registered root: it settles the edition and shows the welcome picture, and only then reads the rest of
 * the application, which has a file of its own in the browser.
 */
export function Root() {
  const [edition] = useState(settleEdition);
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
      {/* behind the application until that has something to show */}
      {!isReady && <WelcomePicture overseas={isSingapore} />}
      {App && <App onReady={() => setIsReady(true)} />}
    </>
  );
}
