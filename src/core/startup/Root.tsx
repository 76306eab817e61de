import { useEffect, useState, type ComponentType } from 'react';

/** The registered root: it settles the edition, and only then loads the application. */
export function Root() {
  const [App, setApp] = useState<ComponentType>();

  useEffect(() => {
    const loaded = require('./App') as typeof import('./App');
    setApp(() => loaded.App);
  }, []);

  return App ? <App /> : null;
}
