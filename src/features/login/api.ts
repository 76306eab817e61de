import type { LoginResponse } from '@/core/api/account';
import { BASE_URL } from '@/core/environments';
import { request, type RequestOptions } from '@/core/request/request';
import { result } from '@/core/request/result';

/**
 * The picture of an image captcha. The app makes the key up, loads the picture as a plain image, and hands
 * in what the user reads with the same key.
 */
export const captchaPicture = (key: string) => `${BASE_URL}/auth/code/image?randomStr=${key}`;

// ─── People whom WeChat or the national network identity vouches for

/** Login calls pass the header "X-Device-Model". */
type Headers = RequestOptions['headers'];

/** Whether such a person has an account. */
export type ThirdPartyAuthCheckResult = {
  bound: boolean;
  /** The login of the account. */
  loginResponse?: LoginResponse;
  /** With it the person can create an account, soon and once. */
  tempToken?: string;
};

/** `code`: the authorisation code of WeChat. */
export const checkWechatAccount = (code: string, headers?: Headers) => {
  const form = { code, agreeProtocol: true };
  return result(
    request.post<ThirdPartyAuthCheckResult>('/third-part-auth/wechet/check', form, { headers }),
  );
};

/** Creates an account and logs it in. */
export const wechatRegisterLogin = (tempToken: string, headers?: Headers) => {
  const form = { tempToken, agreeProtocol: true };
  return result(
    request.post<LoginResponse>('/third-part-auth/wechet/register-login', form, { headers }),
  );
};

/** What the network-identity service says of a person, and in answer to which request. */
export type NetCardProof = { bizSeq: string; idCardAuthData: string };

export const checkNetCardAccount = (form: NetCardProof & { agreeProtocol: true }) =>
  result(request.post<ThirdPartyAuthCheckResult>('/third-part-auth/net-card/check', form));

/** Creates an account and logs it in. `birthDate`: "YYYY-MM-DD". */
export const netCardRegisterLogin = (form: {
  tempToken: string;
  agreeProtocol: true;
  phone: string;
  phoneCode: string;
  inviteCode: string;
  birthDate: string;
}) => result(request.post<LoginResponse>('/third-part-auth/net-card/register-login', form));

const BINDING = { timeout: 30_000 };

export const bindNetCard = (proof: NetCardProof) =>
  result(request.post<boolean>('/third-part-other/net-card/bind', proof, BINDING));

/** Fails with code 5175 for an account whose owner is not verified. */
export const unbindNetCard = (proof: NetCardProof) =>
  result(request.post<boolean>('/third-part-other/net-card/unbind', proof, BINDING));

export const netCardCheckBindStatus = () =>
  result(request.post<boolean>('/third-part-other/net-card/check-bind-status'));

/** True when the person is the owner of the account. */
export const netCardIdentityCardFace = (proof: NetCardProof) =>
  result(request.post<boolean>('/third-part-other/net-card/identity-card-face', proof));
