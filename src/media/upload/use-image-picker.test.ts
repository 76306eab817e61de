/*
 * Checks how the three image picker hooks collect photos, convert them and report errors. Device
 * access is mocked, while the scaling and size code is real. Each test renders a hook, selects
 * from a source inside `act` and then reads the resulting state.
 */
import { act, renderHook } from '@testing-library/react-native';
import { files } from '@/device/files';
import { permissions } from '@/device/permissions';
import { editPhoto } from '@/device/photo-editing';
import { pickers } from '@/device/pickers';
import {
  useCameraImagePicker,
  useImagePicker,
  usePhotoLibraryImagePicker,
} from './use-image-picker';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('@/device/pickers', () => ({ pickers: { photos: jest.fn(), takePhoto: jest.fn() } }));
jest.mock('@/device/photo-editing', () => ({ editPhoto: jest.fn() }));
jest.mock('@/device/files', () => ({ files: { size: jest.fn(), read: jest.fn() } }));
// Requests are refused too, so a check that answers "denied" cannot be turned into a grant.
jest.mock('@/device/permissions', () => ({
  permissions: { check: jest.fn(), request: async () => ['denied'] },
}));

/** Picked photo or video of 2000 × 1000 pixels. */
const picked = (name: string, type = 'image/png') => ({
  uri: `file:///${name}`,
  name,
  type,
  size: 900,
  width: 2000,
  height: 1000,
});

beforeEach(() => {
  jest.mocked(permissions.check).mockResolvedValue('granted');
  // Differs from the 900 bytes of the picked file, which shows that an edited photo is measured
  // again.
  jest.mocked(files.size).mockResolvedValue(70);
  jest.mocked(files.read).mockResolvedValue('AAEC');
  jest.mocked(editPhoto).mockImplementation(async uri => ({ uri: `${uri}-small`, ...SMALL }));
});

/**
 * The default bounds of 1024 × 1024 scale 2000 × 1000 by 0.512, which gives exactly this size. The
 * hook returns its own calculated size, so both must agree.
 */
const SMALL = { width: 1024, height: 512 };

// Three photos are picked one after another with a limit of two. Appending keeps the first two,
// replacing leaves just the last.
test.each([
  [
    'photos from the camera are added up to the limit',
    useCameraImagePicker,
    'selectFromCamera',
    ['a', 'b'],
  ],
  [
    'photos from the library replace the previous ones',
    usePhotoLibraryImagePicker,
    'selectFromLibrary',
    ['c'],
  ],
  [
    'with both sources, photos are added up to the limit',
    useImagePicker,
    'selectFromLibrary',
    ['a', 'b'],
  ],
] as const)('%s', async (_, usePicker, select, kept) => {
  const { result } = await renderHook(() => usePicker({ maxImages: 2 }));
  for (const name of ['a', 'b', 'c']) {
    jest.mocked(pickers.photos).mockResolvedValue([picked(name)]);
    jest.mocked(pickers.takePhoto).mockResolvedValue(picked(name));
    await act(() => result.current[select]());
  }
  expect(result.current.selectedImages.map(({ uri }) => uri)).toEqual(
    kept.map(name => `file:///${name}-small`),
  );
});

// The photo keeps its name although its type becomes JPEG. The video keeps its 900 bytes, because
// a known size is not measured again.
test('photos are scaled down, videos stay unchanged, and both can include their content', async () => {
  const { result } = await renderHook(() =>
    useImagePicker({ maxImages: 2, mediaType: 'mixed', includeBase64: true }),
  );
  const video = picked('b.mp4', 'video/mp4');
  jest.mocked(pickers.photos).mockResolvedValue([picked('a'), video]);
  await act(() => result.current.selectFromLibrary());
  expect(pickers.photos).toHaveBeenCalledWith(2, 'mixed');
  expect(result.current.selectedImages).toEqual([
    { uri: 'file:///a-small', name: 'a', type: 'image/jpeg', size: 70, ...SMALL, base64: 'AAEC' },
    { ...video, base64: 'AAEC' },
  ]);
});

test('a denied permission, a failed picker and a wrong source have their own error messages', async () => {
  const { result } = await renderHook(() => useCameraImagePicker());
  await act(() => result.current.selectFromLibrary());
  expect(result.current.error).toBe('请使用相册选择器来选择相册图片');
  jest.mocked(pickers.takePhoto).mockRejectedValue(new Error('No camera'));
  await act(() => result.current.selectFromCamera());
  expect(result.current.error).toBe('打开相机失败');
  // The camera mock still rejects at this point, but the refused permission ends the selection
  // before the camera is opened.
  jest.mocked(permissions.check).mockResolvedValue('denied');
  await act(() => result.current.selectFromCamera());
  expect(result.current).toMatchObject({ error: '相机权限被拒绝', isLoading: false });
});
