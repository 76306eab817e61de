import { settings } from '@/core/settings';
import { startSettings } from '@/device/start-settings';
import { i18n } from '@/localisation/i18n';

const HOST = startSettings.localPlatform ?? settings.fileHost;

const TIMEOUT_MS = 15_000;

/** Fetches a JSON file from the platform's file host, without the login token and bypassing all caches. */
export const fetchStaticFile = async (path: string): Promise<unknown> => {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIMEOUT_MS);
  try {
    const { signal } = controller;
    const response = await fetch(`${HOST}${path}?t=${Date.now()}`, {
      signal,
      headers: { 'Accept-Language': i18n.language === 'en' ? 'en' : 'zh-CN' },
    });
    if (!response.ok) throw new Error(`HTTP error! status: ${response.status}`);
    return await response.json();
  } finally {
    clearTimeout(timer);
  }
};
