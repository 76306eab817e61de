import { chooseResource } from './choose-resource';

const build = (compressFormat: 'brotli' | 'gzip' | 'none') => ({
  compressFormat,
  jumpUrl: `https://game.example/${compressFormat}/`,
});
const ALL = [build('gzip'), build('brotli'), build('none')];

test.each([
  ['brotli before gzip', { gzip: true, brotli: true }, ALL, 'brotli'],
  ['gzip', { gzip: true, brotli: false }, ALL, 'gzip'],
  ['no packing', { gzip: false, brotli: false }, ALL, 'none'],
  ['a device that is not known yet', null, ALL, 'none'],
  // not the next best: the first
  [
    'a build that the game lacks',
    { gzip: true, brotli: true },
    [build('none'), build('gzip')],
    'none',
  ],
  ['an odd row', null, [null as never, build('gzip')], 'gzip'],
  ['a game without builds', null, [], undefined],
  ['an answer without a list', null, null, undefined],
])('%s', (_, support, resources, format) => {
  expect(chooseResource(resources, support)?.compressFormat).toBe(format);
});
