import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { QUIET } from '@/core/request/carry-out';
import type { ApiResponse, RequestFailure } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { subscribeForeground } from '@/device/app-state';
import { useTranslation } from '@/localisation/i18n';
import { queryOrderInfo, type OrderNumbers, type QelPayOrder } from './api';
import { getOrderStatusByCode, orderStatusName } from './order-status';
import { PaymentMessageBox } from './payment-message-box';

/** Shown for orders without a merchant name. */
export const DEFAULT_MERCHANT_NAME = '栎沣商户';

const POLL_INTERVAL_MS = 2000;

/** Polling stops when the login has ended. */
const hasLogin = () => Boolean(useUserInfo.getState().token);

type PaymentState = {
  /** The order is loading, or its payment is in progress. */
  pageLoading: boolean;
  /** The password prompt is open. */
  popupVisible: boolean;
  statusText: string;
  order?: QelPayOrder;
  result?: 'success' | 'failed';
};

type Options = OrderNumbers & {
  onSuccess?: (answer: ApiResponse) => void;
  onFailed?: (answer: ApiResponse | RequestFailure) => void;
  /** The user leaves the cashier. */
  onAbandon?: () => void;
};

/**
 * Loads a merchant order and polls it until it is paid or has failed. Use a new instance for each order, so that
 * no state of the previous one remains.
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
  const isAccepted = useRef(false);
  /** Number of the latest query. Responses to older ones are dropped. */
  const latestQuery = useRef(0);

  const stopPolling = () => clearTimeout(poll.current);
  const pollLater = () => {
    stopPolling();
    poll.current = setTimeout(() => void getOrderDetail(true), POLL_INTERVAL_MS);
  };

  const show = (answer: ApiResponse<QelPayOrder>) => {
    stopPolling();
    const { data: order } = answer;
    if (!order) return change({ pageLoading: false });
    // the platform may list an accepted payment late: don't ask for the password again
    const isLate = isAccepted.current && order.orderStatus === 'W';
    const code = isLate ? 'P' : order.orderStatus;
    const status = getOrderStatusByCode(code);
    const known = {
      order: {
        ...order,
        orderStatus: code,
        merchantName: order.merchantName || DEFAULT_MERCHANT_NAME,
        status,
      },
      ...(status !== undefined && { statusText: orderStatusName(status) }),
      pageLoading: false,
      popupVisible: false,
      result: undefined,
    };
    switch (code) {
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
    const query = ++latestQuery.current;
    if (!isPoll) change({ pageLoading: true, result: undefined });
    const [failure, answer] = await queryOrderInfo({ transactionNo, varnelOrderNo });
    if (!isOpen.current || query !== latestQuery.current) return;
    if (answer) return show(answer);
    options.onFailed?.(failure);
    // only the query has failed, not the payment
    if (isPoll && hasLogin()) return pollLater();
    change({ result: 'failed', pageLoading: false });
  };

  const start = useEffectEvent(() => {
    if (transactionNo && varnelOrderNo) void getOrderDetail();
  });
  const pollAgain = useEffectEvent(() => {
    if (state.order?.orderStatus === 'P' && hasLogin()) void getOrderDetail(true);
  });
  useEffect(() => {
    isOpen.current = true;
    start();
    const unsubscribe = subscribeForeground(foreground => {
      if (foreground) pollAgain();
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
    /** Reloads the order, and shows it if it is no longer unpaid. */
    refresh: async () => {
      const query = ++latestQuery.current;
      const [, answer] = await queryOrderInfo({ transactionNo, varnelOrderNo }, QUIET);
      const isNewest = isOpen.current && query === latestQuery.current;
      if (isNewest && answer?.data && answer.data.orderStatus !== 'W') show(answer);
    },
    /** Polls the order after an accepted payment, until the outcome is known. */
    pollOutcome: () => {
      if (!isOpen.current) return;
      isAccepted.current = true;
      const statusText = t('terminology.queryTransferResult');
      change({ popupVisible: false, pageLoading: true, statusText });
      void getOrderDetail(true);
    },
    /** Leaves the cashier. Asks for confirmation if the order can still be paid. */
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
