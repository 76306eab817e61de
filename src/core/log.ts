/** Names of fields, headers and query values that never reach a log. */
const SECRET =
  /pass(word)?|totp|captcha|token|authorization|secret|code$|smscode|idcard|idnumber|cardnumber|bankaccount|bizseq/i;
const HARMLESS =
  /^(code|areaCode|phoneCountryCode|inviteCode|assetCode|dictCode|totpEnabled|loginTotpEnabled|payTotpEnabled)$/;

const isSecret = (name: string) => SECRET.test(name) && !HARMLESS.test(name);

const maskText = (text: string): unknown => {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(maskSecrets(JSON.parse(text)));
    } catch {
      return text;
    }
  }
  return text.replace(/([?&])([^=&#]+)=([^&#]*)/g, (whole, mark: string, name: string) =>
    isSecret(name) || name === 'code' ? `${mark}${name}=***` : whole,
  );
};

/** A copy for the log: secrets are masked wherever they stand, also inside addresses and JSON texts. */
export const maskSecrets = (value: unknown): unknown => {
  if (typeof value === 'string') return maskText(value);
  if (Array.isArray(value)) return value.map(maskSecrets);
  if (value === null || typeof value !== 'object') return value;
  if (Object.getPrototypeOf(value) !== Object.prototype) return `[${value.constructor?.name}]`;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [
      name,
      isSecret(name) && inner !== null && typeof inner !== 'object' ? '***' : maskSecrets(inner),
    ]),
  );
};

/** Diagnostic log of the development builds. */
export const log = (title: string, details?: unknown) => {
  if (__DEV__) console.log(title, maskSecrets(details));
};
