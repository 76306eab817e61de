/** Text in both languages of the app. */
export type Translated = readonly [zh: string, en: string];
