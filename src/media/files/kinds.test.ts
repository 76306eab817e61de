import { isPDF, isServicePicture, isVideo } from './kinds';

const ADDRESS = 'https://a.example/web-images';

test.each([
  [`${ADDRESS}/contract.PDF?v=1.mp4`, 'pdf'],
  [`${ADDRESS}/opening.Mp4#t=2`, 'video'],
  [`${ADDRESS}/a.png?from=b.pdf`, 'stored picture'],
  ['https://a.example/a.png', 'picture'],
  ['file:///web-images/a.png', 'picture'],
])('%s is a %s', (path, kind) => {
  const picture = isServicePicture(path) ? 'stored picture' : 'picture';
  expect(isPDF(path) ? 'pdf' : isVideo(path) ? 'video' : picture).toBe(kind);
});

test('what is no text is neither document nor video', () => {
  expect([null, undefined, 7].some(value => isPDF(value) || isVideo(value))).toBe(false);
});
