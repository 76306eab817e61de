import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { TextField } from '@/ui/inputs/TextField';
import { SimpleBasePopup } from '@/ui/overlays/BasePopup';
import { SheetScrollView } from '@/ui/overlays/SheetScrollView';
import { useTheme } from '@/ui/theme/theme';
import {
  applyInvoiceRecord,
  getReceiveTransferRecords,
  INVOICE_STATUS,
  type QelTransfer,
} from '../api';
import { InvoiceInfo } from './InvoiceInfo';
import { InvoiceNotice } from './InvoiceNotice';
import { HEADER_TYPE, InvoiceTypeCategory } from './InvoiceTypeCategory';

/** Transaction type of transfers between users. */
const TRANSFER_BETWEEN_USERS = 10;

type Props = {
  data: Pick<QelTransfer, 'id'>;
  visible: boolean;
  onClose: () => void;
  onSuccess: () => void;
  /** Reloads the transfer. */
  onFailure: () => Promise<void>;
};

/** Form for requesting an invoice for a received transfer. */
export function InvoiceApplyPopup({ data, visible, onClose, onSuccess, onFailure }: Props) {
  const { t } = useTranslation('payment');
  const { bg, primary } = useTheme();
  const { height } = useWindowDimensions();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [form, setForm] = useState({
    invoiceType: 1,
    headerType: HEADER_TYPE.enterprise as number,
    headerName: '',
    taxId: '',
  });
  const change = (part: Partial<typeof form>) => setForm(old => ({ ...old, ...part }));
  const isIndividual = form.headerType === HEADER_TYPE.individual;

  const apply = async () => {
    showLoading(t('transferRecord.invoice.applying'));
    const application = { businessId: data.id, transactionType: TRANSFER_BETWEEN_USERS, ...form };
    const query = { current: 1, size: 1, transferId: data.id, id: '' } as const;
    const [failure] = await carryOut(
      quiet => applyInvoiceRecord(application, quiet),
      async quiet => {
        const [, page] = await getReceiveTransferRecords(query, quiet);
        return (page?.records?.[0]?.invoiceStatus ?? INVOICE_STATUS.none) > INVOICE_STATUS.none;
      },
    );
    hideLoading();
    if (failure) return onFailure();
    ToastSuccess(t('transferRecord.invoice.applySuccess'));
    onSuccess();
  };
  const submit = () => {
    if (!form.headerName) return ToastFail(t('transferRecord.invoice.headerNamePlaceholder'));
    if (!isIndividual && !form.taxId) {
      return ToastFail(t('transferRecord.invoice.taxIdPlaceholder'));
    }
    MyAlert.alert(t('transferRecord.invoice.applyNotice'), <InvoiceNotice />, [
      { text: t('transfer.userSelector.close') },
      {
        text: t('transferRecord.invoice.know'),
        style: { backgroundColor: primary },
        textStyle: { color: '#FFFFFF' },
        onPress: apply,
      },
    ]);
  };
  return (
    <SimpleBasePopup
      visible={visible}
      title={t('transferRecord.invoice.applyTitle')}
      onClose={onClose}
      containerStyle={{ height: height * 0.86 }}
    >
      <SheetScrollView
        style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}
        contentContainerStyle={styles.rows}
      >
        <InvoiceInfo title={t('transferRecord.invoice.type')}>
          <InvoiceTypeCategory
            value={form.invoiceType}
            setValue={invoiceType => change({ invoiceType })}
          />
        </InvoiceInfo>
        <InvoiceInfo title={t('transferRecord.invoice.header')}>
          <InvoiceTypeCategory
            type="type"
            value={form.headerType}
            setValue={headerType =>
              change(
                headerType === HEADER_TYPE.individual ? { headerType, taxId: '' } : { headerType },
              )
            }
          />
        </InvoiceInfo>
        <InvoiceInfo title={t('transferRecord.invoice.headerName')}>
          <TextField
            value={form.headerName}
            onChangeText={headerName => change({ headerName })}
            placeholder={t('transferRecord.invoice.headerNamePlaceholder')}
            style={{ backgroundColor: bg.bgColorPrimary }}
          />
        </InvoiceInfo>
        {!isIndividual && (
          <InvoiceInfo title={t('transferRecord.invoice.taxId')}>
            <TextField
              value={form.taxId}
              onChangeText={taxId => change({ taxId })}
              placeholder={t('transferRecord.invoice.taxIdPlaceholder')}
              style={{ backgroundColor: bg.bgColorPrimary }}
            />
          </InvoiceInfo>
        )}
      </SheetScrollView>
      <Button fill size="large" rounded onPress={submit} containerStyle={styles.submit}>
        {t('transferConfirm.confirmBtn')}
      </Button>
    </SimpleBasePopup>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, borderRadius: 16 },
  rows: { minHeight: 400, padding: 16, paddingBottom: 0 },
  submit: { marginVertical: 16, paddingHorizontal: 16 },
});
