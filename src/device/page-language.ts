/** Phones get the language from the system. */
export const setPageLanguage = (_: string) => {};
