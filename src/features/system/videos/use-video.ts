import { useEffect, useState } from 'react';
import { API_URL_PREFIX } from '@/core/constants';
import { BASE_URL } from '@/core/environments';
import { log } from '@/core/log';
import { useUserInfo } from '@/core/stores/session';
import { files } from '@/device/files';
import { streamDownload } from '@/device/stream-download';
import { videoFileName } from './video-file-name';

/** Error shown instead of the video. If retrying is pointless, there is a back button. */
type Problem = { text: string; canRetry: boolean };

type VideoState = { uri?: string; progress?: number; problem?: Problem };

const HTTP_OK = 200;

const failed = (text: string): VideoState => ({ problem: { text, canRetry: true } });

/** Downloads a video from the file service, which requires a login. Cached videos are reused. */
const download = async (
  url: string,
  signal: AbortSignal,
  onProgress: (percent: number) => void,
): Promise<VideoState> => {
  const name = videoFileName(url);
  const cached = await files.find(name);
  if (cached) return { uri: cached };
  const { status, type, uri } = await streamDownload(
    `${BASE_URL}${API_URL_PREFIX}/system/file/stream`,
    name,
    {
      headers: {
        'Content-Type': 'application/json',
        Authorization: `Bearer ${useUserInfo.getState().token}`,
      },
      body: JSON.stringify({ filePath: url }),
      signal,
      onProgress: part => onProgress(Math.floor(part * 100)),
    },
  );
  if (uri) return { uri };
  log('🎬 [视频VIDEO]', { status, type });
  return failed(status === HTTP_OK ? '获取视频流失败，请重试' : '获取视频资源失败');
};

/** Provides the URL of a video, or its download progress. */
export function useVideo(url: string | undefined, isStored: boolean) {
  const [video, setVideo] = useState<VideoState>({});
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    const show = (next: VideoState) => !signal.aborted && setVideo(next);
    // renders only if the percentage has changed, as there are thousands of chunks
    const showProgress = (progress: number) =>
      !signal.aborted && setVideo(old => (old.progress === progress ? old : { progress }));
    if (!url) show({ problem: { text: '视频地址无效', canRetry: false } });
    else if (!isStored) show({ uri: url });
    else {
      show({ progress: 0 });
      download(url, signal, showProgress).then(show, () =>
        show(failed('视频加载失败，网络可能不稳定')),
      );
    }
    return () => controller.abort();
  }, [url, isStored, attempt]);

  return {
    ...video,
    reload: () => setAttempt(attempt + 1),
    showError: (text: string) => setVideo({ problem: { text, canRetry: false } }),
  };
}
