import { API_URL_PREFIX } from '@/core/constants';

/** Paths that need a batch code, with which the server links a repetition with a TOTP code to the first request. */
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

/** Changes the fields of a request, which are in the query of a GET, and otherwise in the body. */
const withFields = <Sent extends Call>(call: Sent, extend: (own?: object) => object): Sent => {
  if (call.method === 'GET') return { ...call, query: extend(call.query) };
  // multipart forms are sent unchanged
  return call.body instanceof FormData ? call : { ...call, body: extend(call.body) };
};

/** Adds the current time as batch code to the listed paths, unless the request already has one. */
export const injectTotpBatchCode = <Sent extends Call>(call: Sent): Sent => {
  if (!TOTP_BATCH_CODE_PATHS.has(call.path)) return call;
  const now = Date.now();
  const totpBatchCode = call.method === 'GET' ? now : String(now);
  return withFields(call, own => ({ totpBatchCode, ...own }));
};

/** Removes undefined fields: with `totpBatchCode: undefined`, only the repetition gets a batch code. */
const sentFields = (own: object = {}) =>
  Object.fromEntries(Object.entries(own).filter(([, value]) => value !== undefined));

/** Copy of a request with the user's TOTP code. */
export const withTotpCode = <Sent extends Call>(call: Sent, totpCode: string): Sent =>
  withFields(call, own => ({ ...sentFields(own), totpCode }));

/** Whether a request already has a TOTP code from its screen. The response code 3500 then means that it was wrong. */
export const hasTotpCode = ({ body, query }: Call) =>
  [body, query].some(fields => fields && 'totpCode' in fields && Boolean(fields.totpCode));
