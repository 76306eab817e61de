import { useEffect, useState } from 'react';
import { API_URL_PREFIX } from '@/core/constants';
import { BASE_URL } from '@/core/environments';
import { log } from '@/core/log';
import { useUserInfo } from '@/core/stores/session';
import { files } from '@/device/files';
import { streamDownload } from '@/device/stream-download';
import { filmFileName } from './film-name';

/** What stands in place of a film. Without a way to try again there is one back. */
type Problem = { text: string; canRetry: boolean };

type Film = { uri?: string; progress?: number; problem?: Problem };

const SUCCESS = 200;

const failed = (text: string): Film => ({ problem: { text, canRetry: true } });

/** The file service hands a film out to those who are logged in. It is kept for the next time. */
const download = async (
  url: string,
  signal: AbortSignal,
  onProgress: (percent: number) => void,
): Promise<Film> => {
  const name = filmFileName(url);
  const known = await files.find(name);
  if (known) return { uri: known };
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
  return failed(status === SUCCESS ? '获取视频流失败，请重试' : '获取视频资源失败');
};

/** The playable address of a film, and how far it is on its way. */
export function useFilm(url: string | undefined, isStored: boolean) {
  const [film, setFilm] = useState<Film>({});
  const [turn, setTurn] = useState(0);

  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    const show = (next: Film) => !signal.aborted && setFilm(next);
    // a film arrives in thousands of pieces
    const showProgress = (progress: number) =>
      !signal.aborted && setFilm(old => (old.progress === progress ? old : { progress }));
    if (!url) show({ problem: { text: '视频地址无效', canRetry: false } });
    else if (!isStored) show({ uri: url });
    else {
      show({ progress: 0 });
      download(url, signal, showProgress).then(show, () =>
        show(failed('视频加载失败，网络可能不稳定')),
      );
    }
    return () => controller.abort();
  }, [url, isStored, turn]);

  return {
    ...film,
    reload: () => setTurn(turn + 1),
    tell: (text: string) => setFilm({ problem: { text, canRetry: false } }),
  };
}
