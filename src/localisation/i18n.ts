export type AppLanguage = 'zh' | 'en';

export const i18n = {
  language: 'zh' as AppLanguage,
  /** A text that may be a key or plain wording; plain wording comes back unchanged. */
  text: (value: string) => value,
};
