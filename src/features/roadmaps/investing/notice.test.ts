import { PARTICIPATION_NOTICE_BLOCKS, PARTICIPATION_NOTICE_BLOCKS_EN } from './notice';

test('the notice has the same sections and paragraphs in both languages', () => {
  const [zh, en] = [PARTICIPATION_NOTICE_BLOCKS, PARTICIPATION_NOTICE_BLOCKS_EN].map(blocks =>
    blocks.map(({ type, text }) => [type, type === 'body' && /^[\d.]*/.exec(text)?.[0]]),
  );
  expect(en).toEqual(zh);
});
