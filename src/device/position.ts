import { requireOptionalNativeModule } from 'expo';
import * as Location from 'expo-location';
import type { Locate, PositionFix, PositionProblem } from './types/position';

/**
 * Android only. Source: modules/system-position. The location package depends on Google's services
 * there, which find no position in mainland China.
 */
const systemPosition = requireOptionalNativeModule<{ locate(): Promise<PositionFix | null> }>(
  'SystemPosition',
);

const findPosition = async (highAccuracy = false): Promise<PositionFix | null> => {
  if (systemPosition) return systemPosition.locate();
  const accuracy = highAccuracy ? Location.Accuracy.High : Location.Accuracy.Balanced;
  const { coords, timestamp } = await Location.getCurrentPositionAsync({ accuracy });
  return { ...coords, timestamp };
};

const classify = (error: unknown): PositionProblem => {
  const { code = '' } = (error ?? {}) as { code?: string };
  return /UNAVAILABLE|SETTINGS|SERVICES/i.test(code) ? 'unavailable' : 'unknown';
};

export const locate: Locate = async ({ timeout, maximumAge, highAccuracy }) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  // the package has no timeout of its own
  const timedOut = new Promise<null>(resolve => {
    timer = setTimeout(() => resolve(null), timeout);
  });
  try {
    if (!(await Location.hasServicesEnabledAsync())) return { problem: 'unavailable' };
    const known = maximumAge
      ? await Location.getLastKnownPositionAsync({ maxAge: maximumAge })
      : null;
    if (known) return { fix: { ...known.coords, timestamp: known.timestamp } };
    const fix = await Promise.race([findPosition(highAccuracy), timedOut]);
    return fix ? { fix } : { problem: 'timeout' };
  } catch (error) {
    return { problem: classify(error) };
  } finally {
    clearTimeout(timer);
  }
};
