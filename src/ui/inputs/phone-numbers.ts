const MAX_DIGITS = 11;

/** Removes spaces, dashes and the leading calling code from a typed or pasted phone number. */
export const cleanPhone = (typed: string, areaCode: number) => {
  const number = typed.replace(/[^\d+]/g, '').replace(/^00/, '+');
  const code = String(areaCode);
  if (number.startsWith(`+${code}`)) return number.slice(code.length + 1).slice(0, MAX_DIGITS);
  const digits = number.replace(/\+/g, '');
  const hasCode = digits.length > MAX_DIGITS && digits.startsWith(code);
  return digits.slice(hasCode ? code.length : 0).slice(0, MAX_DIGITS);
};
