/** A heading, which may be empty, and its paragraphs. */
type Section = readonly [heading: string, ...paragraphs: string[]];

type Version = { title: string; sections: readonly Section[] };

/** What an agreement says; words in braces differ between the editions of the app. */
export type Text = { zh: Version; en: Version };
