import { validateIdCardNumber } from './validators';

/** Names of fields, headers and query values that never reach a log. */
const SECRET =
  /passw|passcode|totp|captcha|token|authorization|secret|signature|apikey|accesskey|code$|qrcode|idcard|idnumber|card_?n(o|um)|^account$|accountn(o|um)|identityn(o|um)|certn(o|um)|bizseq|certifyid/i;

const HARMLESS =
  /^((area|asset|dict|invite|phoneCountry|project|tool|user)Code|(login|pay)?totpEnabled)$/i;

/** The number `code` of an answer tells how the call ended; a text of that name was sent to somebody. */
const isSecret = (name: string, value: unknown) =>
  name === 'code' ? typeof value === 'string' : SECRET.test(name) && !HARMLESS.test(name);

const maskText = (text: string) => {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(maskSecrets(JSON.parse(text)));
    } catch {
      // wording that begins like JSON
    }
  }
  if (validateIdCardNumber(text)) return '***';
  return text
    .replace(/\bBearer\s+[^\s"]+/gi, 'Bearer ***')
    .replace(/([?&])([^=&#\s]+)=([^&#\s]*)/g, (whole, mark: string, name: string, value: string) =>
      isSecret(name, value) ? `${mark}${name}=***` : whole,
    );
};

/** A copy for the log: secrets are masked wherever they stand, also inside addresses and JSON texts. */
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

/** Diagnostic log of the development builds. */
export const log = (title: string, details?: unknown) => {
  if (__DEV__) console.log(title, maskSecrets(details));
};
