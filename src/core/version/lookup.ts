import axios from 'axios';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';
import { settings } from '@/core/settings';
import { startSettings } from '@/device/start-settings';
import { system } from '@/device/system';

export type AppVersionRecord = {
  Android?: { latestVersion: string; updateType: string; releaseNotes: string; apkUrl: string };
  /** Version and release notes come from the App Store. */
  IOS?: { updateType: string };
};

export type VersionUpdateInfo = {
  hasUpdate: boolean;
  version: string;
  updateDescription: string;
  /** Opened by the update button. */
  updateUrl: string;
  /** Web page of the app in the App Store. */
  trackViewUrl?: string;
  isForceUpdate: boolean;
  updateText?: string;
  laterText?: string;
};

type StoreResponse = {
  resultCount: number;
  results: { version: string; releaseNotes: string; trackViewUrl: string }[];
};

export const getLastVersion = (platform: 'Android' | 'IOS') =>
  result(request.get<AppVersionRecord>('/app/getLastVersion', { platform }, { ignoreError: true }));

/** Link to the app's page in the App Store app. `link` is its web page from the store's response. */
export const appStorePage = (link = '') => {
  const id = /id(\d+)/.exec(link)?.[1] ?? settings.appStore.id;
  return id ? `itms-apps://${settings.appStore.host}/app/id${id}` : link;
};

/** Release notes, or an empty text if there are none. */
const notes = (text: unknown) => (typeof text === 'string' ? text : '');

/** In development, the local platform simulates the App Store. */
const { localPlatform } = startSettings;
const STORE_LOOKUP = localPlatform ? `${localPlatform}/lookup` : settings.appStore.lookup;

const lookUpInAppStore = async () => {
  const { data } = await axios.get<StoreResponse>(STORE_LOOKUP, {
    params: { bundleId: system.bundleId, t: Date.now() },
    timeout: 10_000,
  });
  return data.resultCount > 0 ? data.results[0] : undefined;
};

const onAndroid = async (): Promise<VersionUpdateInfo | undefined> => {
  const [, published] = await getLastVersion('Android');
  const record = published?.Android;
  return (
    record && {
      hasUpdate: true,
      version: record.latestVersion,
      updateDescription: notes(record.releaseNotes),
      updateUrl: record.apkUrl,
      isForceUpdate: record.updateType === 'force',
    }
  );
};

const onIos = async (): Promise<VersionUpdateInfo | undefined> => {
  const [[, rules], published] = await Promise.all([getLastVersion('IOS'), lookUpInAppStore()]);
  const record = rules?.IOS;
  return (
    record &&
    published && {
      hasUpdate: true,
      version: published.version,
      updateDescription: notes(published.releaseNotes),
      updateUrl: appStorePage(published.trackViewUrl),
      trackViewUrl: published.trackViewUrl,
      isForceUpdate: record.updateType === 'force',
    }
  );
};

/** Latest published version, or `undefined` if it can't be determined. Never rejects. */
export const fetchVersionUpdateInfo = async () => {
  try {
    const info = await (system.os === 'android' ? onAndroid() : onIos());
    return typeof info?.version === 'string' && info.version ? info : undefined;
  } catch {
    return undefined;
  }
};
