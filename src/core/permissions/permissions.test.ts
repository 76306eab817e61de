/*
 * Runs the permission functions against a simulated device. `mockKnown` holds what a check finds,
 * `mockAnswers` what a request returns, and `mockAsked` records each request. Alerts pass through
 * the real `MyAlert` to a registered `show`, which notes the text and immediately presses the
 * button named in `pressed`. All of this is shared by the tests and reset before each one, so a
 * test only sets what differs from an Android 16 device with nothing granted.
 */
import { MyAlert, type AlertContent } from '@/core/overlays/alert';
import type { PermissionStatus } from '@/device/types/permissions';
import {
  checkAndRequestPermission,
  checkPermission,
  PermissionType,
  requestPermission,
  requestPermissionsWithAlert,
  requestPhotoLibraryWritePermission,
} from './permissions';

type Statuses = Record<string, PermissionStatus>;

/**
 * The `mock` prefix matters: Jest moves `jest.mock` calls above the imports and only lets their
 * factories refer to outside variables with such names.
 */
const mockSystem = { os: 'android', systemVersion: '16' };
let mockKnown: Statuses = {};
let mockAnswers: Statuses = {};
const mockAsked: string[] = [];
const mockSettings = jest.fn(async () => {});

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('@/device/system', () => ({
  // A getter, because the factory can run during the imports, before `mockSystem` has its value.
  get system() {
    return mockSystem;
  },
}));
jest.mock('@/device/permissions', () => ({
  permissions: {
    check: async (name: string) => {
      // An unavailable permission makes the check reject instead of returning a status, so the
      // camera row below also covers that failure.
      if (mockKnown[name] === 'unavailable') throw new Error('No such thing');
      return mockKnown[name] ?? 'denied';
    },
    request: async (names: string[]) => {
      mockAsked.push(names.join('+'));
      // Falls back to the known status, so a permission that is already granted stays granted when
      // requested. A name found in neither table is denied.
      return names.map(name => mockAnswers[name] ?? mockKnown[name] ?? 'denied');
    },
    // Wrapped so that `mockSettings` is read when called, not when the factory runs.
    openSettings: () => mockSettings(),
  },
}));

const dialogs: string[] = [];
/** Button that the user presses in every dialog; `undefined` for the back button. */
let pressed: string | undefined;

const show = ({ title, message, buttons, onDismiss }: AlertContent) => {
  dialogs.push(`${title}|${message}`);
  // Labels are compared after `MyAlert` has translated them.
  const button = buttons?.find(({ text }) => text === pressed);
  button?.onPress?.(
    () => true,
    () => true,
  );
  // Runs at once, without a closing animation. If no button matches, the dialog counts as
  // dismissed, as with the back button.
  (button ? button.onPressAfterClose : onDismiss)?.();
};

beforeEach(() => {
  Object.assign(mockSystem, { os: 'android', systemVersion: '16' });
  mockKnown = {};
  mockAnswers = {};
  // Emptied in place, since the mocks and `show` keep using these same arrays.
  [mockAsked, dialogs].forEach(list => (list.length = 0));
  mockSettings.mockClear();
  pressed = undefined;
  // Without registered functions, `MyAlert` would only log a warning and the code under test would
  // never get an answer.
  MyAlert.register({ show, hide: () => {} });
});

const { CAMERA, LOCATION_WHEN_IN_USE: LOCATION, PHOTO_LIBRARY: PHOTOS } = PermissionType;

test.each<[string, PermissionType, known: Statuses, release: string, PermissionStatus]>([
  ['precise location', LOCATION, { ACCESS_FINE_LOCATION: 'granted' }, '16', 'granted'],
  ['approximate location', LOCATION, { ACCESS_COARSE_LOCATION: 'granted' }, '16', 'limited'],
  ['no location', LOCATION, {}, '16', 'denied'],
  [
    'photos through the old storage permission',
    PHOTOS,
    { READ_EXTERNAL_STORAGE: 'granted' },
    '13',
    'granted',
  ],
  ['photos before Android 13', PHOTOS, { READ_EXTERNAL_STORAGE: 'granted' }, '12', 'granted'],
  [
    'the image permission is ignored before Android 13',
    PHOTOS,
    { READ_MEDIA_IMAGES: 'granted' },
    '12',
    'denied',
  ],
  ['a device without a camera', CAMERA, { CAMERA: 'unavailable' }, '16', 'unavailable'],
])('on Android: %s', async (_, type, known, release, expected) => {
  mockSystem.systemVersion = release;
  mockKnown = known;
  expect(await checkPermission(type)).toBe(expected);
  if (expected === 'unavailable') return;
  // Requests now return the same statuses as checks, so both functions must combine them into the
  // same result.
  mockAnswers = known;
  expect(await requestPermission(type)).toBe(expected);
});

const BLOCKED = '权限被拒绝|相机权限用于拍摄照片 and 录制视频，请在设置中手动开启权限。';

test.each<[string, known: Statuses, answers: Statuses, granted: boolean, dialogs: string[]]>([
  ['already granted', { CAMERA: 'granted' }, {}, true, []],
  ['granted on request', {}, { CAMERA: 'granted' }, true, []],
  ['denied on request', {}, { CAMERA: 'denied' }, false, []],
  ['blocked on request', {}, { CAMERA: 'blocked' }, false, [BLOCKED]],
  ['already blocked', { CAMERA: 'blocked' }, {}, false, [BLOCKED]],
])('a single permission: %s', async (_, known, answers, granted, shown) => {
  [mockKnown, mockAnswers] = [known, answers];
  pressed = '去设置';
  expect(await checkAndRequestPermission(CAMERA, true)).toBe(granted);
  expect(dialogs).toEqual(shown);
  // Each alert leads to the settings exactly once, as its settings button is pressed. The result
  // is still false, because opening them grants nothing yet.
  expect(mockSettings).toHaveBeenCalledTimes(shown.length);

  dialogs.length = 0;
  // Without the second argument, even a blocked permission shows no alert.
  await checkAndRequestPermission(CAMERA);
  expect(dialogs).toEqual([]);
});

const items = [
  { type: CAMERA, label: '相机', description: '拍照' },
  { type: PHOTOS, label: '相册', description: '选图' },
];
const EXPLAINED = '权限申请说明|相机：拍照\n相册：选图';
/**
 * Both permissions go into a single request; the mock joins the names of one call with a plus
 * sign.
 */
const BOTH = ['CAMERA+READ_MEDIA_IMAGES'];

// The last two columns are the expected requests and the alerts after the explanation. Limited
// photo access counts as granted. In the blocked row, the old storage permission is requested
// separately after the image permission, and a single alert names both labels.
test.each<[string, press: string | undefined, Statuses, granted: boolean, string[], string[]]>([
  ['granted', '继续', { CAMERA: 'granted', READ_MEDIA_IMAGES: 'limited' }, true, BOTH, []],
  ['explanation cancelled', '取消', {}, false, [], []],
  ['explanation closed by the back button', undefined, {}, false, [], []],
  [
    'blocked',
    '继续',
    { CAMERA: 'blocked', READ_MEDIA_IMAGES: 'blocked' },
    false,
    [...BOTH, 'READ_EXTERNAL_STORAGE'],
    ['相机和相册权限未开启|请前往「设置 > 沃岚」打开相机和相册权限'],
  ],
])('several permissions: %s', async (_, press, answers, granted, asked, later) => {
  pressed = press;
  mockAnswers = answers;
  expect(await requestPermissionsWithAlert(items)).toBe(granted);
  expect(mockAsked).toEqual(asked);
  expect(dialogs).toEqual([EXPLAINED, ...later]);
});

test('no explanation is shown for granted permissions and on iOS', async () => {
  mockKnown = { CAMERA: 'granted', READ_MEDIA_IMAGES: 'granted' };
  expect(await requestPermissionsWithAlert(items)).toBe(true);
  mockSystem.os = 'ios';
  expect(await requestPermissionsWithAlert(items)).toBe(false);
  // On Android the request is still made although both are granted, only without an explanation.
  // On iOS the photo library has no status in the mock, so it is denied and the result is false.
  expect([mockAsked, dialogs]).toEqual([[...BOTH, 'CAMERA+PHOTO_LIBRARY'], []]);
});

// No answers are set, so whatever is requested is denied. Android 16 can only succeed because
// nothing is requested.
test.each([
  ['android', '16', true, []],
  ['android', '9', false, ['WRITE_EXTERNAL_STORAGE']],
  ['ios', '19.1', false, ['PHOTO_LIBRARY_ADD_ONLY']],
])('permission to save images on %s %s', async (os, systemVersion, granted, asked) => {
  Object.assign(mockSystem, { os, systemVersion });
  expect(await requestPhotoLibraryWritePermission()).toBe(granted);
  expect(mockAsked).toEqual(asked);
});

test('an alert with instructions is shown if the settings cannot be opened', async () => {
  mockKnown = { CAMERA: 'blocked' };
  pressed = '去设置';
  mockSettings.mockRejectedValueOnce(new Error('No settings'));
  await checkAndRequestPermission(CAMERA, true);
  // Gives the `catch` handler of the failed `openSettings` call a turn to show its alert.
  await Promise.resolve();
  // The first dialog is the alert for the blocked permission; the instructions follow it.
  expect(dialogs[1]).toBe('提示|请手动前往系统设置 > 应用权限中开启相关权限');
});
