import { useEffect, useState } from 'react';
import { isSingapore } from '@/core/environments';
import { settleEdition } from './edition';
import { WelcomePicture } from './welcome/WelcomePicture';

/** Runs once the picture can be seen: reading the rest would hold it up. */
const afterPaint = (run: () => void) => {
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
 * the application.
 */
export function Root() {
  const [edition] = useState(settleEdition);
  const [settled, setSettled] = useState(edition === undefined);
  const [ready, setReady] = useState(false);

  useEffect(() => {
    void edition?.then(() => setSettled(true));
  }, [edition]);

  useEffect(() => {
    if (!settled) return undefined;
    return afterPaint(() => {
      const { prepareApp } = require('./App') as typeof import('./App');
      void prepareApp().then(() => setReady(true));
    });
  }, [settled]);

  if (!settled) return null;
  if (!ready) return <WelcomePicture overseas={isSingapore} />;
  const { App } = require('./App') as typeof import('./App');
  return <App />;
}
