/*
 * Routes a message from the page to at most one handler. It is logged first, then the build alert
 * may appear, and `findAction` is consulted before `TEXT_EVENTS`. Handlers start through
 * `runLogged`, which logs whatever they throw, so a slow or failing one holds up no later message.
 */
import { isQvstage } from '@/core/environments';
import { log } from '@/core/log';
import { MyAlert } from '@/core/overlays/alert';
import { useDeviceStore } from '@/core/stores/device';
import { findAction, isSecretAction } from './actions';
import type { Game } from './game';
import { TEXT_EVENTS, yesOrNo } from './text-events';

/**
 * Shared by all games until the module is loaded again, so opening a second game shows no build
 * alert.
 */
let isFirstMessage = true;

/** In the staging environment, the first message shows which build of the game is running. */
const showBuild = ({ address }: Game) => {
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

const runLogged = async (title: string, run: () => unknown) => {
  try {
    await run();
  } catch (failure) {
    log(`=> ${title} Error`, failure);
  }
};

/** Handles a message from the game page. Actions run concurrently and are not awaited. */
export const handleUnityMessage = (action: unknown, message: unknown, game: Game) => {
  // Only the logs get the mask; the handler still receives the real message.
  const shown = isSecretAction(action) ? '***' : message;
  game.addLog('received', action, shown);
  showBuild(game);
  const known = findAction(action);
  if (known) {
    if (known.label) log(`${String(action)} ${known.label}`, shown);
    void runLogged(`Action ${String(action)}`, () => known.run?.(message, game, action as number));
  } else if (typeof action === 'string' && Object.hasOwn(TEXT_EVENTS, action)) {
    // The own-key check above keeps names such as "toString" from reaching inherited functions.
    void runLogged(action, () => TEXT_EVENTS[action]?.(message));
  }
};
