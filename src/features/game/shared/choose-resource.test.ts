import { chooseResource } from './choose-resource';

const build = (compressFormat: 'brotli' | 'gzip' | 'none') => ({
  compressFormat,
  jumpUrl: `https://game.example/${compressFormat}/`,
});
const ALL = [build('gzip'), build('brotli'), build('none')];

test.each([
  ['brotli is preferred', { gzip: true, brotli: true }, ALL, 'brotli'],
  ['gzip', { gzip: true, brotli: false }, ALL, 'gzip'],
  ['no compression support', { gzip: false, brotli: false }, ALL, 'none'],
  ['unknown support', null, ALL, 'none'],
  // the fallback is the first build, not the next best format
  [
    'the preferred build is missing',
    { gzip: true, brotli: true },
    [build('none'), build('gzip')],
    'none',
  ],
  ['an invalid entry', null, [null as never, build('gzip')], 'gzip'],
  ['no builds', null, [], undefined],
  ['a response without a list', null, null, undefined],
])('%s', (_, support, resources, format) => {
  expect(chooseResource(resources, support)?.compressFormat).toBe(format);
});
