import { MyAlert } from '@/core/overlays/alert';
import { ask } from '@/core/overlays/ask';
import { permissions } from '@/device/permissions';
import type { PermissionName, PermissionStatus, Rationale } from '@/device/types/permissions';
import { openSettings, PermissionAlertManager } from './alert-manager';
import {
  getPlatformPermission,
  isAndroid,
  isAndroid13Plus,
  isAndroid9OrOlder,
  PermissionType,
} from './platform';

export { PermissionType } from './platform';

/** Purpose of each permission, for the alert about a blocked one. */
const REASONS: Readonly<Record<PermissionType, string>> = {
  [PermissionType.CAMERA]: '相机权限用于拍摄照片 and 录制视频',
  [PermissionType.MICROPHONE]: '麦克风权限用于在游戏中使用语音功能',
  [PermissionType.PHOTO_LIBRARY]: '相册权限用于选择和保存图片',
  [PermissionType.LOCATION_WHEN_IN_USE]: '位置权限用于获取当前位置信息',
};

export const PermissionUtils = {
  isGranted: (status: PermissionStatus) => status === 'granted' || status === 'limited',
  isDenied: (status: PermissionStatus) => status === 'denied',
  isBlocked: (status: PermissionStatus) => status === 'blocked',
  isLimited: (status: PermissionStatus) => status === 'limited',
  isUnavailable: (status: PermissionStatus) => status === 'unavailable',
};

const { isGranted, isDenied, isBlocked } = PermissionUtils;

const LOCATION: readonly PermissionName[] = ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'];

/** Combines both location permissions. Without access to the precise location, the result is "limited". */
const ofLocation = ([fine = 'unavailable', coarse]: PermissionStatus[]): PermissionStatus =>
  fine !== 'granted' && coarse === 'granted' ? 'limited' : fine;

/** Android has two permissions for the location, which must be requested together. */
const hasTwoPermissions = (type: PermissionType) =>
  isAndroid() && type === PermissionType.LOCATION_WHEN_IN_USE;

/** Also accepts the old storage permission, which a phone may keep after an update to Android 13. */
const orLegacyPhotos = async (
  type: PermissionType,
  status: PermissionStatus,
  read: () => Promise<PermissionStatus | undefined>,
) => {
  const refused = type === PermissionType.PHOTO_LIBRARY && (isDenied(status) || isBlocked(status));
  return refused && isAndroid13Plus() && (await read()) === 'granted' ? 'granted' : status;
};

const requestLegacyPhotos = async (rationale?: Rationale) =>
  (await permissions.request(['READ_EXTERNAL_STORAGE'], rationale))[0];

export const checkPermission = async (type: PermissionType): Promise<PermissionStatus> => {
  try {
    if (hasTwoPermissions(type))
      return ofLocation(await Promise.all(LOCATION.map(permissions.check)));
    const status = await permissions.check(getPlatformPermission(type));
    return await orLegacyPhotos(type, status, () => permissions.check('READ_EXTERNAL_STORAGE'));
  } catch {
    return 'unavailable';
  }
};

/** Requests a permission. The system may decide without showing its dialog. */
export const requestPermission = async (
  type: PermissionType,
  rationale?: Rationale,
): Promise<PermissionStatus> => {
  try {
    if (hasTwoPermissions(type)) return ofLocation(await permissions.request(LOCATION));
    const [status = 'unavailable'] = await permissions.request(
      [getPlatformPermission(type)],
      rationale,
    );
    return await orLegacyPhotos(type, status, () => requestLegacyPhotos(rationale));
  } catch {
    return 'unavailable';
  }
};

type Statuses = Partial<Record<PermissionType, PermissionStatus>>;

export const checkMultiplePermissions = async (types: readonly PermissionType[]) => {
  const statuses: Statuses = {};
  for (const type of types) statuses[type] = await checkPermission(type);
  return statuses;
};

/** Requests several permissions together. */
export const requestMultiplePermissions = async (types: readonly PermissionType[]) => {
  const statuses: Statuses = {};
  try {
    const answers = await permissions.request(types.map(getPlatformPermission));
    for (const [place, type] of types.entries()) {
      const status = answers[place] ?? 'unavailable';
      statuses[type] = await orLegacyPhotos(type, status, () => requestLegacyPhotos());
    }
  } catch {
    for (const type of types) statuses[type] = 'unavailable';
  }
  return statuses;
};

const showBlockedAlert = (type: PermissionType) =>
  void PermissionAlertManager.getInstance().showPermissionBlockedAlert(
    '权限被拒绝',
    `${REASONS[type]}，请在设置中手动开启权限。`,
  );

/** Requests a permission if needed. Resolves to true if it is granted. */
export const checkAndRequestPermission = async (type: PermissionType, alertIfBlocked = false) => {
  let status = await checkPermission(type);
  if (isDenied(status)) status = await requestPermission(type);
  if (isBlocked(status) && alertIfBlocked) showBlockedAlert(type);
  return isGranted(status);
};

type ExplainedPermission = { type: PermissionType; label: string; description?: string };

/** Explains the permissions before the system's dialog. Resolves to false if the user cancels. */
const explain = (items: readonly ExplainedPermission[]) => {
  const lines = items.map(({ label, description }) => `${label}：${description}`);
  return ask('权限申请说明', lines.join('\n'), { cancel: '取消', confirm: '继续' });
};

const suggestSettings = (labels: string) =>
  MyAlert.alert(`${labels}权限未开启`, `请前往「设置 > 沃岚」打开${labels}权限`, [
    { text: '我知道了' },
    {
      text: '前往设置',
      isLinearGradient: true,
      onPress: () => openSettings(),
    },
  ]);

/** Requests several permissions, on Android after explaining them. Resolves to true if all are granted. */
export const requestPermissionsWithAlert = async (items: readonly ExplainedPermission[]) => {
  if (isAndroid()) {
    const described = items.filter(({ description }) => description);
    const known = await checkMultiplePermissions(described.map(({ type }) => type));
    const missing = described.filter(({ type }) => known[type] === 'denied');
    if (missing.length > 0 && !(await explain(missing))) return false;
  }
  const statuses = await requestMultiplePermissions(items.map(({ type }) => type));
  const blocked = items.filter(({ type }) => statuses[type] === 'blocked');
  if (blocked.length > 0) suggestSettings(blocked.map(({ label }) => label).join('和'));
  return items.every(({ type }) => isGranted(statuses[type] ?? 'unavailable'));
};

/** Requests permission to save images. Android has not required one since version 10. */
export const requestPhotoLibraryWritePermission = async () => {
  if (isAndroid() && !isAndroid9OrOlder()) return true;
  const name = isAndroid() ? 'WRITE_EXTERNAL_STORAGE' : 'PHOTO_LIBRARY_ADD_ONLY';
  try {
    const known = await permissions.check(name);
    const [status = known] = isDenied(known) ? await permissions.request([name]) : [];
    return isGranted(status);
  } catch {
    return false;
  }
};
