/**
 * Browsers choose the font for Chinese characters and the screen reader's voice by this attribute.
 */
export const setPageLanguage = (language: string) => {
  document.documentElement.lang = language;
};
