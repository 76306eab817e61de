import { videoFileName } from './video-file-name';

test.each([
  ['/videos/a.mp4', /\.mp4$/],
  ['/videos/a.MOV?token=1.2/3', /\.mp4$/],
  ['/videos/a.mov?size=2', /\.mov$/],
  ['opening', /\.mp4$/],
  ['/videos/../../x', /^video-[a-z\d]+\.mp4$/],
])('the file name for %p is safe', (url, expected) => {
  expect(videoFileName(url)).toMatch(expected);
});

test('different queries mean different videos', () => {
  expect(videoFileName('a.mp4?v=1')).not.toBe(videoFileName('a.mp4?v=2'));
});
