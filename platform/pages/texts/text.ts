/** Heading, which may be empty, followed by the paragraphs. */
type Section = readonly [heading: string, ...paragraphs: string[]];

type Version = { title: string; sections: readonly Section[] };

/** Agreement in both languages. Placeholders in braces depend on the edition of the app. */
export type Text = { zh: Version; en: Version };
