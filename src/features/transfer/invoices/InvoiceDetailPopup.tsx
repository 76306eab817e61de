import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { SimpleBasePopup } from '@/ui/overlays/BasePopup';
import { RequestEmpty } from '@/ui/RequestView';
import { getInvoiceDetail, type QelTransfer } from '../api';
import { InvoiceInfo } from './InvoiceInfo';
import { HEADER_TYPE } from './InvoiceTypeCategory';

type Props = { data: Pick<QelTransfer, 'id'>; visible: boolean; onClose: () => void };

/** Invoice issued by the platform for a transfer. */
export function InvoiceDetailPopup({ data, visible, onClose }: Props) {
  const { t } = useTranslation('payment');
  const invoice = useRequest(() => getInvoiceDetail(data.id), [data.id]);
  const record = invoice.data;
  const row = (title: string, value?: string) => (
    <InvoiceInfo inline required={false} fontSize={14} title={title}>
      {value || '-'}
    </InvoiceInfo>
  );
  return (
    <SimpleBasePopup
      visible={visible}
      title={t('transferRecord.invoice.detailTitle')}
      onClose={onClose}
    >
      {!record && <RequestEmpty request={invoice} style={styles.body} />}
      {record && (
        <View style={styles.body}>
          {row(t('transferRecord.invoice.type'), record.invoiceTypeDesc)}
          {row(t('transferRecord.invoice.header'), record.headerTypeDesc)}
          {row(t('transferRecord.invoice.headerName'), record.headerName)}
          {record.headerType !== HEADER_TYPE.individual &&
            row(t('transferRecord.invoice.taxId'), record.taxId)}
          {record.invoiceFileUrl && (
            <InvoiceInfo
              inline
              required={false}
              fontSize={14}
              title={t('transferRecord.invoice.invoiceFile')}
            >
              <MinioFile uri={record.invoiceFileUrl} width={130} height={130} previewer />
            </InvoiceInfo>
          )}
        </View>
      )}
    </SimpleBasePopup>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: 16, paddingBottom: 16 } });
