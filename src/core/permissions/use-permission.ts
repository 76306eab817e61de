import { useEffect, useEffectEvent, useState } from 'react';
import type { PermissionStatus } from '@/device/types/permissions';
import {
  checkAndRequestPermission,
  checkMultiplePermissions,
  checkPermission,
  PermissionType,
  PermissionUtils,
  requestPermission,
} from './permissions';

const { isGranted, isDenied, isBlocked } = PermissionUtils;

/** Tracks whether any of several parallel operations is running. */
const useBusy = () => {
  const [running, setRunning] = useState(0);
  const during = async <Outcome>(work: () => Promise<Outcome>) => {
    setRunning(count => count + 1);
    try {
      return await work();
    } finally {
      setRunning(count => count - 1);
    }
  };
  return [running > 0, during] as const;
};

/** Status of a permission, with functions to check and request it. */
export function usePermission(type: PermissionType) {
  const [status, setStatus] = useState<PermissionStatus>('unavailable');
  const [isLoading, during] = useBusy();

  const check = () => during(async () => setStatus(await checkPermission(type)));
  const checkFirst = useEffectEvent(check);
  useEffect(() => {
    void checkFirst();
  }, [type]);

  return {
    status,
    isGranted: isGranted(status),
    isDenied: isDenied(status),
    isBlocked: isBlocked(status),
    isLoading,
    /** Updates the status, which the user may have changed in the system's settings. */
    checkPermission: check,
    requestPermission: () =>
      during(async () => {
        const answer = await requestPermission(type);
        setStatus(answer);
        return isGranted(answer);
      }),
    /** Requests the permission if needed. If it is blocked, an alert offers to open the system's settings. */
    checkAndRequest: (alertIfBlocked = true) =>
      during(async () => {
        const granted = await checkAndRequestPermission(type, alertIfBlocked);
        setStatus(await checkPermission(type));
        return granted;
      }),
  };
}

export const useCameraPermission = () => usePermission(PermissionType.CAMERA);
export const usePhotoLibraryPermission = () => usePermission(PermissionType.PHOTO_LIBRARY);
export const useLocationPermission = () => usePermission(PermissionType.LOCATION_WHEN_IN_USE);

type Statuses = Partial<Record<PermissionType, PermissionStatus>>;

/** Like `usePermission`, for several permissions. */
export function useMultiplePermissions(types: readonly PermissionType[]) {
  const [permissions, setPermissions] = useState<Statuses>({});
  const [isLoading, during] = useBusy();

  const check = () => during(async () => setPermissions(await checkMultiplePermissions(types)));
  const checkFirst = useEffectEvent(check);
  const names = types.join();
  useEffect(() => {
    if (names) void checkFirst();
  }, [names]);

  return {
    permissions,
    isLoading,
    allGranted: Object.values(permissions).every(isGranted),
    checkPermissions: check,
    /** Requests the permissions one after the other. */
    requestPermissions: () =>
      during(async () => {
        const answers: Partial<Record<PermissionType, boolean>> = {};
        for (const type of types) answers[type] = await checkAndRequestPermission(type);
        await check();
        return answers;
      }),
  };
}
