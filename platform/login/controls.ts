import type { World } from '../base/world';
import type { SentCode } from './sent-codes';

export const loginControls = ({ captchas, sentCodes }: World) => ({
  /** Sent codes, oldest first. */
  sentCodes: (): readonly SentCode[] => sentCodes.all,

  /** Newest code sent to a phone number or e-mail address. */
  sentCode: (to: string): string => {
    const sent = sentCodes.newest(to);
    if (!sent) throw new Error(`No code was sent to ${to}.`);
    return sent.code;
  },

  /** Solution of the newest captcha, or of the one with the given key. */
  captchaAnswer: (key?: string): string => {
    const answer = captchas.answer(key);
    if (answer === undefined) throw new Error('There is no open captcha.');
    return answer;
  },
});
