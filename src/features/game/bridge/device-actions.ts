import { log } from '@/core/log';
import { MyAlert } from '@/core/overlays/alert';
import {
  PermissionType,
  requestPermissionsWithAlert,
  requestPhotoLibraryWritePermission,
} from '@/core/permissions/permissions';
import { isAndroid } from '@/core/permissions/platform';
import { savePicture } from '@/device/camera-roll';
import { releasePicture } from '@/device/capture';
import { links } from '@/device/links';
import { vibrate } from '@/device/vibration';
import { i18n } from '@/localisation/i18n';
import type { Game } from './game';
import type { Fields } from './game-page-api';
import { parseMessage } from './transport';

const NATIVE_CAPABILITY = 179;
const SCREENSHOT = 181;
const BROWSER = 182;

const VIBRATION_MS = 100;

/** Reads a text field of the JSON object sent by the page. */
const textOf = (message: unknown, name: string) => {
  const record = parseMessage(message);
  const value = record && typeof record === 'object' ? (record as Fields)[name] : undefined;
  return typeof value === 'string' ? value.trim() : undefined;
};

/** Like `textOf`, but empty for missing fields and invalid JSON. */
const field = (message: unknown, name: string) => {
  try {
    return textOf(message, name) ?? '';
  } catch {
    return '';
  }
};

// ─── Microphone and vibration

/** Device features available to games. Each resolves to whether it succeeded. */
const CAPABILITIES: Readonly<Record<string, () => Promise<boolean> | boolean>> = {
  mic: () =>
    requestPermissionsWithAlert([
      {
        type: PermissionType.MICROPHONE,
        label: '麦克风',
        description: '用于在游戏中使用语音功能',
      },
    ]),
  vibrate: () => {
    vibrate(VIBRATION_MS);
    return true;
  },
};

/** Accepts both `{"type":"mic"}` and the plain word. */
const readCapability = (message: unknown) => {
  const word = String(message ?? '').trim();
  try {
    return (textOf(word, 'type') ?? word).toLowerCase();
  } catch {
    return word.toLowerCase();
  }
};

export const handleNativeCapability = async (message: unknown, { reply, isOpen }: Game) => {
  const type = readCapability(message);
  let done = false;
  try {
    if (!Object.hasOwn(CAPABILITIES, type)) log('179 未支持的原生能力标识:', message);
    else if (isOpen()) done = (await CAPABILITIES[type]?.()) ?? false;
  } catch (failure) {
    log(`179 ${type}:`, failure);
  }
  reply(NATIVE_CAPABILITY, JSON.stringify({ type, status: done ? '1' : '0' }));
};

// ─── Screenshot

type PhotoFailure =
  'InvalidRequest' | 'PhotoPermissionDenied' | 'CaptureFailed' | 'PhotoSaveFailed';

class PhotoError extends Error {
  constructor(readonly reason: PhotoFailure) {
    super(reason);
  }
}

const reasonOf = (failure: unknown): PhotoFailure => {
  if (failure instanceof PhotoError) return failure.reason;
  const code = String((failure as { code?: string } | null)?.code);
  return /PERMISSION|AUTH_DENIED/.test(code) ? 'PhotoPermissionDenied' : 'PhotoSaveFailed';
};

/** On Android the screenshot contains the whole screen, so the app's own controls are hidden first. */
const capture = async ({ captureScreenshot, onScreenshotOverlayChange }: Game) => {
  if (!isAndroid()) return captureScreenshot();
  try {
    await onScreenshotOverlayChange(true);
    return await captureScreenshot();
  } finally {
    void onScreenshotOverlayChange(false);
  }
};

export const handleCaptureScreenshot = async (message: unknown, game: Game) => {
  const requestId = field(message, 'requestId');
  let picture = '';
  try {
    if (!requestId) throw new PhotoError('InvalidRequest');
    // an overlay above the game would be in the picture
    if (!game.isOpen()) throw new PhotoError('CaptureFailed');
    if (!(await requestPhotoLibraryWritePermission()))
      throw new PhotoError('PhotoPermissionDenied');
    picture = await capture(game);
    if (!picture) throw new PhotoError('CaptureFailed');
    await savePicture(picture);
    game.reply(SCREENSHOT, JSON.stringify({ success: true }), requestId);
  } catch (failure) {
    log('181 游戏截图保存失败:', failure);
    game.reply(SCREENSHOT, `error:${reasonOf(failure)}`, requestId);
  } finally {
    if (picture) void releasePicture(picture);
  }
};

// ─── External links

/** Target shown in the confirmation: the host of web links, otherwise the whole link. */
const targetOf = (url: string) => {
  try {
    const { protocol, host } = new URL(url);
    return /^https?:$/.test(protocol) ? host : url;
  } catch {
    return url;
  }
};

export const handleOpenExternalBrowser = (message: unknown, { reply, isOpen }: Game) => {
  const answer = (status: boolean) => reply(BROWSER, JSON.stringify({ status }));
  const url = field(message, 'url');
  if (!url) {
    log('182 url 为空或格式错误');
    return answer(false);
  }
  if (!isOpen()) return answer(false);
  MyAlert.alert(
    'game:unityWebGL.openExternalBrowser',
    i18n.t('game:unityWebGL.openExternalBrowserContent', { host: targetOf(url) }),
    async () => {
      const opened = await links.open(url);
      if (!opened) log('182 打开外部浏览器失败:', url);
      answer(opened);
    },
  );
};
