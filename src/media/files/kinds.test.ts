import { isPDF, isServicePicture, isVideo } from './kinds';

const ADDRESS = 'https://a.example/web-images';

test.each([
  [`${ADDRESS}/contract.PDF?v=1.mp4`, 'pdf'],
  [`${ADDRESS}/opening.Mp4#t=2`, 'video'],
  [`${ADDRESS}/a.png?from=b.pdf`, 'stored image'],
  ['https://a.example/a.png', 'image'],
  ['file:///web-images/a.png', 'image'],
])('%s: %s', (path, kind) => {
  const image = isServicePicture(path) ? 'stored image' : 'image';
  expect(isPDF(path) ? 'pdf' : isVideo(path) ? 'video' : image).toBe(kind);
});

test('values other than strings are neither documents nor videos', () => {
  expect([null, undefined, 7].some(value => isPDF(value) || isVideo(value))).toBe(false);
});
