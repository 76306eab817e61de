import type { World } from '../base/world';
import type { SentCode } from './sent-codes';

export const loginControls = ({ captchas, sentCodes }: World) => ({
  /** The messages "sent", oldest first. */
  sentCodes: (): readonly SentCode[] => sentCodes.all,

  /** The newest code sent to a phone or e-mail. */
  sentCode: (to: string): string => {
    const sent = sentCodes.newest(to);
    if (!sent) throw new Error(`No code was sent to ${to}.`);
    return sent.code;
  },

  /** The answer to the captcha picture drawn last, or to that of a key. */
  captchaAnswer: (key?: string): string => {
    const answer = captchas.answer(key);
    if (answer === undefined) throw new Error('No captcha picture waits for an answer.');
    return answer;
  },
});
