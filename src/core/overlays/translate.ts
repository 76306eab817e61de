import { i18n } from '@/localisation/i18n';

/** Translates text keys. Plain texts and elements are returned unchanged. */
export const translate = <Value>(value: Value): Value | string =>
  typeof value === 'string' ? i18n.text(value) : value;
