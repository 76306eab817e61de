import { validateIdCardNumber } from './validators';

/** Names of fields, headers and query parameters whose values are masked in the log. */
const SECRET =
  /passw|passcode|totp|captcha|token|authorization|secret|signature|apikey|accesskey|code$|qrcode|idcard|idnumber|card_?n(o|um)|^account$|accountn(o|um)|identityn(o|um)|certn(o|um)|bizseq|certifyid/i;

/** Exceptions: names that match `SECRET`, but are safe to log. */
const HARMLESS =
  /^((area|asset|dict|invite|phoneCountry|project|tool|user)Code|(login|pay)?totpEnabled)$/i;

/** `code` is the status of a response if it is a number, but a verification code if it is a string. */
const isSecret = (name: string, value: unknown) =>
  name === 'code' ? typeof value === 'string' : SECRET.test(name) && !HARMLESS.test(name);

const maskText = (text: string) => {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(maskSecrets(JSON.parse(text)));
    } catch {
      // plain text that only starts like JSON
    }
  }
  if (validateIdCardNumber(text)) return '***';
  return text
    .replace(/\bBearer\s+[^\s"]+/gi, 'Bearer ***')
    .replace(/([?&])([^=&#\s]+)=([^&#\s]*)/g, (whole, mark: string, name: string, value: string) =>
      isSecret(name, value) ? `${mark}${name}=***` : whole,
    );
};

/** Copies a value for the log with all secrets masked, including those in URLs and JSON strings. */
export const maskSecrets = (value: unknown): unknown => {
  if (typeof value === 'string') return maskText(value);
  if (value instanceof Error) return maskText(String(value));
  if (Array.isArray(value)) return value.map(maskSecrets);
  if (value === null || typeof value !== 'object') return value;
  if (Object.getPrototypeOf(value) !== Object.prototype) return `[${value.constructor?.name}]`;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [
      name,
      inner && isSecret(name, inner) ? '***' : maskSecrets(inner),
    ]),
  );
};

/** Logs to the console in development builds, with secrets masked. */
export const log = (title: string, details?: unknown) => {
  if (__DEV__) console.log(title, maskSecrets(details));
};
