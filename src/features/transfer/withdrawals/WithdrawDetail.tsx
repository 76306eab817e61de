import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { inQel } from '@/core/formats/numbers';
import { useRefreshSender } from '@/core/events';
import { useRequest, type RequestState } from '@/core/hooks/use-request';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useRouteParams } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Divider } from '@/ui/decorations/Divider';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { DataItem } from '@/ui/widgets/DataItem';
import { getWithdrawalOrderPage, INVOICE_STATUS, type WithdrawalOrder } from '../api';
import { UploadInvoice } from '../invoices/UploadInvoice';
import { WithdrawalStatusEnum } from '../shared/withdrawal-codes';
import { orderRows } from './order-rows';

/** Details of a withdrawal, with the user's invoice for it. */
export function WithdrawDetail() {
  const { t } = useTranslation('payment');
  const { id } = useRouteParams<'WithdrawDetail'>();
  useRefreshSender('WITHDRAW_LIST_REFRESH_ITEM', { id });
  const orders = useRequest(() => getWithdrawalOrderPage({ current: 1, size: 10, id }), [id], {
    when: Boolean(id),
  });
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('withdrawDetail.navTitle') }}>
      <RequestView
        request={orders}
        isEmpty={page => !page.records?.[0]}
        loadingText={t('withdrawDetail.loading')}
      >
        {page => <Content order={page.records[0] as WithdrawalOrder} request={orders} />}
      </RequestView>
    </SafeAreaViewPage>
  );
}

type Props = { order: WithdrawalOrder; request: RequestState<unknown> };

function Content({ order, request }: Props) {
  const { t } = useTranslation('payment');
  const { primary } = useTheme();
  const { ToastFail } = useToast();
  const { dict, failed } = useSystemDict('WITHDRAW_AUDIT_STATUS');
  const [open, setOpen] = useState(false);
  const status = dict.find(({ value }) => value === order.status);
  const isRejected = order.status === WithdrawalStatusEnum.REJECTED;
  const label =
    order.invoiceStatus === INVOICE_STATUS.pending
      ? 'uploadInvoice'
      : isRejected && order.invoiceStatus === INVOICE_STATUS.available
        ? 'reUploadInvoice'
        : 'viewInvoice';
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <ReloadLine requests={[request, failed]} />
        <RadialGradientCanvas containerStyle={styles.card}>
          <View style={styles.head}>
            <ThemeAppText fontSize={20} bold color={primary}>
              {inQel(order.amount)}
            </ThemeAppText>
            <ThemeAppText color={status?.color}>{status?.label}</ThemeAppText>
          </View>
          {Object.values(orderRows(t, order)).map(([title, value]) => (
            <DataItem key={title} title={title} value={value} />
          ))}
          {isRejected && order.reviewComments && (
            <>
              <Divider margin={8} />
              <DataItem title={t('withdrawDetail.rejectReason')} value={order.reviewComments} />
            </>
          )}
        </RadialGradientCanvas>
      </ScrollView>
      <View style={styles.footer}>
        {order.contractTemplatePath && (
          <Button
            type="default"
            size="large"
            rounded
            containerStyle={styles.button}
            style={[styles.outlined, { borderColor: primary }]}
            textStyle={{ color: primary }}
            onPress={() => ToastFail(t('withdrawDetail.contractTip'))}
          >
            {t('withdrawDetail.viewContract')}
          </Button>
        )}
        <Button
          type="primary"
          size="large"
          rounded
          containerStyle={styles.button}
          onPress={() => setOpen(true)}
        >
          {t(`withdrawDetail.${label}`)}
        </Button>
      </View>
      <UploadInvoice
        data={order}
        visible={open}
        onClose={() => {
          setOpen(false);
          // the invoice may have been saved even if the response was lost
          void request.reload();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { gap: 4 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 16, paddingBottom: 12 },
  footer: { flexDirection: 'row', gap: 12, padding: 16 },
  button: { flex: 1 },
  outlined: { borderWidth: 1, backgroundColor: 'transparent' },
});
