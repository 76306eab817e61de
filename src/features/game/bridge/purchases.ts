import { ASSET_CODE_QEL } from '@/core/constants';
import { inQel, orDash, type Amount } from '@/core/formats/numbers';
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
  pick,
  purchaseMultiCurrency,
  tradingVurlItemPurchase,
  tradingVurlItemPurchaseDetail,
  transferPow,
  type Fields,
} from './game-page-api';
import { parseMessage } from './transport';

const PURCHASE = 113;
const MULTI_CURRENCY_PURCHASE = 132;
const PAY = 174;

const COMPLETED = 2;
const FAILED = 3;

const VERIFICATION_FAILED = 'error:识别验证失败';

const TOAST_SECONDS = 1.2;

/** Verifies the user biometrically, on devices that support it. */
const checkUser = async ({ isOpen }: Game): Promise<'passed' | 'failed' | 'unsupported'> => {
  const support = await BiometricService.checkSupport();
  if (!isOpen()) return 'failed';
  if (!support.available) return support.error === NO_BIOMETRICS ? 'unsupported' : 'failed';
  const prompt = i18n.text('common:terminology.biometricTransfer');
  return (await BiometricService.simpleVerify(prompt)) && isOpen() ? 'passed' : 'failed';
};

/**
 * Replies with the outcome of an earlier purchase. While it is pending or unknown there is no reply, and the page
 * asks again.
 */
const replyWithOutcome = async (
  action: number,
  serialNumber: unknown,
  { reply }: Game,
  addMore: () => Promise<Fields | undefined> = async () => ({}),
) => {
  const [, answer] = await tradingVurlItemPurchaseDetail(serialNumber);
  const purchase = answer?.data as Fields | null | undefined;
  if (purchase?.status === FAILED) reply(action, 'error:购买失败');
  if (purchase?.status !== COMPLETED) return;
  const { itemId, itemNo } = purchase;
  const more = await addMore();
  if (more)
    reply(action, JSON.stringify({ propId: itemId ?? 0, itemNo: String(itemNo ?? ''), ...more }));
};

const readAvailableAmount = async () => {
  const [error, answer] = await getUserTokenData();
  if (error) return undefined;
  return { availableAmount: (answer.data as Fields | null)?.availableAmount ?? 0 };
};

const buyOnce = (
  itemId: unknown,
  { isOpen }: Game,
  buy: (quiet: Quiet) => Promise<ApiResult<ApiResponse>>,
  showsFailure = true,
) =>
  makeOnce({
    kind: `gamePurchase/${String(itemId)}`,
    summary: [],
    isWanted: isOpen,
    send: buy,
    showsFailure,
  });

/** Offers PoW to another user for QEL. */
export const transferPowOnce = (offer: Fields, { isOpen }: Game) =>
  makeOnce({
    kind: 'powTransfer',
    summary: [
      String(offer.transferId),
      `${orDash(offer.amount as Amount)} PoW`,
      inQel(offer.payAmount as Amount),
    ],
    isWanted: isOpen,
    send: quiet =>
      transferPow(
        pick(offer, 'projectId', 'transferId', 'accountType', 'amount', 'payAmount'),
        quiet,
      ),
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
  // the game shows the error itself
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
  Toast.show({ kind, message, duration: TOAST_SECONDS });

export const handlePurchaseProp = async (message: unknown, game: Game) => {
  try {
    const request = parseMessage(message) as Fields;
    if (request.sn) return await replyWithOutcome(PURCHASE, request.sn, game, readAvailableAmount);
    if ((await checkUser(game)) === 'failed') game.reply(PURCHASE, VERIFICATION_FAILED);
    else await handleBuyGameItem(request, game);
  } catch (failure) {
    log('=> handlePurchaseProp Error', failure);
  }
};

export const handlePurchaseMultiCurrency = async (message: unknown, game: Game) => {
  try {
    const request = parseMessage(message) as Fields;
    if (request.sn) return await replyWithOutcome(MULTI_CURRENCY_PURCHASE, request.sn, game);
    const check = await checkUser(game);
    if (check === 'failed') {
      // no toast after the user has left the game, as no verification was shown
      if (game.isOpen()) toast('offline', '指纹/面容验证失败或取消');
      return game.reply(MULTI_CURRENCY_PURCHASE, VERIFICATION_FAILED);
    }
    if (check === 'passed') toast('success', '指纹/面容验证通过');
    await fetchBuyMultiCurrencyItem(request, game);
  } catch (failure) {
    log('=> handlePurchaseMultiCurrency Error', failure);
  }
};

/** Server response only, without other fields of the failure. */
const envelopeOf = ({ code, msg, data }: Partial<ApiResponse> & RequestFailure) =>
  JSON.stringify({ code, msg, data });

/** `onFailed` may run several times before the payment is settled. */
export const handlePay = (message: unknown, { reply, isOpen }: Game) => {
  const { transactionNo, varnelOrderNo } = parseMessage(message) as Record<string, string>;
  const replyCancelled = () => reply(PAY, 'error:用户取消支付');
  if (!isOpen()) return replyCancelled();
  Payment.pay({
    transactionNo: transactionNo ?? '',
    varnelOrderNo: varnelOrderNo ?? '',
    onSuccess: answer => reply(PAY, JSON.stringify(answer)),
    onFailed: failure => reply(PAY, envelopeOf(failure)),
    onClose: replyCancelled,
  });
};
