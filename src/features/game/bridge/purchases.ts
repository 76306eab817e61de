import { ASSET_CODE_QEL } from '@/core/constants';
import { log } from '@/core/log';
import { Toast } from '@/core/overlays/toast';
import type { Quiet } from '@/core/request/carry-out';
import { makeOnce } from '@/core/request/make-once';
import type { ApiResponse, ApiResult, RequestFailure } from '@/core/request/result';
import { Payment } from '@/features/wallet/shared/payment';
import { i18n } from '@/localisation/i18n';
import { BiometricService, NO_BIOMETRICS } from './biometric-service';
import type { Game } from './game';
import {
  getUserTokenData,
  purchaseMultiCurrency,
  tradingVurlItemPurchase,
  tradingVurlItemPurchaseDetail,
  type Fields,
} from './game-page-api';
import { parseMessage } from './transport';

const PURCHASE = 113;
const MULTI_CURRENCY_PURCHASE = 132;
const PAY = 174;

const COMPLETED = 2;
const FAILED = 3;

const REFUSED = 'error:识别验证失败';

const SECONDS = 1.2;

/** Purchases need the user's finger or face, on every device that can ask for it. */
const checkUser = async ({ isOpen }: Game): Promise<'passed' | 'failed' | 'unasked'> => {
  const support = await BiometricService.checkSupport();
  if (!isOpen()) return 'failed';
  if (!support.available) return support.error === NO_BIOMETRICS ? 'unasked' : 'failed';
  const prompt = i18n.text('common:terminology.biometricTransfer');
  return (await BiometricService.simpleVerify(prompt)) && isOpen() ? 'passed' : 'failed';
};

/** How an earlier purchase ended. While it has not, the page hears nothing and asks again. */
const tellOutcome = async (
  action: number,
  serialNumber: unknown,
  { reply }: Game,
  addMore: () => Promise<Fields> = async () => ({}),
) => {
  const [, answer] = await tradingVurlItemPurchaseDetail(serialNumber);
  const purchase = answer?.data as Fields | null | undefined;
  if (purchase?.status === FAILED) reply(action, 'error:购买失败');
  if (purchase?.status !== COMPLETED) return;
  const { itemId, itemNo } = purchase;
  const outcome = { propId: itemId ?? 0, itemNo: String(itemNo ?? ''), ...(await addMore()) };
  reply(action, JSON.stringify(outcome));
};

const readAvailableAmount = async () => {
  const [, answer] = await getUserTokenData();
  return { availableAmount: (answer?.data as Fields | null)?.availableAmount ?? 0 };
};

/** Purchases in games cannot be looked up, so after an unanswered one the user decides on the next. */
const buyOnce = (
  itemId: unknown,
  { isOpen }: Game,
  buy: (quiet: Quiet) => Promise<ApiResult<ApiResponse>>,
  showsFailure = true,
) =>
  makeOnce<ApiResponse, ApiResponse>({
    kind: `gamePurchase/${String(itemId)}`,
    summary: [],
    record: {},
    list: async () => [{}, undefined],
    isWanted: isOpen,
    send: buy,
    showsFailure,
  });

const handleBuyGameItem = async (request: Fields, game: Game) => {
  const { propId: itemId, projectId, password: payPassword } = request;
  const body = {
    currency: request.assetCode || ASSET_CODE_QEL,
    itemId,
    projectId,
    payPassword,
    totpCode: request.totpCode || undefined,
    quantity: 1,
  };
  const buy = (quiet: Quiet) => tradingVurlItemPurchase(body, quiet);
  // the game shows the reason
  const [error, answer] = await buyOnce(itemId, game, buy, false);
  const purchaseId = (answer?.data as Fields | null | undefined)?.purchaseId;
  const reason = error?.msg || error?.message || '接口异常';
  game.reply(PURCHASE, purchaseId ? `sn:${purchaseId}` : `error:${reason}`);
};

const fetchBuyMultiCurrencyItem = (request: Fields, game: Game) => {
  const body = {
    itemId: request.itemId ?? 0,
    projectId: request.projectId ?? 0,
    quantity: request.quantity ?? 0,
    sessionId: request.sessionId ?? 0,
  };
  return game.execUnityAction({
    actionId: MULTI_CURRENCY_PURCHASE,
    needParse: false,
    apiRequest: () => buyOnce(body.itemId, game, quiet => purchaseMultiCurrency(body, quiet)),
    formatMessage: ({ data }) => `sn:${(data as Fields).purchaseId ?? ''}`,
  });
};

const toast = (kind: 'success' | 'offline', message: string) =>
  Toast.show({ kind, message, duration: SECONDS });

export const handlePurchaseProp = async (message: unknown, game: Game) => {
  try {
    const request = parseMessage(message) as Fields;
    if (request.sn) return await tellOutcome(PURCHASE, request.sn, game, readAvailableAmount);
    if ((await checkUser(game)) === 'failed') game.reply(PURCHASE, REFUSED);
    else await handleBuyGameItem(request, game);
  } catch (failure) {
    log('=> handlePurchaseProp Error', failure);
  }
};

export const handlePurchaseMultiCurrency = async (message: unknown, game: Game) => {
  try {
    const request = parseMessage(message) as Fields;
    if (request.sn) return await tellOutcome(MULTI_CURRENCY_PURCHASE, request.sn, game);
    const check = await checkUser(game);
    if (check === 'failed') {
      // whoever has left the game was asked nothing
      if (game.isOpen()) toast('offline', '指纹/面容验证失败或取消');
      return game.reply(MULTI_CURRENCY_PURCHASE, REFUSED);
    }
    if (check === 'passed') toast('success', '指纹/面容验证通过');
    await fetchBuyMultiCurrencyItem(request, game);
  } catch (failure) {
    log('=> handlePurchaseMultiCurrency Error', failure);
  }
};

/** What the server said, without anything else that a failure may hold. */
const envelopeOf = ({ code, msg, data }: Partial<ApiResponse> & RequestFailure) =>
  JSON.stringify({ code, msg, data });

/** Several failed queries may be reported before the outcome. */
export const handlePay = (message: unknown, { reply, isOpen }: Game) => {
  const { transactionNo, varnelOrderNo } = parseMessage(message) as Record<string, string>;
  const tellClosed = () => reply(PAY, 'error:用户取消支付');
  if (!isOpen()) return tellClosed();
  Payment.pay({
    transactionNo: transactionNo ?? '',
    varnelOrderNo: varnelOrderNo ?? '',
    onSuccess: answer => reply(PAY, JSON.stringify(answer)),
    onFailed: failure => reply(PAY, envelopeOf(failure)),
    onClose: tellClosed,
  });
};
