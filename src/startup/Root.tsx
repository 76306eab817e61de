import { useEffect, useState } from 'react';
import { settleEdition } from './edition';

/** The registered root: it settles the edition, and only then loads the application. */
export function Root() {
  const [settled, setSettled] = useState(false);

  useEffect(() => {
    void settleEdition().then(() => setSettled(true));
  }, []);

  if (!settled) return null;
  const { App } = require('./App') as typeof import('./App');
  return <App />;
}
