import * as Location from 'expo-location';
import type { Locate, PositionProblem } from './types';

const classify = (error: unknown): PositionProblem => {
  const { code = '' } = (error ?? {}) as { code?: string };
  return /UNAVAILABLE|SETTINGS|SERVICES/i.test(code) ? 'unavailable' : 'unknown';
};

export const locate: Locate = async ({ timeout, maximumAge, highAccuracy }) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  // the package has no timeout of its own
  const patience = new Promise<null>(resolve => {
    timer = setTimeout(() => resolve(null), timeout);
  });
  try {
    if (!(await Location.hasServicesEnabledAsync())) return { problem: 'unavailable' };
    const known = maximumAge
      ? await Location.getLastKnownPositionAsync({ maxAge: maximumAge })
      : null;
    const accuracy = highAccuracy ? Location.Accuracy.High : Location.Accuracy.Balanced;
    const found =
      known ?? (await Promise.race([Location.getCurrentPositionAsync({ accuracy }), patience]));
    return found
      ? { fix: { ...found.coords, timestamp: found.timestamp } }
      : { problem: 'timeout' };
  } catch (error) {
    return { problem: classify(error) };
  } finally {
    clearTimeout(timer);
  }
};
