import { i18n } from '@/localisation/i18n';

/** Keys become texts of the current language; plain texts and elements stay as they are. */
export const translate = <Value>(value: Value): Value | string =>
  typeof value === 'string' ? i18n.text(value) : value;
