import type { Share } from './types/interaction';

/** Without the Web Share API, texts are copied and files downloaded. */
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
