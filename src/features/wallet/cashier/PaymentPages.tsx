import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSingapore } from '@/core/environments';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Loading } from '@/ui/Loading';
import { BrandLogo } from '@/ui/pictures/Brand';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { ContentPlaceholder } from '@/ui/widgets/ContentPlaceholder';
import { StatusTag } from '@/ui/widgets/StatusTag';
import { Amount } from './Amount';
import { PaymentPopup, type PaymentPopupProps } from './PaymentPopup';
import type { OrderNumbers, QelPayOrder } from './api';
import { DEFAULT_MERCHANT_NAME, usePaymentLogic } from './use-payment-logic';

export type PaymentHandle = { leave: () => void };

type Props = Parameters<typeof usePaymentLogic>[0] & {
  ref?: Ref<PaymentHandle>;
  /** True while the cashier slides out. No payment can start then. */
  leaving?: boolean;
  onSend?: PaymentPopupProps['onSend'];
};

/** Cashier content for one order, used by the overlay and by the page `Payment`. */
export function PaymentPages({ ref, leaving = false, ...props }: Props) {
  const { transactionNo, varnelOrderNo } = props;
  const logic = usePaymentLogic(props);
  useImperativeHandle(ref, () => ({ leave: logic.handleAbandonPay }));
  const { order, result, handleAbandonPay } = logic;
  // an order that failed to load has neither a merchant nor an amount to show
  const hasNoResult = !result || (!order && !logic.statusText);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: '', onGoBack: handleAbandonPay }}>
      {hasNoResult && (
        <PaymentStatus {...logic} onRefresh={logic.getOrderDetail} onLeave={handleAbandonPay} />
      )}
      {!hasNoResult && result && (
        <PaymentResult {...logic} result={result} onBack={handleAbandonPay} />
      )}
      {order && (
        <PaymentPopup
          visible={logic.popupVisible && !result && !leaving}
          order={order}
          params={{ transactionNo, varnelOrderNo } satisfies OrderNumbers}
          onClose={handleAbandonPay}
          onSend={props.onSend}
          onPaid={logic.pollOutcome}
          onRefused={logic.refresh}
        />
      )}
    </SafeAreaViewPage>
  );
}

type StatusProps = {
  pageLoading: boolean;
  order?: QelPayOrder;
  statusText: string;
  onRefresh: () => void;
  onLeave: () => void;
};

function PaymentStatus({ pageLoading, order, statusText, onRefresh, onLeave }: StatusProps) {
  if (pageLoading || order) {
    return (
      <View style={styles.logo}>
        <BrandLogo latin={isSingapore} />
        {pageLoading && <Loading text={statusText || 'loading...'} />}
      </View>
    );
  }
  return (
    <ContentPlaceholder fill emptyText="订单加载失败" onCancel={onLeave} onReload={onRefresh} />
  );
}

type ResultProps = {
  result: 'success' | 'failed';
  order?: QelPayOrder;
  statusText: string;
  onBack: () => void;
};

function PaymentResult({ result, order, statusText, onBack }: ResultProps) {
  const { t } = useTranslation('payment');
  const isPaid = result === 'success';
  const text = isPaid ? t('recharge.paySuccess') : statusText;
  let note: ReactNode;
  if (!isPaid && order?.isReCharge) {
    note = (
      <ThemeAppText bold tone="error" style={styles.note}>
        {t('common:terminology.insufficientQel')}
      </ThemeAppText>
    );
  }
  return (
    <View style={styles.result}>
      {text !== '' && (
        <StatusTag type={isPaid ? 'success' : 'failed'} icon align="center">
          {text}
        </StatusTag>
      )}
      {order && (
        <View style={styles.order}>
          <ThemeAppText fontSize={18} bold style={styles.name}>
            {order.merchantName || DEFAULT_MERCHANT_NAME}
          </ThemeAppText>
          <Amount value={order.amount} fontSize={40} />
        </View>
      )}
      {note}
      <Button fill size="large" rounded onPress={onBack} containerStyle={styles.back}>
        返回
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center', paddingTop: 100, gap: 48 },
  result: { flex: 1, paddingTop: 80, paddingHorizontal: 16, paddingBottom: 24 },
  order: { alignItems: 'center', gap: 8, marginTop: 32 },
  name: { textAlign: 'center' },
  note: { marginTop: 16, textAlign: 'center' },
  back: { marginTop: 'auto' },
});
