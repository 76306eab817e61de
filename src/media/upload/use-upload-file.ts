import { log } from '@/core/log';
import { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import { pickers } from '@/device/pickers';
import type { LocalFile, PickedFile } from '@/device/types';
import { uploadFile as sendFile } from '@/media/files/file-service';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { sizeOf, sizeProblem } from './sizes';
import { useUploadImage, type ImagePickerOptions } from './use-upload-image';

const KINDS = [
  { key: 'image', name: '上传图片' },
  { key: 'video', name: '上传视频' },
  { key: 'pdf', name: '上传PDF' },
] as const;

export type UploadKind = (typeof KINDS)[number]['key'];

type Attachment = {
  pick: () => Promise<PickedFile | undefined>;
  /** Why a file of another kind is refused. */
  refusal?: (file: PickedFile) => string | undefined;
  /** Largest size in megabytes. */
  limit: number;
  /** What a size is called that is wrong. */
  noun: string;
  name: (file: PickedFile) => string;
  type: string;
  loading: string;
};

/** The path names a copy, which may end otherwise than the file of the user. */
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
    loading: '正在上传视频...',
  },
  pdf: {
    pick: () => pickers.document('application/pdf'),
    limit: 10,
    noun: '文件',
    name: file => file.name || `app-${Date.now()}.pdf`,
    type: 'application/pdf',
    loading: '正在上传...',
  },
};

/** Lets the user choose a picture, a video or a PDF document and stores it in the file service. */
export function useUploadFile() {
  const { imagePicker } = useUploadImage();
  const { showActionSheet } = useActionSheet();
  const { showLoading, hideLoading, ToastFail } = useToast();

  const attach = async (kind: Attachment, picked: PickedFile, options: ImagePickerOptions) => {
    const size = await sizeOf(picked);
    const problem =
      kind.refusal?.(picked) ?? sizeProblem(size, options.maxSize || kind.limit, kind.noun);
    if (problem) return ToastFail(problem);

    showLoading(kind.loading);
    const file: LocalFile = {
      uri: picked.uri,
      name: kind.name(picked),
      size,
      type: picked.type || kind.type,
    };
    const [, path] = await sendFile(file);
    if (path) options.success?.(path);
  };

  const pickAndAttach = async (kind: Attachment, options: ImagePickerOptions) => {
    let picked: PickedFile | undefined;
    try {
      picked = await kind.pick();
      if (picked) await attach(kind, picked, options);
    } catch (error) {
      log('An attachment could not be uploaded', error);
    } finally {
      hideLoading();
      if (picked) await files.remove(picked.uri);
    }
  };

  const start = (kind: UploadKind, options: ImagePickerOptions) => {
    if (kind === 'image') imagePicker(options);
    else void pickAndAttach(ATTACHMENTS[kind], options);
  };

  /** Returns at once. With several kinds, or without any, the user chooses one first. */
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
