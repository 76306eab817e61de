import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { store } from '@/device/store';
import type { StoreError, StoreTransaction } from '@/device/types';
import { useTranslation } from '@/localisation/i18n';
import { buy, getProducts, recover, report, type IAPProduct } from './purchases';

const tell = (message: string) =>
  MyAlert.alert('提示', message, [{ text: '知道了', isLinearGradient: true }]);

const EARLIER_WAITS = '您有未完成的订单正在处理中，请稍后再试';

type Callbacks = {
  onPurchaseSuccess: (transaction: StoreTransaction) => void;
  onPurchaseError: (error: StoreError) => void;
};

/** Purchases in the App Store, for the screen that offers them. */
export const useIAP = (callbacks: Callbacks) => {
  const { t } = useTranslation();
  const { showLoading, hideLoading } = useToast();
  const [products, setProducts] = useState<IAPProduct[]>([]);
  /** From the press to the store's answer. */
  const [purchasing, setPurchasing] = useState(false);
  /** The product that was asked for here. */
  const wanted = useRef<string>(undefined);
  const isReporting = useRef(false);
  const isOpen = useRef(false);
  const told = useRef(new Set<string>());

  const end = () => {
    wanted.current = undefined;
    isReporting.current = false;
    setPurchasing(false);
    hideLoading();
  };
  /** However often the store and the recovery tell of it, the user hears once. */
  const succeed = (transaction: StoreTransaction, isRecovered: boolean) => {
    if (told.current.has(transaction.id)) return;
    told.current.add(transaction.id);
    if (isRecovered) tell('您有一笔待处理的订单已自动完成');
    callbacks.onPurchaseSuccess(transaction);
  };

  const recoverOrders = async () => {
    const { recovered, isWaiting } = await recover();
    for (const transaction of recovered) succeed(transaction, true);
    return isWaiting;
  };
  const start = useEffectEvent(recoverOrders);

  const take = useEffectEvent(async (transaction: StoreTransaction) => {
    const isOwn = wanted.current === transaction.productId;
    if (isOwn) {
      isReporting.current = true;
      showLoading(t('terminology.updatingOrder'));
    }
    const outcome = await report(transaction, !isOwn);
    if (isOwn) end();
    if (outcome.done) succeed(transaction, !isOwn);
    else if (isOwn && outcome.isOthers) tell(EARLIER_WAITS);
    else if (isOwn) tell(`订单更新失败：${outcome.reason || '未知错误'}`);
  });
  const fail = useEffectEvent((error: StoreError) => {
    end();
    callbacks.onPurchaseError(error);
  });

  useEffect(() => {
    isOpen.current = true;
    void start();
    const unsubscribe = store.subscribe(
      transaction => void take(transaction),
      error => fail(error),
    );
    return () => {
      isOpen.current = false;
      unsubscribe();
    };
  }, []);

  return {
    products,
    purchasing,
    refreshInventory: async () => setProducts(await getProducts()),
    requestPurchase: async (productId: string) => {
      if (wanted.current) return;
      wanted.current = productId;
      setPurchasing(true);
      showLoading(t('terminology.requestingTransfer'));
      // nobody pays again while what they have paid for is not credited
      if (await recoverOrders()) {
        end();
        return tell(EARLIER_WAITS);
      }
      const outcome = await buy(productId, () => isOpen.current);
      if (outcome === 'asked') {
        // the store's answer may have come before its sheet has gone
        if (!isReporting.current) hideLoading();
        return;
      }
      end();
      if (outcome === 'no order') tell('创建订单失败，请稍后重试');
    },
  };
};
