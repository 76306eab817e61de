import { filmFileName, simpleHash } from './film-name';

test.each([
  ['', '0'],
  ['abc', '22ci'],
])('the hash of %p is %p', (text, expected) => {
  expect(simpleHash(text)).toBe(expected);
});

test.each([
  ['/films/a.mp4', /\.mp4$/],
  ['/films/a.MOV?token=1.2/3', /\.mp4$/],
  ['/films/a.mov?size=2', /\.mov$/],
  ['opening', /\.mp4$/],
  ['/films/../../x', /^video-[a-z\d]+\.mp4$/],
])('the file of %p has a plain name', (url, expected) => {
  expect(filmFileName(url)).toMatch(expected);
});

test('two queries are two films', () => {
  expect(filmFileName('a.mp4?v=1')).not.toBe(filmFileName('a.mp4?v=2'));
});
