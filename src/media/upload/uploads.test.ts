/*
 * Runs the upload hook against mocked pickers, file system, photo editor and storage services, and
 * checks what is sent, which failure messages appear and which temporary files are removed. Most
 * tests go through `attach`, which sets up one picked file, starts the upload and returns what the
 * success callback received. The sizing, naming and clean-up code in between is the real one.
 * Defaults set before each test describe a successful upload, so a test overrides only the answer
 * it is about.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Toast } from '@/core/overlays/toast';
import { files } from '@/device/files';
import { editPhoto } from '@/device/photo-editing';
import { pickers } from '@/device/pickers';
import type { LocalFile, PickedFile } from '@/device/types/files';
import { uploadFile } from '@/media/files/file-service';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { uploadImageToOss } from './oss/upload';
import type { ImagePickerOptions } from './use-upload-image';
import { useUploadFile, type UploadKind } from './use-upload-file';

jest.mock('@/core/log', () => ({ log: () => {} }));
jest.mock('@/device/files', () => ({ files: { size: jest.fn(), remove: jest.fn() } }));
jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('@/device/photo-editing', () => ({ editPhoto: jest.fn() }));
jest.mock('@/device/pickers', () => ({
  pickers: { photos: jest.fn(), video: jest.fn(), document: jest.fn() },
}));
jest.mock('@/media/files/file-service', () => ({ uploadFile: jest.fn() }));
jest.mock('./oss/upload', () => ({ uploadImageToOss: jest.fn() }));
jest.mock('@/ui/overlays/ActionSheetProvider', () => ({ useActionSheet: jest.fn() }));

const MIB = 1024 * 1024;
const showActionSheet = jest.fn();
let failures: string[];

beforeEach(() => {
  jest.clearAllMocks();
  // The clock starts at 1000, which makes generated names predictable: `app-${Date.now()}.jpg`
  // becomes `app-1000.jpg`.
  jest.useFakeTimers({ now: 1000 });
  failures = [];
  // Collects only failure toasts, so that loading toasts don't disturb the expected lists of
  // messages.
  jest.spyOn(Toast, 'show').mockImplementation(({ kind, message }) => {
    if (kind === 'fail') failures.push(message);
    return 1;
  });
  jest.spyOn(Toast, 'remove').mockImplementation(() => {});
  jest.mocked(useActionSheet).mockReturnValue({ showActionSheet } as never);
  // The file service answers with a pair of error and path. It reports a failure in the first
  // element instead of rejecting.
  jest.mocked(uploadFile).mockResolvedValue([null, '/stored']);
  jest.mocked(uploadImageToOss).mockResolvedValue({ filePath: 'a', url: 'https://store/a' });
});

/** Uploads a picked file, for which the file system reports the size `measured`. */
const attach = async (
  kind: UploadKind,
  picked: Partial<PickedFile> | undefined,
  { measured, ...options }: ImagePickerOptions & { measured?: number } = {},
) => {
  // An `undefined` file stands for a cancelled picker. Photos need the width and height, since
  // editing throws without them.
  const file = picked && { uri: 'file:///picked', width: 2000, height: 1000, ...picked };
  jest.mocked(pickers.photos).mockResolvedValue(file ? [file] : []);
  jest.mocked(pickers.video).mockResolvedValue(file);
  jest.mocked(pickers.document).mockResolvedValue(file);
  jest.mocked(editPhoto).mockResolvedValue({ uri: 'file:///edited.jpg', width: 2, height: 1 });
  // Without `measured`, reading any size fails and `sizeOf` falls back to 0. With it, picked and
  // edited files all report the same size.
  jest.mocked(files.size).mockImplementation(async () => {
    if (measured === undefined) throw new Error('No such file');
    return measured;
  });
  const success = jest.fn();
  const { result } = await renderHook(() => useUploadFile());
  // `uploadFile` returns nothing to wait for, so the timers are run until the pending steps have
  // finished.
  await act(async () => {
    result.current.uploadFile(kind, { ...options, success });
    await jest.runAllTimersAsync();
  });
  // Flattened to the bare paths: one success gives `['/stored']`, no call gives `[]`.
  return success.mock.calls.flat();
};

// In the second case the edited photo cannot be measured, so it is sent with size 0, while the
// limit is checked against the 5 bytes of the original. The upper-case video has neither type nor
// name, so its format is recognised from the URI and its type is filled in.
test.each<[string, UploadKind, PickedFile | object, object, Partial<LocalFile>]>([
  ['a photo of exactly 10 MB', 'image', {}, { measured: 10 * MIB }, { size: 10 * MIB }],
  ['a photo whose size is only known from the original', 'image', { size: 5 }, {}, { size: 0 }],
  ['a photo of unknown size without a limit', 'image', {}, { maxSize: 0 }, { size: 0 }],
  [
    'a photo',
    'image',
    { type: 'image/png' },
    { measured: 9 },
    { name: 'app-1000.jpg', type: 'image/jpeg' },
  ],
  [
    'a video of exactly 50 MB',
    'video',
    { type: 'video/mp4', size: 50 * MIB },
    {},
    { name: 'app-1000.mp4' },
  ],
  [
    'a video with an upper-case extension',
    'video',
    { uri: 'file:///A.MP4', size: 1 },
    {},
    { type: 'video/mp4' },
  ],
  ['a document with a name', 'pdf', { name: '合同.pdf', size: 1 }, {}, { name: '合同.pdf' }],
  ['a document without a name', 'pdf', {}, { measured: 7 }, { name: 'app-1000.pdf', size: 7 }],
])('uploads %s', async (_, kind, picked, options, sent) => {
  expect(await attach(kind, picked, options)).toEqual(['/stored']);
  expect(uploadFile).toHaveBeenCalledWith(expect.objectContaining(sent));
  expect(failures).toEqual([]);
});

// Limits are inclusive, so one byte more is refused. A `maxSize` of 0 lifts the limit for photos,
// but for a video it falls back to 50 MB. The "webm" case fails because the original name takes
// precedence over the URI. An empty document gets the same message as one of unknown size, as both
// have size 0.
test.each<[string, UploadKind, object | undefined, object, string[]]>([
  ['a photo over 10 MB', 'image', {}, { measured: 10 * MIB + 1 }, ['文件大小不能超过 10MB']],
  ['a photo of unknown size', 'image', {}, {}, ['无法获取文件大小，请重试']],
  [
    'a video over 50 MB',
    'video',
    { type: 'video/mp4', size: 50 * MIB + 1 },
    { maxSize: 0 },
    ['视频大小不能超过 50MB'],
  ],
  [
    'a video of another format',
    'video',
    { type: 'video/quicktime', size: 1 },
    {},
    ['只能上传MP4格式的视频'],
  ],
  [
    'a video of another format whose copy is named ".mp4"',
    'video',
    { type: 'video/webm', uri: 'file:///copy.mp4', name: 'a.webm', size: 1 },
    {},
    ['只能上传MP4格式的视频'],
  ],
  [
    'a document over a custom limit',
    'pdf',
    { size: 3 * MIB + 1 },
    { maxSize: 3 },
    ['文件大小不能超过 3MB'],
  ],
  ['an empty document', 'pdf', {}, { measured: 0 }, ['无法获取文件大小，请重试']],
  ['a cancelled photo, without a message', 'image', undefined, {}, []],
  ['a cancelled document, without a message', 'pdf', undefined, {}, []],
])('does not upload %s', async (_, kind, picked, options, messages) => {
  expect(await attach(kind, picked, options)).toEqual([]);
  expect(uploadFile).not.toHaveBeenCalled();
  expect(failures).toEqual(messages);
});

test.each<[UploadKind, string[]]>([
  ['image', ['图片上传失败，请稍后重试']],
  ['video', ['视频上传失败，请稍后重试']],
  ['pdf', ['文件上传失败，请稍后重试']],
])('a response without a path counts as a failure: %s', async (kind, messages) => {
  jest.mocked(uploadFile).mockResolvedValue([{ message: 'no path' }, undefined]);
  // One file suits all three kinds: the type satisfies the video check, and the other kinds don't
  // refuse it.
  const picked = { size: 1, type: 'video/mp4' };
  expect(await attach(kind, picked, { measured: 1 })).toEqual([]);
  expect(failures).toEqual(messages);
});

test('a failed upload can be retried, and its temporary file is kept until then', async () => {
  // Only the first answer is a failure. The retry gets the default `/stored` and succeeds.
  jest.mocked(uploadFile).mockResolvedValueOnce([{ message: 'no path' }, undefined]);
  const failed = jest.fn();
  expect(await attach('pdf', { size: 1 }, { failed })).toEqual([]);
  expect(files.remove).not.toHaveBeenCalled();
  // `retry` doesn't return its promise, so `act` has to let the second upload finish before the
  // counts are compared.
  await act(async () => failed.mock.lastCall?.[0].retry());
  expect(uploadFile).toHaveBeenCalledTimes(2);
  expect(files.remove).toHaveBeenCalledTimes(1);
});

test('an error in the success callback does not make the upload fail', async () => {
  const { result } = await renderHook(() => useUploadFile());
  jest.mocked(pickers.document).mockResolvedValue({ uri: 'file:///picked', size: 1 });
  // Passed directly to the hook, because `attach` would replace it with its own callback.
  const success = () => {
    throw new Error('Broken callback');
  };
  await act(async () => {
    result.current.uploadFile('pdf', { success });
    await jest.runAllTimersAsync();
  });
  expect(uploadFile).toHaveBeenCalled();
  expect(failures).toEqual([]);
});

// Each kind is uploaded once and then refused once for its size, 99 MB against a limit of 10 MB,
// and both outcomes must remove the same files. For a photo, the picker's file goes first, as soon
// as editing is done, and the edited copy follows.
test.each<[UploadKind, string[]]>([
  ['image', ['file:///picked', 'file:///edited.jpg']],
  ['pdf', ['file:///picked']],
])('temporary files are deleted: %s', async (kind, copies) => {
  await attach(kind, {}, { measured: 1 });
  await attach(kind, {}, { measured: 99 * MIB });
  expect(jest.mocked(files.remove).mock.calls.flat()).toEqual([...copies, ...copies]);
});

test('an upload to the object storage returns its URL', async () => {
  const options = { measured: 1, storage: 'oss' } as const;
  expect(await attach('image', {}, options)).toEqual(['https://store/a']);
  expect(uploadFile).not.toHaveBeenCalled();
});

// The picked photo has 2000 × 1000 pixels. Bounds of 500 × 500 give the factors 0.25 and 0.5, and
// the smaller one leads to 500 × 250. A width of 9000 would give 4.5, but the factor is capped at
// 1.
test.each<[string, ImagePickerOptions, object]>([
  [
    'scaled down to the bounds',
    { width: 500, height: 500 },
    { size: { width: 500, height: 250 }, quality: 0.8 },
  ],
  ['not enlarged', { width: 9000 }, { size: { width: 2000, height: 1000 } }],
  ['encoded in high quality', { disableCompress: true }, { quality: 0.9 }],
])('a photo is %s', async (_, options, edit) => {
  await attach('image', {}, { ...options, measured: 1 });
  expect(editPhoto).toHaveBeenCalledWith('file:///picked', expect.objectContaining(edit));
});

// The sheet keeps its own order, whatever order the kinds are passed in. Without an argument it
// offers all kinds, while an empty list offers nothing and opens no sheet.
test.each([
  [
    ['pdf', 'image'],
    ['上传图片', '上传PDF'],
  ],
  [undefined, ['上传图片', '上传视频', '上传PDF']],
  [[], undefined],
] as const)('the kinds %j are offered as %j', async (kinds, names) => {
  const { result } = await renderHook(() => useUploadFile());
  result.current.uploadFile(kinds);
  const actions = showActionSheet.mock.lastCall?.[0].actions;
  expect(actions?.map(({ name }: { name: string }) => name)).toEqual(names);
});
