import { tellApp } from './app';

const canDecode = async (encoding: 'gzip' | 'br') => {
  try {
    const answer = await fetch(`compressed/${encoding}`, { cache: 'no-store' });
    return { ok: (await answer.text()) === encoding };
  } catch {
    return { ok: false };
  }
};

/** Tries what the web view can decode, and tells the app. */
export const checkCompression = async () => {
  const [gz, br] = await Promise.all([canDecode('gzip'), canDecode('br')]);
  tellApp({ type: 'result', payload: { gz, br } });
};
