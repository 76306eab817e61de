import { API_URL_PREFIX } from '@/core/constants';

/** Calls that carry a batch code, by which the platform ties a TOTP code to the first attempt. */
const TOTP_BATCH_CODE_PATHS = new Set(
  [
    '/system/auth/login/v2',
    '/system/auth/login/v3',
    '/system/auth/login/phone/v2',
    '/system/user/password/v2',
    '/system/user/pay/password/v2',
    '/system/user/pay-password/save/v2',
    '/user/qel/transfer/apply/v2',
    '/system/project/share/confirm/v2',
    '/wholesaler/payment/order/confirm/v2',
    '/system/auth/login/email',
    '/system/user/password/email',
    '/system/user/forget/password/email',
    '/system/user/pay/password/email',
  ].map(path => API_URL_PREFIX + path),
);

type Call = { method: string; path: string; body?: object; query?: Record<string, unknown> };

/** The fields of a call stand in its body; a GET sends none, so there they stand in the query. */
const withFields = <Sent extends Call>(call: Sent, extend: (own?: object) => object): Sent => {
  if (call.method === 'GET') return { ...call, query: extend(call.query) };
  // a multipart form is sent as it is
  return call.body instanceof FormData ? call : { ...call, body: extend(call.body) };
};

/** Stamps a listed call with the present time; a batch code that is already there stays. */
export const injectTotpBatchCode = <Sent extends Call>(call: Sent): Sent => {
  if (!TOTP_BATCH_CODE_PATHS.has(call.path)) return call;
  const now = Date.now();
  const totpBatchCode = call.method === 'GET' ? now : String(now);
  return withFields(call, own => ({ totpBatchCode, ...own }));
};

/** A field without a value keeps the stamp out of the first attempt, but is not sent: the repetition gets one. */
const sentFields = (own: object = {}) =>
  Object.fromEntries(Object.entries(own).filter(([, value]) => value !== undefined));

/** The same call again, with the code that the user typed. */
export const withTotpCode = <Sent extends Call>(call: Sent, totpCode: string): Sent =>
  withFields(call, own => ({ ...sentFields(own), totpCode }));

/** True for a call whose screen asked for the code itself: to such a call, 3500 says that it is wrong. */
export const bringsTotpCode = ({ body, query }: Call) =>
  [body, query].some(fields => fields && 'totpCode' in fields && Boolean(fields.totpCode));
