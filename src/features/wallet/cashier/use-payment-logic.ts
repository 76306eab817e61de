import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { QUIET } from '@/core/request/carry-out';
import type { ApiResponse, RequestFailure } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { subscribeForeground } from '@/device/app-state';
import { useTranslation } from '@/localisation/i18n';
import { queryOrderInfo, type OrderNumbers, type QelPayOrder } from './api';
import { getOrderStatusByCode, orderStatusName } from './order-status';
import { PaymentMessageBox } from './payment-message-box';

/** Stands where an order names no merchant. */
export const DEFAULT_MERCHANT_NAME = '栎沣商户';

/** From one answer to the next question. */
const POLL_MS = 2000;

/** Without one no answer will come. */
const hasLogin = () => Boolean(useUserInfo.getState().token);

type PaymentState = {
  /** The order is being read, or its payment is on its way. */
  pageLoading: boolean;
  /** The password is asked for. */
  popupVisible: boolean;
  statusText: string;
  order?: QelPayOrder;
  result?: 'success' | 'failed';
};

type Options = OrderNumbers & {
  onSuccess?: (answer: ApiResponse) => void;
  onFailed?: (answer: ApiResponse | RequestFailure) => void;
  /** The user leaves. */
  onAbandon?: () => void;
};

/**
 * Follows one merchant order until it is paid or has failed. Another order needs another instance: nothing of
 * the one before may be left.
 */
export const usePaymentLogic = (options: Options) => {
  const { t } = useTranslation();
  const { transactionNo, varnelOrderNo } = options;
  const [state, setState] = useState<PaymentState>({
    pageLoading: false,
    popupVisible: false,
    statusText: '',
  });
  const change = (part: Partial<PaymentState>) => setState(old => ({ ...old, ...part }));
  const poll = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isOpen = useRef(false);
  /** Counts the questions: only the answer to the newest one counts. */
  const turn = useRef(0);

  const stopPolling = () => clearTimeout(poll.current);
  const pollLater = () => {
    stopPolling();
    poll.current = setTimeout(() => void getOrderDetail(true), POLL_MS);
  };

  const take = (answer: ApiResponse<QelPayOrder>) => {
    stopPolling();
    const { data: order } = answer;
    if (!order) return change({ pageLoading: false });
    const letter = order.orderStatus;
    const status = getOrderStatusByCode(letter);
    const known = {
      order: { ...order, merchantName: order.merchantName || DEFAULT_MERCHANT_NAME, status },
      ...(status !== undefined && { statusText: orderStatusName(status) }),
      pageLoading: false,
      popupVisible: false,
      result: undefined,
    };
    switch (letter) {
      case 'W':
        return change({ ...known, popupVisible: true });
      case 'P':
        pollLater();
        return change({
          ...known,
          pageLoading: true,
          statusText: t('terminology.queryTransferResult'),
        });
      case 'S':
        change({ ...known, result: 'success' });
        return options.onSuccess?.(answer);
      default:
        change({ ...known, result: 'failed' });
        return options.onFailed?.(answer);
    }
  };

  const getOrderDetail = async (isPoll = false) => {
    if (!transactionNo || !varnelOrderNo) {
      return change({ statusText: '订单信息异常，请联系客服', result: 'failed' });
    }
    const own = ++turn.current;
    if (!isPoll) change({ pageLoading: true, result: undefined });
    const [failure, answer] = await queryOrderInfo({ transactionNo, varnelOrderNo });
    if (!isOpen.current || own !== turn.current) return;
    if (answer) return take(answer);
    change({ result: 'failed', pageLoading: false });
    options.onFailed?.(failure);
    if (isPoll && hasLogin()) pollLater();
  };

  const start = useEffectEvent(() => {
    if (transactionNo && varnelOrderNo) void getOrderDetail();
  });
  const comeBack = useEffectEvent(() => {
    if (state.order?.orderStatus === 'P' && hasLogin()) void getOrderDetail(true);
  });
  useEffect(() => {
    isOpen.current = true;
    start();
    const unsubscribe = subscribeForeground(foreground => {
      if (foreground) comeBack();
    });
    return () => {
      isOpen.current = false;
      clearTimeout(poll.current);
      PaymentMessageBox.hide();
      unsubscribe();
    };
  }, []);

  return {
    ...state,
    getOrderDetail: () => void getOrderDetail(),
    /** Shows an order that no longer waits for payment as it stands. */
    refresh: async () => {
      const own = ++turn.current;
      const [, answer] = await queryOrderInfo({ transactionNo, varnelOrderNo }, QUIET);
      const isNewest = isOpen.current && own === turn.current;
      if (isNewest && answer?.data && answer.data.orderStatus !== 'W') take(answer);
    },
    /** The password was taken: what follows is up to the platform, and is asked for until it is known. */
    follow: () => {
      if (!isOpen.current) return;
      change({ popupVisible: false, pageLoading: true });
      void getOrderDetail(true);
    },
    /** The one way out; a payment that can still be made is asked about. */
    handleAbandonPay: () => {
      if (state.result || !state.order) return options.onAbandon?.();
      PaymentMessageBox.show({
        title: '是否放弃本次付款',
        message: t('terminology.finishTransfer'),
        buttons: [
          { text: '放弃', onPress: () => options.onAbandon?.() },
          { text: '继续付款', type: 'primary' },
        ],
      });
    },
  };
};
