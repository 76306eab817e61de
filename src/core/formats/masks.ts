import { validateEmail } from '@/core/validators';

const masked = (text: string, first: number, last: number) =>
  text.slice(0, first) + '*'.repeat(text.length - first - last) + text.slice(text.length - last);

/** Masks a phone number or e-mail address: "138****5678", "joh***oe@example.com". */
export const maskAccount = (account: unknown) => {
  const text = String(account ?? '');
  if (!text) return '—';
  if (validateEmail(text)) {
    const at = text.indexOf('@');
    const name = text.slice(0, at);
    return (name.length > 5 ? masked(name, 3, 2) : masked(name, 1, 0)) + text.slice(at);
  }
  return text.length > 6 ? masked(text, 3, 4) : text;
};

/** Masks a name except for its first and last character. Of a name with two characters, only the first stays. */
export const maskRealName = (name?: string | null) => {
  if (!name) return '';
  if (name.length === 1) return '*';
  return name.length === 2 ? masked(name, 1, 0) : masked(name, 1, 1);
};
