import { API_URL_PREFIX } from '@/core/constants';

/** Calls that carry a batch code, by which the platform ties a one-time code to the first attempt. */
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

type Call = { method: string; path: string; body?: unknown; query?: Record<string, unknown> };

/** Stamps a listed call with the present time; a batch code that is already there stays. */
export const injectTotpBatchCode = <Sent extends Call>(call: Sent, now = Date.now()): Sent => {
  if (!TOTP_BATCH_CODE_PATHS.has(call.path)) return call;
  if (!['POST', 'PUT', 'PATCH'].includes(call.method.toUpperCase())) {
    return { ...call, query: { totpBatchCode: now, ...call.query } };
  }
  const body = call.body ?? {};
  if (typeof body === 'string') {
    return { ...call, body: JSON.stringify({ totpBatchCode: String(now), ...JSON.parse(body) }) };
  }
  return { ...call, body: { totpBatchCode: String(now), ...body } };
};

/** The same call again, with the code that the user typed. */
export const withTotpCode = <Sent extends Call>(call: Sent, totpCode: string): Sent => {
  const added = { ...call };
  if (call.query) added.query = { ...call.query, totpCode };
  if (call.body !== undefined || !call.query) {
    added.body = { ...(call.body as Record<string, unknown> | undefined), totpCode };
  }
  return added;
};
