import { NOTICE_EN } from './notice-en';
import { NOTICE_ZH } from './notice-zh';

type NoticeBlock = { type: 'docTitle' | 'section' | 'body'; text: string };

type Document = {
  title: string;
  introduction: string;
  sections: readonly (readonly [heading: string, ...paragraphs: string[]])[];
};

const ORDINALS = [...'一二三四五六七八'];

const blocksOf = (
  documents: readonly Document[],
  numbered: (heading: string, place: number) => string,
) =>
  documents.flatMap(({ title, introduction, sections }): NoticeBlock[] => [
    { type: 'docTitle', text: title },
    { type: 'body', text: introduction },
    ...sections.flatMap(([heading, ...paragraphs], section): NoticeBlock[] => [
      { type: 'section', text: numbered(heading, section) },
      ...paragraphs.map((text, place): NoticeBlock => ({
        type: 'body',
        text: `${section + 1}.${place + 1} ${text}`,
      })),
    ]),
  ]);

/** Notice that users read before their first investment. */
export const PARTICIPATION_NOTICE_BLOCKS = blocksOf(
  NOTICE_ZH,
  (heading, place) => `${ORDINALS[place]}、${heading}`,
);

export const PARTICIPATION_NOTICE_BLOCKS_EN = blocksOf(
  NOTICE_EN,
  (heading, place) => `${place + 1}. ${heading}`,
);
