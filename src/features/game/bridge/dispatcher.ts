import { isQvstage } from '@/core/environments';
import { log } from '@/core/log';
import { MyAlert } from '@/core/overlays/alert';
import { useDeviceStore } from '@/core/stores/device';
import { findAction, isSecretAction } from './actions';
import type { Game } from './game';
import { TEXT_EVENTS } from './text-events';

const yesOrNo = (value: boolean) => (value ? '是' : '否');

/** For as long as the app runs. */
let isFirstMessage = true;

/** Those who try out a stage see once which build of the game they have. */
const tellBuild = ({ address }: Game) => {
  if (!isQvstage || !isFirstMessage) return;
  isFirstMessage = false;
  const { compressionSupport: support } = useDeviceStore.getState();
  const lines = [
    ...(support
      ? [
          `是否支持Brotli压缩：${yesOrNo(support.brotli)}`,
          `是否支持Gzip压缩：${yesOrNo(support.gzip)}`,
        ]
      : []),
    `当前游戏路径【${address}】`,
  ];
  MyAlert.alert('游戏加载完成', lines.join('\n'));
};

const start = async (title: string, run: () => unknown) => {
  try {
    await run();
  } catch (failure) {
    log(`=> ${title} Error`, failure);
  }
};

/** Takes what the page says. Actions go on side by side; nothing waits for them. */
export const handleUnityMessage = (action: unknown, message: unknown, game: Game) => {
  const shown = isSecretAction(action) ? '***' : message;
  game.addLog('received', action, shown);
  tellBuild(game);
  const known = findAction(action);
  if (known) {
    if (known.label) log(`${String(action)} ${known.label}`, shown);
    void start(`Action ${String(action)}`, () => known.run?.(message, game, action as number));
  } else if (typeof action === 'string' && Object.hasOwn(TEXT_EVENTS, action)) {
    void start(action, () => TEXT_EVENTS[action]?.(message));
  }
};
