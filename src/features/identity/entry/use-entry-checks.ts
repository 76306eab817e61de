import { useEffect, useEffectEvent, useState } from 'react';
import { isSingapore } from '@/core/environments';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert, type AlertButton } from '@/core/overlays/alert';
import { openSettings } from '@/core/permissions/alert-manager';
import { PermissionType, requestPermissionsWithAlert } from '@/core/permissions/permissions';
import { useUserInfo } from '@/core/stores/session';
import { system } from '@/device/system';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { userCertificateCheckRemainingCount, verifyUserLocation } from '../api';
import { showNoChecksLeft } from '../record/no-checks-left';
import { useLocation, type LocationResult, type LocationScenario } from '../shared/use-location';

type Refusal = {
  /** Reported to analytics. */
  reason?: string;
  message: LabelKey;
  /** Offers no retry. */
  isFinal?: boolean;
};

const UNAVAILABLE: Refusal = {
  reason: 'system_unavailable',
  message: 'user:authCenter.systemUnavailable',
};
const TIMEOUT: Refusal = { reason: 'timeout', message: 'user:authCenter.gpsTimeout' };

const WITHOUT_FIX: Readonly<Record<Exclude<LocationScenario, 'SUCCESS'>, Refusal>> = {
  TIMEOUT,
  SYSTEM_UNAVAILABLE: UNAVAILABLE,
  UNKNOWN_ERROR: { message: 'user:authCenter.systemUnavailable' },
};

/** Refusals by the server's code. */
const REFUSED: ReadonlyMap<string | undefined, Refusal> = new Map([
  ['A', { reason: 'gps_overseas', message: 'user:authCenter.gpsOversea', isFinal: true }],
  ['B', { reason: 'ip_overseas', message: 'user:authCenter.gpsCnAndIpOversea' }],
  ['X', TIMEOUT],
]);

/** Checks location, remaining attempts and permissions, then opens the verification wizard. */
export function useEntryChecks() {
  const { t } = useTranslation();
  const { push, isOnTop } = useStack();
  const { fetchLocation, locCheckResult, locationPopupAction } = useLocation();

  const [retries, setRetries] = useState(0);

  const showAlert = (message: LabelKey, buttons: AlertButton[]) => {
    if (isOnTop()) MyAlert.alert('common:title.tips', message, buttons);
    return false;
  };

  const refuse = ({ reason, message, isFinal }: Refusal, cancel: AlertButton) => {
    const failure_reason = reason;
    const report = (action: string) => () => locationPopupAction({ failure_reason, action });
    if (isFinal) {
      return showAlert(message, [
        { text: 'common:actions.ok', isLinearGradient: true, onPress: report('confirm') },
      ]);
    }
    return showAlert(message, [
      { ...cancel, onPress: report('cancel') },
      {
        text: 'user:authCenter.relocate',
        isLinearGradient: true,
        onPress: report('retry'),
        onPressAfterClose: () => setRetries(count => count + 1),
      },
    ]);
  };

  const askForPermission = () => {
    const failure_reason = 'permission_denied';
    return showAlert('user:authCenter.permissionDenied', [
      {
        text: 'common:actions.cancel',
        onPress: () => locationPopupAction({ failure_reason, action: 'cancel' }),
      },
      {
        text: 'user:authCenter.turnOn',
        isLinearGradient: true,
        onPress: () => {
          locationPopupAction({ failure_reason, action: 'open_settings' });
          openSettings();
        },
      },
    ]);
  };

  /** Lets the server check the position and the IP address. */
  const isPlaceAllowed = async ({ longitude, latitude, timestamp, accuracy }: LocationResult) => {
    const [error, check] = await verifyUserLocation({
      longitude,
      latitude,
      triggerTime: timestamp,
    });
    if (error) return false;
    if (!check) return true;
    const refusal = check.pass ? undefined : (REFUSED.get(check.code) ?? UNAVAILABLE);
    locCheckResult({
      result: refusal ? 'overseas' : 'domestic',
      failure_reason: refusal?.reason ?? '',
      gps_accuracy: accuracy,
      ip_region: check.ipLocation ?? '',
      check_duration_ms: check.checkDuratioin ?? '',
    });
    return !refusal || refuse(refusal, { text: 'common:actions.ok' });
  };

  const isOnTheMainland = async () => {
    const location = await fetchLocation();
    // locating may take a minute; the position is not sent if the user has left
    if (!isOnTop()) return false;
    if (!location) return askForPermission();
    if (location.scenario === 'SUCCESS') return isPlaceAllowed(location);
    return refuse(WITHOUT_FIX[location.scenario], { text: 'common:actions.cancel' });
  };

  /** A failed request does not block the user. */
  const hasChecksLeft = async (userId: string) => {
    const [error, left] = await userCertificateCheckRemainingCount(userId);
    if (error || left) return true;
    if (isOnTop()) showNoChecksLeft({ text: 'common:actions.ok' });
    return false;
  };

  const isReady = async () => {
    const userId = useUserInfo.getState().user?.id ?? '';
    if (!isSingapore) {
      if (!system.isEmulator && !(await isOnTheMainland())) return false;
      if (!(await hasChecksLeft(userId))) return false;
    }
    if (!isOnTop()) return false;
    return requestPermissionsWithAlert([
      {
        type: PermissionType.CAMERA,
        label: t('permission.camera'),
        description: t('permission.cameraDescription'),
      },
      {
        type: PermissionType.PHOTO_LIBRARY,
        label: t('permission.album'),
        description: t('permission.albumAuthDescription'),
      },
    ]);
  };

  const start = useAction(async () => {
    if (await isReady()) push(isSingapore ? 'OverseasUserAuth' : 'UserAuthInfo');
  });
  const retry = useEffectEvent(() => void start.run());
  useEffect(() => {
    if (retries > 0) retry();
  }, [retries]);
  return start;
}
