import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { PermissionType } from '@/core/permissions/permissions';
import { usePermission } from '@/core/permissions/use-permission';
import { savePicture } from '@/device/camera-roll';
import { files } from '@/device/files';
import { share } from '@/device/share';
import { streamDownload } from '@/device/stream-download';
import { system } from '@/device/system';

/** Long enough for the app that the picture was shared with. */
const KEEP_MS = 3000;

const TIMEOUT_MS = 10_000;

/** The picture's file in the cache. */
const download = async (address: string) => {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIMEOUT_MS);
  try {
    const { signal } = controller;
    const { status, uri } = await streamDownload(address, `qrcode_${Date.now()}.png`, { signal });
    if (!uri) throw new Error(`HTTP ${status}`);
    return uri;
  } finally {
    clearTimeout(timer);
  }
};

/** Keeps the picture of a code: among the photos, or on iPhones wherever the user sends it. */
export function useSaveCode(address: string) {
  const { checkAndRequest } = usePermission(PermissionType.PHOTO_LIBRARY);
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();

  return useAction(async () => {
    if (!(await checkAndRequest())) return;
    showLoading('正在保存...');
    try {
      const file = await download(address);
      if (system.os === 'ios') {
        hideLoading();
        await share
          .file(file, 'image/png')
          .finally(() => setTimeout(() => void files.remove(file), KEEP_MS));
      } else {
        await savePicture(file).finally(() => files.remove(file));
        hideLoading();
        ToastSuccess('已保存到相册');
      }
    } catch (error) {
      hideLoading();
      const isOffline = String(error).includes('Unable to resolve host');
      ToastFail(isOffline ? '网络解析失败，请检查网络连接' : '保存失败，请重试');
    }
  });
}
