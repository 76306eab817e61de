import { useToast } from '@/core/overlays/use-toast';
import { checkAndRequestPermission, PermissionType } from '@/core/permissions/permissions';
import { PostHog } from '@/core/services/analytics';
import { useUserInfo } from '@/core/stores/session';
import { locate } from '@/device/position';
import { system } from '@/device/system';
import type { AnalyticsProperties } from '@/device/types/analytics';
import type { PositionFix, PositionProblem } from '@/device/types/position';

/** Outcome of locating the phone. */
export type LocationScenario = 'SUCCESS' | 'TIMEOUT' | 'SYSTEM_UNAVAILABLE' | 'UNKNOWN_ERROR';

export type LocationResult = Omit<PositionFix, 'latitude' | 'longitude'> & {
  /** 0 without a fix. */
  latitude: number;
  longitude: number;
  scenario: LocationScenario;
  canRetry: boolean;
};

const TIMEOUT_MS = 30_000;

export const LOCATING = '正在获取位置...';

/** Location options, as reported to analytics. */
const POSITION_OPTIONS = JSON.stringify({
  timeout: TIMEOUT_MS,
  enableHighAccuracy: false,
  maximumAge: 0,
  forceLocationManager: system.os === 'android',
  forceRequestLocation: true,
  showLocationDialog: true,
});

/** `code` is the error code of the standard geolocation interface. */
const PROBLEMS: Readonly<
  Record<
    PositionProblem,
    { scenario: LocationScenario; result: string; failure_reason: string; code: number }
  >
> = {
  timeout: { scenario: 'TIMEOUT', result: 'timeout', failure_reason: 'timeout', code: 3 },
  unavailable: {
    scenario: 'SYSTEM_UNAVAILABLE',
    result: 'failed',
    failure_reason: 'system_unavailable',
    code: 2,
  },
  unknown: {
    scenario: 'UNKNOWN_ERROR',
    result: 'failed',
    failure_reason: 'system_unavailable',
    code: 1,
  },
};

const capture = (event: string, properties: AnalyticsProperties) => {
  const user_id = useUserInfo.getState().user?.id ?? '';
  PostHog.capture(event, { user_id, ...properties });
};

const locCheckResult = (properties: AnalyticsProperties) => capture('loc_check_result', properties);

/** Reports which button of a location alert the user pressed. */
const locationPopupAction = (properties: AnalyticsProperties) =>
  capture('loc_popup_action', { action_time: Date.now(), ...properties });

const locateOnce = () => locate({ timeout: TIMEOUT_MS, maximumAge: 0, highAccuracy: false });

const locateWithRetry = async () => {
  const first = await locateOnce();
  return first.problem === 'timeout' ? locateOnce() : first;
};

const withoutFix = (problem: PositionProblem): LocationResult => {
  const { scenario, result, failure_reason, code } = PROBLEMS[problem];
  locCheckResult({
    result,
    failure_reason,
    failure_detail: JSON.stringify({ code, message: problem }),
    position_options: POSITION_OPTIONS,
  });
  return {
    latitude: 0,
    longitude: 0,
    accuracy: null,
    altitude: null,
    heading: null,
    speed: null,
    timestamp: Date.now(),
    scenario,
    canRetry: true,
  };
};

/** Locates the phone, for features that are restricted by region. */
export function useLocation() {
  const { showLoading, hideLoading } = useToast();

  /**
   * Requests the permission first; resolves to null without it. Never rejects. The loading message blocks the
   * screen for up to a minute, unless `inBackground` is set.
   */
  const fetchLocation = async ({ inBackground = false } = {}): Promise<LocationResult | null> => {
    capture('loc_check_trigger', { module: 'cert', trigger_time: Date.now() });
    if (!(await checkAndRequestPermission(PermissionType.LOCATION_WHEN_IN_USE))) {
      locCheckResult({ result: 'denied', failure_reason: 'permission_denied' });
      return null;
    }
    if (!inBackground) showLoading(LOCATING);
    try {
      const { fix, problem } = await locateWithRetry();
      if (!fix) return withoutFix(problem);
      const accuracy = fix.accuracy ?? 0;
      return { ...fix, accuracy, scenario: 'SUCCESS', canRetry: false };
    } catch {
      return null;
    } finally {
      hideLoading();
    }
  };

  return { fetchLocation, locCheckResult, locationPopupAction };
}
