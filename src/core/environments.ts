import { startSettings } from '@/device/start-settings';
import { settings } from '@/core/settings';

export type EnvironmentName = 'dev' | 'qvdev' | 'qvstage' | 'preprod' | 'prod' | 'singapore';

type EnvironmentRecord = {
  /** The platform server's API. */
  BASE_URL: string;
  /** The web build of the trading game. */
  GAME_WEBVIEW_URL: string;
  /** The platform's own web pages. */
  BASE_WEBVIEW_URL: string;
  /** The platform's desktop admin site. */
  PC_WEBVIEW_URL: string;
  /** The platform console. */
  CONSOLE_URL: string;
  /** The game server's API. */
  PLR_BASE_URL: string;
};

const hosted = (name: keyof typeof settings.hosts): EnvironmentRecord => {
  const local = startSettings.localPlatform;
  const hosts = local ? { admin: local, game: local, console: local } : settings.hosts[name];
  return {
    BASE_URL: `${hosts.admin}/apiv2`,
    GAME_WEBVIEW_URL: `${hosts.game}/pellorun_gzip/`,
    BASE_WEBVIEW_URL: `${hosts.admin}/ex-h5`,
    PC_WEBVIEW_URL: `${hosts.admin}/`,
    CONSOLE_URL: `${hosts.console}/`,
    PLR_BASE_URL: `${hosts.game}/apiv2/api/proxy/api/v1`,
  };
};

/** Uses the API of a development machine, and the staging hosts for everything else. */
const development = (): EnvironmentRecord => {
  const staging = hosted('qvstage');
  return {
    ...staging,
    BASE_URL: startSettings.localPlatform ?? settings.developmentServer,
    GAME_WEBVIEW_URL: staging.GAME_WEBVIEW_URL.replace('/pellorun_gzip/', '/pellorun_none/'),
  };
};

const ENVIRONMENTS: Record<EnvironmentName, () => EnvironmentRecord> = {
  dev: development,
  qvdev: () => hosted('qvdev'),
  qvstage: () => hosted('qvstage'),
  preprod: () => hosted('preprod'),
  prod: () => hosted('prod'),
  singapore: () => hosted('singapore'),
};

const ENVIRONMENT_NAMES = Object.keys(ENVIRONMENTS) as EnvironmentName[];

declare global {
  /** Name of the build environment, set before the app is loaded. */
  var RUNTIME_ENV: string | undefined;
}

const choose = (name: string): [EnvironmentName, EnvironmentRecord] => {
  const known = ENVIRONMENT_NAMES.find(environment => environment === name);
  if (!known) throw new Error(`[ENV] Invalid APP_ENV: ${name}`);
  return [known, ENVIRONMENTS[known]()];
};

export const [APP_ENV, ENV_CONFIG] = choose(globalThis.RUNTIME_ENV || 'prod');

console.log(`Current environment: ${APP_ENV}`, ENV_CONFIG);

export const {
  BASE_URL,
  GAME_WEBVIEW_URL,
  BASE_WEBVIEW_URL,
  PC_WEBVIEW_URL,
  CONSOLE_URL,
  PLR_BASE_URL,
} = ENV_CONFIG;

export const isDev = APP_ENV === 'dev';
export const isQvdev = APP_ENV === 'qvdev';
export const isQvstage = APP_ENV === 'qvstage';
export const isPreprod = APP_ENV === 'preprod';
export const isProd = APP_ENV === 'prod';
/** Whether this is the overseas edition. */
export const isSingapore = APP_ENV === 'singapore';

type AgreementName =
  'user-agreement' | 'privacy-policy' | 'net-id-auth-agreement' | 'refund-agreement';

const SAME_IN_ALL_EDITIONS: readonly AgreementName[] = [
  'net-id-auth-agreement',
  'refund-agreement',
];

export const getAgreementUrl = (name: AgreementName, language: string) => {
  const english = language === 'en';
  const page = `${BASE_WEBVIEW_URL}/#/${name}`;
  if (isSingapore && !SAME_IN_ALL_EDITIONS.includes(name))
    return `${page}-sg-${english ? 'en' : 'zh'}`;
  return english ? `${page}-en` : page;
};
