/** Phone number patterns by calling code. `matchCountryCode` tries them in this order. */
export const phoneRegexMap: Readonly<Record<number, RegExp>> = {
  65: /^[89]\d{7}$/,
  86: /^1[3-9]\d{9}$/,
  852: /^\d{8}$/,
};

const EMAIL = /^[a-zA-Z0-9]+([._-][a-zA-Z0-9]+)*@[a-zA-Z0-9]+([.-][a-zA-Z0-9]+)*\.[a-zA-Z]{2,}$/;

/** Chinese identity card number: region, birth date, sequence number and check character. */
export const idCardRegex =
  /^[1-9]\d{5}(18|19|20)\d{2}((0[1-9])|(1[0-2]))(([0-2][1-9])|10|20|30|31)\d{3}[0-9Xx]$/;

const ID_CARD_WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
/** Check characters, indexed by the weighted sum modulo 11. */
const ID_CARD_CHECKS = '10X98765432';

const trimmed = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

/** Checks the number against the pattern of its calling code. Without a code, any text is valid. */
export const validatePhone = (value: unknown, code?: number | string | null) => {
  if (typeof value !== 'string' || !value) return false;
  return !code || (phoneRegexMap[Number(code)]?.test(value.trim()) ?? false);
};

/** Guesses the calling code of a phone number from its format. */
export const matchCountryCode = (phone: string) => {
  const match = Object.entries(phoneRegexMap).find(([, pattern]) => pattern.test(phone));
  return match ? Number(match[0]) : 86;
};

export const validateEmail = (value: unknown) => EMAIL.test(trimmed(value));

/** Checks the format and the check character, but not whether the birth date exists. */
export const validateIdCardNumber = (value: unknown) => {
  const id = trimmed(value);
  if (!idCardRegex.test(id)) return false;
  const sum = ID_CARD_WEIGHTS.reduce(
    (total, weight, place) => total + weight * Number(id[place]),
    0,
  );
  return id.slice(-1).toUpperCase() === ID_CARD_CHECKS[sum % 11];
};

export const validateBankAccountNumber = (value: unknown) => /^\d{16,19}$/.test(String(value));

export const validateSgpNric = (value: unknown) =>
  /^[STFGM]\d{7}[A-Z]$/.test(trimmed(value).toUpperCase());

export const validateSgpPassport = (value: unknown) =>
  /^[EKS]\d{7}[A-Z]$/.test(trimmed(value).toUpperCase());

export const validatePassport = (value: unknown) => /^[a-zA-Z0-9]{5,20}$/.test(trimmed(value));
