import { COLORS } from '@/ui/theme/tokens';
import { useState, type ReactElement } from 'react';
import { ASSET_CODE_QEL } from '@/core/constants';
import { toPlainDecimal } from '@/core/formats/numbers';
import { useAction } from '@/core/hooks/use-action';
import type { RequestState } from '@/core/hooks/use-request';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import { useUserSettings } from '@/core/stores/settings';
import type { UserAssetRecord } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { useTheme } from '@/ui/theme/theme';
import type { OrderTerms, Ticker24h } from '../api';
import { ASKS_FIRST } from '../confirmation';
import type { TradingSession } from '../session/use-trading-session';
import { splitPair } from '../shared/currency-pair';
import { isZero } from '@/core/formats/decimals';
import type { OrderField, OrderKind } from './order-kinds';
import {
  feeOf,
  problemOf,
  requestOf,
  slideTo,
  spendable,
  typeInto,
  type OrderFields,
} from './order-rules';
import { placeOrder } from './place-order';

export type OrderFormProps = {
  /** False as soon as the sheet starts to close. */
  visible: boolean;
  tradingSession: TradingSession;
  currencyPair: string;
  ticker24h: Ticker24h | null | undefined;
  /** The user's holdings. */
  assets: RequestState<UserAssetRecord[]>;
};

const EMPTY: OrderFields = { price: '', amount: '', total: '', sliderValue: 0 };

/** State of an order form: fields, derived amounts and submission. */
export const useTradeData = (
  kind: OrderKind,
  props: OrderFormProps,
  renderModalContent: () => ReactElement,
) => {
  const { t, text } = useTranslation('trade');
  const { theme, primary } = useTheme();
  const { ToastSuccess, ToastFail } = useToast();
  const { tradeSettings } = useUserSettings();
  const { tradingSession, currencyPair, ticker24h, assets } = props;
  const { direction, orderType } = kind;
  const { base, quote } = splitPair(currencyPair);
  const isBuy = direction === 0;
  const color = isBuy ? primary : theme.lowColor;
  const action = t(isBuy ? 'market.trade.buyAction' : 'market.trade.sellAction', { unit: base });

  const availableAmount = spendable(assets.data ?? [], direction, currencyPair);
  const isInsufficient = isZero(availableAmount);

  const [entered, setEntered] = useState(EMPTY);
  /** Whether the slider was used last. The amounts then follow the balance, which an order or a reload changes. */
  const [isSlid, setSlid] = useState(false);
  const fields = isSlid ? slideTo(kind, entered, entered.sliderValue, availableAmount) : entered;
  const type = (field: OrderField, value: string) => {
    setEntered(typeInto(kind, fields, field, value));
    setSlid(false);
  };

  const [ticker, setTicker] = useState<OrderFormProps['ticker24h']>();
  if (ticker !== ticker24h) {
    // prefill an empty price field with the market price
    setTicker(ticker24h);
    const price = ticker24h?.currentPrice;
    if (price && !fields.price) type('price', toPlainDecimal(price));
  }

  const isStillThere = useStillThere(useScreenFocus() && props.visible);

  /** Returns whether the order is valid. If not, a toast says why. */
  const validateOrder = (order: OrderTerms) => {
    const problem = problemOf(order, tradingSession.getCurrentSession(), availableAmount);
    if (problem) ToastFail(text(problem[0], undefined, problem[1]));
    return !problem;
  };

  /** Validates the order again with fresh trading hours and price limits before sending it. */
  const save = useAction(async (order: OrderTerms, isWanted: () => boolean = () => true) => {
    if (!isStillThere()) return;
    const snapshot = await tradingSession.refresh();
    if (!isStillThere() || !isWanted()) return;
    if (!snapshot) return ToastFail(t('market.session.loadFailed'));
    if (!validateOrder(order)) return;

    const isWantedStill = () => isStillThere() && isWanted();
    const [failure] = await placeOrder(order, action, isWantedStill);
    // the order may exist even if the response was lost
    if (!failure?.isUnsent) void assets.reload();
    if (!failure) {
      ToastSuccess(t('market.trade.submitSuccess'));
      // keep the fields if the user has already edited them for another order
      setEntered(old => (old === entered ? { ...EMPTY, price: old.price } : old));
      return;
    }
    // the request layer shows all other errors
    if (failure.lacksData) {
      ToastFail(failure.message || failure.msg || text('common:error.mayHaveSucceeded'), 6);
    }
    // another form may already be using the session
    if (!isStillThere()) return;
    tradingSession.invalidate();
    await tradingSession.refresh();
  });

  const submit = useAction(async () => {
    if (save.busy) return;
    const order = requestOf(kind, fields, currencyPair);
    if (!validateOrder(order)) return;
    captureAct(...kind.event, {
      currency_pair: currencyPair,
      direction,
      price: Number(fields.price),
      amount: order.amount,
      quantity: order.quantity,
    });
    const { limitPrompt, marketPrompt } = tradeSettings;
    if ((orderType === 1 ? limitPrompt : marketPrompt) !== ASKS_FIRST) return save.run(order);
    MyAlert.alert(t('market.confirm.confirmInfo'), renderModalContent(), [
      { text: t('market.confirm.cancel'), style: { flex: 0.7 } },
      {
        text: t(isBuy ? 'market.confirm.confirmBuy' : 'market.confirm.confirmSell'),
        style: { backgroundColor: color, paddingHorizontal: 8 },
        textStyle: { color: isBuy ? theme.textColor : COLORS.page },
        onPress: isWanted => save.run(order, isWanted),
      },
    ]);
  });

  const { status, window } = tradingSession;
  const isLoading = save.busy || submit.busy;
  const isKnown = assets.data !== undefined;
  const submitButtonText = () => {
    if (status === 'loading' || (!isKnown && assets.loading)) return t('market.session.loading');
    if (status === 'error' || !isKnown) return t('market.session.unavailable');
    if (!window?.isOpen) return t('market.session.closed');
    const spent = isBuy ? ASSET_CODE_QEL : base;
    if (isInsufficient) return t('market.trade.insufficient', { unit: spent });
    return action;
  };

  return {
    base,
    quote,
    color,
    fields,
    /** Undefined until it is known. */
    availableAmount: isKnown ? availableAmount : undefined,
    serviceCharge: feeOf(kind, fields),
    isLoading,
    isDisabled: isInsufficient || isLoading || status !== 'ready' || !window?.isOpen,
    submitButtonText: submitButtonText(),
    type,
    slide: (sliderValue: number) => {
      setEntered(old => ({ ...old, sliderValue }));
      setSlid(true);
    },
    handleCreateOrder: submit.run,
  };
};
