import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { store } from '@/device/store';
import type { StoreError, StoreTransaction } from '@/device/types/payments';
import { useTranslation } from '@/localisation/i18n';
import { getProducts } from './products';
import { buy, recover, report } from './purchases';

const showAlert = (message: string) =>
  MyAlert.alert('提示', message, [{ text: '知道了', isLinearGradient: true }]);

const EARLIER_PURCHASE_PENDING = '您有未完成的订单正在处理中，请稍后再试';

type Callbacks = {
  onPurchaseSuccess: (transaction: StoreTransaction) => void;
  onPurchaseError: (error: StoreError) => void;
  /** A paid purchase was not credited yet, or the response was lost. */
  onPurchasePending: () => void;
};

/** App Store purchases for the screen that offers them. */
export const useIAP = (callbacks: Callbacks) => {
  const { t } = useTranslation();
  const { showLoading, hideLoading } = useToast();
  const products = useRequest(async () => [null, await getProducts()]);
  /** True from pressing the button until the store responds. */
  const [purchasing, setPurchasing] = useState(false);
  /** Id of the product being purchased on this screen. */
  const purchasedId = useRef<string>(undefined);
  const isReporting = useRef(false);
  const isOpen = useRef(false);
  const announcedIds = useRef(new Set<string>());

  const end = () => {
    purchasedId.current = undefined;
    isReporting.current = false;
    setPurchasing(false);
    hideLoading();
  };
  /** Both the store and the recovery can deliver a transaction, but the user is notified once. */
  const succeed = (transaction: StoreTransaction, isRecovered: boolean) => {
    if (announcedIds.current.has(transaction.id)) return;
    announcedIds.current.add(transaction.id);
    if (isRecovered) showAlert('您有一笔待处理的订单已自动完成');
    callbacks.onPurchaseSuccess(transaction);
  };

  const recoverOrders = async () => {
    const { recovered, isWaiting } = await recover();
    recovered.forEach(transaction => succeed(transaction, true));
    return isWaiting;
  };
  const start = useEffectEvent(recoverOrders);

  const handleTransaction = useEffectEvent(async (transaction: StoreTransaction) => {
    // the store can repeat a transaction that is already being reported
    const isOwn = !isReporting.current && purchasedId.current === transaction.productId;
    if (isOwn) {
      isReporting.current = true;
      showLoading(t('terminology.updatingOrder'));
    }
    const outcome = await report(transaction, !isOwn);
    if (isOwn) end();
    if (outcome.done) succeed(transaction, !isOwn);
    else if (isOwn && outcome.isOthers) showAlert(EARLIER_PURCHASE_PENDING);
    else if (isOwn) {
      showAlert(
        outcome.isUnclear
          ? t('common:error.mayHaveSucceeded')
          : `订单更新失败：${outcome.reason || '未知错误'}`,
      );
      callbacks.onPurchasePending();
    }
  });
  const handleError = useEffectEvent((error: StoreError) => {
    end();
    callbacks.onPurchaseError(error);
  });

  useEffect(() => {
    isOpen.current = true;
    void start();
    const unsubscribe = store.subscribe(
      transaction => void handleTransaction(transaction),
      error => handleError(error),
    );
    return () => {
      isOpen.current = false;
      unsubscribe();
    };
  }, []);

  return {
    products,
    purchasing,
    requestPurchase: async (productId: string) => {
      if (purchasedId.current) return;
      purchasedId.current = productId;
      setPurchasing(true);
      showLoading(t('terminology.requestingTransfer'));
      const announced = announcedIds.current.size;
      const isWaiting = await recoverOrders();
      // no new payment while an earlier one is not credited yet
      if (isWaiting) showAlert(EARLIER_PURCHASE_PENDING);
      // if it was credited only now, the user may have pressed the button because it seemed to have failed
      if (isWaiting || announcedIds.current.size > announced) return end();
      const outcome = await buy(productId, () => isOpen.current);
      if (outcome === 'opened') {
        // the transaction can arrive before the store's sheet has closed
        if (!isReporting.current) hideLoading();
        return;
      }
      end();
      if (outcome === 'no order') showAlert('创建订单失败，请稍后重试');
    },
  };
};
