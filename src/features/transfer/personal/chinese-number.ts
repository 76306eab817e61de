const DIGITS = [...'零壹贰叁肆伍陆柒捌玖'];
const UNITS = ['', '拾', '佰', '仟'];
const GROUPS = ['', '万', '亿', '兆'];

/** Reads up to four digits. Consecutive zeros between other digits are read as one. */
const readGroup = (group: string) => {
  let text = '';
  let gap = false;
  [...group].forEach((digit, place) => {
    if (digit === '0') {
      gap = true;
      return;
    }
    text += `${gap ? '零' : ''}${DIGITS[Number(digit)]}${UNITS[group.length - 1 - place]}`;
    gap = false;
  });
  return text;
};

const readInteger = (digits: string) => {
  const groups: string[] = [];
  for (let end = digits.length; end > 0; end -= 4) {
    groups.unshift(digits.slice(Math.max(0, end - 4), end));
  }
  let text = '';
  let skipped = false;
  groups.forEach((group, place) => {
    const read = readGroup(group);
    if (!read) {
      skipped = true;
      return;
    }
    const zero = skipped && text && !read.startsWith('零') ? '零' : '';
    text += zero + read + (GROUPS[groups.length - 1 - place] ?? '');
    skipped = false;
  });
  return text;
};

/** Converts a number to the Chinese numerals used in contracts. Returns other texts unchanged. */
export const numberToChinese = (value: string | number) => {
  const text = String(value);
  if (!/^\d+(\.\d+)?$/.test(text)) return text;
  const [whole = '', part = ''] = text.split('.');
  const read = readInteger(whole.replace(/^0+/, '')) || '零';
  const decimals = [...part].map(digit => DIGITS[Number(digit)]).join('');
  return decimals ? `${read}点${decimals}` : read;
};
