import { documentFileName, pictureFileName } from './cache-names';

test.each([
  ['abc', 'minio-image-22ci.img'],
  ['', 'minio-image-0.img'],
  ['https://a.example/x.PNG?size=.gif', 'minio-image-*.png'],
  ['https://a.example/x.jpeg#.png', 'minio-image-*.jpeg'],
  ['https://a.example/x.svg', 'minio-image-*.img'],
  ['https://a.example/x.png/', 'minio-image-*.img'],
])('file name of the image "%s"', (url, expected) => {
  const [start = '', end = ''] = expected.split('*');
  const name = pictureFileName(url);
  expect([name.startsWith(start), name.endsWith(end)]).toEqual([true, true]);
});

test('names of documents differ from those of images and contain no path', () => {
  expect(documentFileName('abc', '.PDF')).toBe('minio-22ci.pdf');
  expect(documentFileName('../../a/b', 'pdf')).toMatch(/^minio-[a-z\d]+\.pdf$/);
});
