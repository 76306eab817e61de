import type { ApiResponse, ApiResult } from '@/core/request/result';
import type { Game } from './game';
import type { Fields } from './game-page-api';
import { envelopeReply, type Reply } from './replies';

/** Action that a game page can request from the app. */
export type Action = {
  /** Shown in the log. */
  label?: string;
  /** Handles passwords, codes, tokens or keys, so messages and replies are not logged. */
  secret?: true;
  /** Without a handler the action is logged and gets no reply. */
  run?: (message: unknown, game: Game, code: number) => unknown;
};

type Call<Message> = (message: Message, game: Game) => Promise<ApiResult<ApiResponse>>;

const exchange =
  <Message>(apiRequest: Call<Message>, formatMessage: Reply, needParse: boolean): Action['run'] =>
  (message, game, actionId) =>
    game.execUnityAction({
      actionId,
      message,
      needParse,
      apiRequest: (parsed: Message) => apiRequest(parsed, game),
      formatMessage,
    });

/** Server request for a JSON message. */
export const record = (call: Call<Fields>, reply: Reply) => exchange(call, reply, true);
/** Server request for a message that is a plain value, not JSON. */
export const plain = (call: Call<unknown>, reply: Reply) => exchange(call, reply, false);
/** Server request that ignores the message. */
export const none = (call: () => Promise<ApiResult<ApiResponse>>, reply: Reply) =>
  exchange(call, reply, false);

/** Paging parameters; older games call them `index` and `num`. */
export const paged = (message: Fields) => ({
  current: message.current || message.index,
  size: message.size || message.num,
});

/** Like `record`, with the whole server response as the reply. */
export const server = (call: Call<Fields>) => record(call, envelopeReply);
