import type { Share } from './types';

/** A browser without a sheet of its own copies the text, or keeps the file among its downloads. */
export const share: Share = {
  text: async (text, title) => {
    if (navigator.share) await navigator.share({ text, title });
    else await navigator.clipboard.writeText(text);
  },
  file: async uri => {
    const link = document.createElement('a');
    link.href = uri;
    link.download = `varnel-${Date.now()}`;
    link.click();
  },
};
