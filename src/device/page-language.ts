/** A phone knows the language of the app by itself. */
export const setPageLanguage = (_: string) => {};
