/*
 * Maps requests of game pages to platform endpoints, one small function for each. All calls go
 * through `get` or `post` and so through `wholeResult`, from which handlers take the result as the
 * second element of a pair. Values placed in a path pass through `id` first, while bodies are
 * forwarded as they came. `QUIET`, `ONCE` and `BUYS` adjust single requests, and some purchases
 * and transfers also take `quiet` options from their caller.
 */
import type { Quiet } from '@/core/request/carry-out';
import { path } from '@/core/request/path';
import { request, type RequestOptions } from '@/core/request/request';
import { wholeResult } from '@/core/request/result';

/* Platform endpoints available to game pages. Request bodies and responses are passed through unchanged. */

/** JSON object sent by the page, with unvalidated fields. */
export type Fields = Readonly<Record<string, unknown>>;

/**
 * The second argument stays undefined so that the options land in third place, as in
 * `request.post`, where the body comes second.
 */
const get = (address: string, options?: RequestOptions) =>
  wholeResult(request.get<unknown>(address, undefined, options));

const post = (address: string, body?: Fields, options?: RequestOptions) =>
  wholeResult(request.post<unknown>(address, body, options));

/**
 * Path segment from an unvalidated value. Anything but a string or number becomes empty, and `path` refuses
 * such requests.
 */
export const id = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? value : '';

/**
 * Copies only the named fields, so nothing else in the message is passed on. A name the message
 * lacks still becomes a key: `pick({ a: 1 }, 'a', 'b')` gives `{ a: 1, b: undefined }`, and JSON
 * encoding then drops `b`.
 */
export const pick = (message: Fields, ...names: string[]): Fields =>
  Object.fromEntries(names.map(name => [name, message[name]]));

const QUIET = { ignoreError: true };

/**
 * Not retried: purchases and submissions may have arrived even without a response. The page queries the
 * outcome.
 */
const ONCE = { ifUnanswered: 'checkRecords' } as const;

// ─── Sessions and rewards

export const startGame = (body: Fields) => post('/game/session/join', body);
export const endGame = (body: Fields) => post('/game/session/expire', body);
export const reportMetrics = (body: Fields) => post('/game/session/data/save', body);
export const grantGameReward = (body: Fields) => post('/game/session/settle', body);
/**
 * Reads from the path that `grantGameReward` posts to, with the session added: 42 gives
 * `/game/session/settle/42`.
 */
export const getRewardStatus = (sessionId: unknown) =>
  get(path`/game/session/settle/${id(sessionId)}`);
export const getRewardHistory = (body: Fields) => post('/game/session/settle/page', body);
export const getSessionList = (key: unknown) => get(path`/game/session/unfinished/${id(key)}`);
/**
 * Takes the whole message, unlike `getRewardStatus`, which expects the bare value. A bare string
 * passed here would have no `sessionId`, and the request would be refused.
 */
export const getSessionMetrics = ({ sessionId }: Fields) =>
  get(path`/game/session/selected/metrics/${id(sessionId)}`);

/** Returns the session token. */
export const checkPasswordAndTOTP = (body: Fields) => post('/game/session/valid/pwd', body);

/**
 * The token travels in a header, not in the body. A missing one leaves the header out, since
 * `String(undefined)` would send the text "undefined".
 */
export const createAssetConsumptionPool = (body: Fields, token: unknown) =>
  post('/game/session/asset/allocate', body, {
    ...ONCE,
    headers: token ? { 'X-Session-Token': String(token) } : {},
  });

// ─── Items

export const tradingVurlItemPage = (body: Fields) => post('/game/item/page', body);
export const tradingVurlItemDetail = (itemId: unknown) =>
  get(path`/game/item/detail/${id(itemId)}`);

/** Without the id of the purchase, the page could not query its outcome, and would buy again. */
const BUYS = { expects: (data: unknown) => Boolean((data as Fields | null)?.purchaseId) };

/**
 * `quiet` is spread last, so an `expects` in it would replace the check from `BUYS`. That check
 * tests for truth: null data, or a `purchaseId` of 0, does not count as a purchase. `ONCE` is not
 * among these options, so the treatment of an unanswered purchase depends on `quiet` and the
 * defaults of the request layer.
 */
export const tradingVurlItemPurchase = (body: Fields, quiet: Quiet) =>
  post('/game/item/purchase', body, { ...BUYS, ...quiet });
/**
 * Looks up a purchase by the `purchaseId` that `BUYS` requires in the answer to a purchase.
 */
export const tradingVurlItemPurchaseDetail = (purchaseId: unknown) =>
  get(path`/game/item/purchase/${id(purchaseId)}`);
export const purchaseMultiCurrency = (body: Fields, quiet: Quiet) =>
  post('/game/item/purchase/multi-currency', body, { ...BUYS, ...quiet });
export const checkPasswordFree = () => get('/game/item/password-free-check');
export const getItemSubscription = (itemId: unknown) =>
  get(path`/game/item/subscription/${id(itemId)}`);

// ─── Archive, training, encyclopedia

export const getBusinessData = () => get('/game/pello-run-archive/getPellorunTrainingArchive');
export const saveBusinessData = (body: Fields) => post('/game/pello-run-archive/save', body);
export const submitTrainingAuditData = (body: Fields) => post('/tradeVurl/addTradeVurl', body);
export const queryTrainingProgress = (body: Fields) => post('/tradeVurl/queryTradeVurlPage', body);
export const getWikiList = (body: Fields) => post('/game/wiki/page', body);
export const getWikiDetail = (wikiId: unknown) => get(path`/game/wiki/detail/${id(wikiId)}`);
/**
 * Both values are sent as headers, so neither becomes part of the address.
 */
export const systemProjectInfo = (headers: { apiKey: string; apiSecret: string }) =>
  get('/game/project/info', { headers });

// ─── Data processing

export const genericQuery = (body: Fields) => post('/data/generic/query/game', body, QUIET);
export const definitionTrigger = (body: Fields) =>
  post('/data/processing/event/definition/trigger/instance', body, QUIET);
/**
 * Posts without a body. `handleSendUserInfo` reads the three proof-of-work amounts from the `data`
 * of the result.
 */
export const getUserAssetData = () => post('/data/processing/user/original/proof/of/work/user');

// ─── Projects, transfers between projects, token pool

export const systemProjectSave = (body: Fields) =>
  post('/system/project/save', body, { ...QUIET, ...ONCE });
export const addSubProjectInfo = (body: Fields) => post('/system/project/sub/save', body, ONCE);
export const transferPow = (body: Fields, quiet: Quiet) =>
  post('/system/project/share/apply', body, quiet);
export const getTransferRecord = (body: Fields) =>
  post('/system/project/share/pagePowTransfer', body);
/** The `totpBatchCode` comes from the page alone; the request layer must not add its own. */
export const transferConfirm = (body: Fields) =>
  post('/system/project/share/confirm/v2', { totpBatchCode: undefined, ...body }, ONCE);
export const getQelTransferRecord = (body: Fields) =>
  post('/system/project/share/pageQelTransfer', body);
/**
 * The project sits in the middle of the path: 7 gives `/admin/qel/pool/7/overview`.
 */
export const fetchProjectQelPoolOverview = ({ projectId }: Fields) =>
  get(path`/admin/qel/pool/${id(projectId)}/overview`);
export const getOnlineSpaceVideoUrl = (projectId: unknown) =>
  get(path`/system/onlineSpace/video/getByProjectId/${id(projectId)}`);

// ─── Account, holdings, time

export const checkPayPassword = () => post('/system/user/pay-password/status');
export const setPayPassword = (body: Fields) => post('/system/user/pay-password/save', body);
export const checkTOTPStatus = (body: Fields) => post('/system/auth/totp/status', body);
export const getUserTokenData = () => get('/user-assets/current/user');
/**
 * The `data` of the result becomes `userAssets` in the reply of `handleSendUserInfo`.
 */
export const getUserHoldings = () => get('/user-assets/list');
export const searchUser = (body: Fields) => post('/system/user/allocate/exact', body);
export const getSystemSecondMills = () => get('/system/user/getSystemSecondMills');
/**
 * Uses `ONCE`, as a repeated request could file a second application.
 */
export const invoiceApply = (body: Fields) => post('/invoice/record/apply', body, ONCE);

// ─── Messages

export const getMessagePage = (body: Fields) => post('/system/message/page', body);
export const getMessageDetail = (messageId: unknown) =>
  get(path`/system/message/detail/${id(messageId)}`);
export const getUnreadMessageCount = () => get('/system/message/getUnreadCount');
export const deleteMessage = (body: Fields) => post('/system/message/delete', body);
export const markMessageRead = (body: Fields) => post('/system/message/markAsRead', body);
