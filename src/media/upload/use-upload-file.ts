import { log } from '@/core/log';
import { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import { pickers } from '@/device/pickers';
import type { PickedFile } from '@/device/types/files';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { sendFile } from './send-file';
import { sizeOf, sizeProblem } from './sizes';
import { storeFile, useUploadImage, type ImagePickerOptions } from './use-upload-image';

const KINDS = [
  { key: 'image', name: '上传图片' },
  { key: 'video', name: '上传视频' },
  { key: 'pdf', name: '上传PDF' },
] as const;

export type UploadKind = (typeof KINDS)[number]['key'];

type Attachment = {
  pick: () => Promise<PickedFile | undefined>;
  /** Error message for a file of the wrong type. */
  refusal?: (file: PickedFile) => string | undefined;
  /** Maximum size in megabytes. */
  limit: number;
  /** Kind of file, for error messages. */
  noun: string;
  name: (file: PickedFile) => string;
  type: string;
  loadingText: string;
};

/** Checks the original name first, since the URI may be a copy with a different extension. */
const isMp4 = ({ type, uri, name = uri }: PickedFile) =>
  type === 'video/mp4' || name.toLowerCase().endsWith('.mp4');

const ATTACHMENTS: Readonly<Record<'video' | 'pdf', Attachment>> = {
  video: {
    pick: () => pickers.video(),
    refusal: file => (isMp4(file) ? undefined : '只能上传MP4格式的视频'),
    limit: 50,
    noun: '视频',
    name: () => `app-${Date.now()}.mp4`,
    type: 'video/mp4',
    loadingText: '正在上传视频...',
  },
  pdf: {
    pick: () => pickers.document('application/pdf'),
    limit: 10,
    noun: '文件',
    name: file => file.name || `app-${Date.now()}.pdf`,
    type: 'application/pdf',
    loadingText: '正在上传...',
  },
};

const pick = async (kind: Attachment) => {
  try {
    return await kind.pick();
  } catch (error) {
    log('Failed to pick an attachment', error);
    return undefined;
  }
};

/** Lets the user pick an image, a video or a PDF document, and uploads it to the file service. */
export function useUploadFile() {
  const { imagePicker } = useUploadImage();
  const { showActionSheet } = useActionSheet();
  const toasts = useToast();

  const attach = async (kind: Attachment, options: ImagePickerOptions) => {
    const picked = await pick(kind);
    if (!picked) return;
    const size = await sizeOf(picked);
    const problem =
      kind.refusal?.(picked) ?? sizeProblem(size, options.maxSize || kind.limit, kind.noun);
    if (problem) {
      toasts.ToastFail(problem);
      return files.remove(picked.uri);
    }
    return sendFile(
      {
        file: { uri: picked.uri, name: kind.name(picked), size, type: picked.type || kind.type },
        store: file => storeFile(file),
        loadingText: kind.loadingText,
        failureText: `${kind.noun}上传失败，请稍后重试`,
        success: path => options.success?.(path),
        failed: options.failed,
      },
      toasts,
    );
  };

  const start = (kind: UploadKind, options: ImagePickerOptions) => {
    if (kind === 'image') imagePicker(options);
    else void attach(ATTACHMENTS[kind], options);
  };

  /** Starts an upload without waiting for it. If several kinds are possible, the user selects one first. */
  const uploadFile = (
    kind?: UploadKind | readonly UploadKind[],
    options: ImagePickerOptions = {},
  ) => {
    const offered = kind ? KINDS.filter(({ key }) => [kind].flat().includes(key)) : KINDS;
    const [only, ...more] = offered;
    if (!only) return;
    if (!more.length) return start(only.key, options);
    showActionSheet({
      description: '请选择上传文件类型',
      actions: offered.map(({ key, name }) => ({
        key,
        name,
        callback: () => start(key, options),
      })),
      closeOnClickAction: true,
    });
  };
  return { uploadFile };
}
