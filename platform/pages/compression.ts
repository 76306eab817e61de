import { sendToApp } from './app';

const canDecode = async (encoding: 'gzip' | 'br') => {
  try {
    const response = await fetch(`compressed/${encoding}`, { cache: 'no-store' });
    return { ok: (await response.text()) === encoding };
  } catch {
    return { ok: false };
  }
};

/** Tests which compression formats the web view supports, and reports them to the app. */
export const checkCompression = async () => {
  const [gz, br] = await Promise.all([canDecode('gzip'), canDecode('br')]);
  sendToApp({ type: 'result', payload: { gz, br } });
};
