/**
 * Opens every screen with React Native's own components and data of the local platform: on Android in
 * Chinese, on iOS in English.
 */
import { format } from 'node:util';
import { render } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';
import { navigationRef, resetToSimple } from '@/core/navigation/ref';
import { useUserInfo } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';
import { keyValueStorage } from '@/device/storage';
import { LANG_STORAGE_KEY } from '@/localisation/i18n';
import { Root } from '@/startup/Root';
import { ACCOUNT, openings, PlatformClient } from '../openings';
import { findComplaints } from './complaints';
import { network } from './native';

const platform = new PlatformClient(process.env.PLATFORM ?? '');

/** Exceptions and console errors since the last screen was checked. */
const errors: string[] = [];

const describeError = (error: unknown): string => {
  if (!(error instanceof Error)) return String(error);
  if (error instanceof AggregateError) return error.errors.map(describeError).join('\n');
  return error.stack ?? error.message;
};

let app: ReturnType<typeof render> | undefined;

const TICK_MS = 20;
/** Upper limit for pages that wait for a web view. Counted in ticks, since a busy machine may be slow. */
const MOST_TICKS = 75;

const tick = () => new Promise(resolve => setTimeout(resolve, TICK_MS));

const isLoading = () =>
  network.requests > 0 ||
  Boolean(app?.UNSAFE_queryAllByProps({ accessibilityRole: 'progressbar' }).length);

/** Waits until nothing has been loading for three ticks. */
const settle = async () => {
  for (let ticks = 0, calm = 0; calm < 3 && ticks < MOST_TICKS; ticks += 1) {
    await tick();
    calm = isLoading() ? 0 : calm + 1;
  }
};

/** The first run compiles the whole app, which can take long on a busy machine. */
const START_TIMEOUT_MS = 1_800_000;
/** Upper limit for the start itself. */
const MOST_START_TICKS = 1500;

/** Starts the app, also after a screen has crashed it. */
const startApp = async () => {
  app?.unmount();
  app = render(<Root />);
  for (let ticks = 0; !navigationRef.isReady(); ticks += 1) {
    if (ticks > MOST_START_TICKS) throw new Error(`The app does not start.\n${errors.join('\n')}`);
    await tick();
  }
  await settle();
};

beforeAll(async () => {
  // React schedules its renders itself, as in the app, and needs no act()
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  jest.spyOn(console, 'error').mockImplementation((...given) => {
    const [text = '', ...values] = given.map(describeError);
    errors.push(format(text.replaceAll('%o', '%s'), ...values));
  });
  keyValueStorage.setItem(LANG_STORAGE_KEY, Platform.OS === 'ios' ? 'en' : 'zh');
  const { accessToken, refreshToken, userInfo } = await platform.control('logIn', ACCOUNT);
  useUserInfo.getState().updateToken(accessToken, refreshToken);
  useUserInfo.getState().updateUser(userInfo);
  useUserSettings.setState({ isAgreePrivacy: true, appPreference: 'all' });
  await startApp();
}, START_TIMEOUT_MS);

test.each(openings)(`$title on ${Platform.OS}`, async ({ name, paramsFrom }) => {
  try {
    const params = await paramsFrom(platform);
    if (!navigationRef.isReady()) await startApp();
    resetToSimple(name, params);
    await settle();
    const shown = navigationRef.getRootState()?.routes.at(-1)?.name;
    if (shown !== name && name !== 'Welcome') errors.push(`The app shows ${shown} instead.`);
  } catch (error) {
    errors.push(describeError(error));
  }
  const complaints = [...errors.splice(0), ...findComplaints([app?.toJSON() ?? []].flat())];
  if (complaints.length) throw Object.assign(new Error(), { stack: complaints.join('\n') });
});
