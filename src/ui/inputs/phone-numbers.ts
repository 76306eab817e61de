const LONGEST = 11;

/** A phone number as it is typed or pasted, without blanks, dashes and the calling code that stands before it. */
export const cleanPhone = (typed: string, areaCode: number) => {
  const number = typed.replace(/[^\d+]/g, '').replace(/^00/, '+');
  const own = String(areaCode);
  if (number.startsWith(`+${own}`)) return number.slice(own.length + 1).slice(0, LONGEST);
  const digits = number.replace(/\+/g, '');
  const carriesCode = digits.length > LONGEST && digits.startsWith(own);
  return digits.slice(carriesCode ? own.length : 0).slice(0, LONGEST);
};
