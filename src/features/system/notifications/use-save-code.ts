import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { PermissionType } from '@/core/permissions/permissions';
import { usePermission } from '@/core/permissions/use-permission';
import { savePicture } from '@/device/camera-roll';
import { files } from '@/device/files';
import { share } from '@/device/share';
import { streamDownload } from '@/device/stream-download';
import { system } from '@/device/system';

/** Time for the receiving app to read the file before it is deleted. */
const KEEP_MS = 3000;

const TIMEOUT_MS = 10_000;

/** Downloads the image to the cache and returns its file. */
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

/** Saves a QR code to the photos, or opens the share sheet on iOS. */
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
