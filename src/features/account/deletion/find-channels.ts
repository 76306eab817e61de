import { getUserEmail, getUserPhoneNumber } from '@/core/api/user';
import type { ApiResult } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';

/** Where a code can reach the account's owner; empty where there is none. */
export type Channels = { phone: string; email: string };

const READS = { phone: getUserPhoneNumber, email: getUserEmail } as const;

/** What the phone remembers may be another person's number by now, so only the server is believed. */
const find = async (field: keyof Channels) => {
  const { token } = useUserInfo.getState();
  const [failure, answer] = await READS[field]();
  if (answer && useUserInfo.getState().token === token) useUserInfo.setState({ [field]: answer });
  return { failure, address: answer || '' };
};

/**
 * Fails rather than say that an account has no phone and no e-mail address when one could not be asked for:
 * an irreversible step must not lose its check by a moment without a network.
 */
export const findChannels = async (): Promise<ApiResult<Channels>> => {
  const [phone, email] = await Promise.all([find('phone'), find('email')]);
  const failure = phone.failure ?? email.failure;
  if (failure && !phone.address && !email.address) return [failure, undefined];
  return [null, { phone: phone.address, email: email.address }];
};
