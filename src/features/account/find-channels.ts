import { getUserEmail, getUserPhoneNumber } from '@/core/api/user';
import type { ApiResult } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';

/** Phone number and e-mail address of the account; empty if there is none. */
export type Channels = { phone: string; email: string };

const REQUESTS = { phone: getUserPhoneNumber, email: getUserEmail } as const;

/** Loads one of them from the server, since the stored one may have changed. */
const find = async (field: keyof Channels) => {
  const { token } = useUserInfo.getState();
  const [failure, answer] = await REQUESTS[field]();
  if (answer && useUserInfo.getState().token === token) useUserInfo.setState({ [field]: answer });
  return { failure, address: answer || '' };
};

/**
 * Loads the channels that can receive a code. Fails if a request failed and no channel is known: otherwise, a
 * network error would skip the code before an irreversible step.
 */
export const findChannels = async (): Promise<ApiResult<Channels>> => {
  const [phone, email] = await Promise.all([find('phone'), find('email')]);
  const failure = phone.failure ?? email.failure;
  if (failure && !phone.address && !email.address) return [failure, undefined];
  return [null, { phone: phone.address, email: email.address }];
};
