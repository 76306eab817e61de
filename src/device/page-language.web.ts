/** By it a browser chooses the font of Chinese characters and the voice of a screen reader. */
export const setPageLanguage = (language: string) => {
  document.documentElement.lang = language;
};
