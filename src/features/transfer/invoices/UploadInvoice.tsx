import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import type { RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { FileTiles, type Change } from '@/media/upload/FileTiles';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { SheetScrollView } from '@/ui/overlays/SheetScrollView';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import {
  getInvoiceDetail,
  INVOICE_STATUS,
  saveInvoiceUrl,
  type InvoiceRecord,
  type WithdrawalOrder,
} from '../api';
import { RemarkField } from '../shared/RemarkField';
import { WithdrawalStatusEnum } from '../shared/withdrawal-codes';
import { InvoiceInfo } from './InvoiceInfo';

/** The platform's company, which invoices for withdrawals must be issued to. */
const WITHDRAW_INVOICE_HEADER = {
  invoiceTypeDesc: '电子普通发票或电子专用增值发票',
  headerTypeDesc: '企业',
  headerName: '檀屿朗禾科技有限公司',
  taxId: '92370211KX7TPB4H58',
};

const TILE_SIZE = 74;

type Props = {
  data: WithdrawalOrder;
  visible: boolean;
  /** Called when the user closes the sheet, and after the files were saved. */
  onClose: () => void;
};

/** The user's invoice for a withdrawal: the data it must contain, and its files or an upload form. */
export function UploadInvoice({ data, visible, onClose }: Props) {
  const { t } = useTranslation('payment');
  const { height } = useWindowDimensions();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [record, setRecord] = useState<InvoiceRecord>();
  /** Error of loading the files uploaded earlier. */
  const [error, setError] = useState<RequestFailure>();
  const [paths, setPaths] = useState<readonly string[]>([]);
  const [remark, setRemark] = useState('');
  /** The user's changes to the files since the sheet opened. */
  const changes = useRef<Change[]>([]);
  const canUpload =
    data.invoiceStatus === INVOICE_STATUS.pending || data.status === WithdrawalStatusEnum.REJECTED;
  const isUploaded = data.invoiceStatus === INVOICE_STATUS.available;

  const read = async () => {
    const [failure, found] = await getInvoiceDetail(data.id);
    setError(failure ?? undefined);
    if (!found) return;
    setRecord(found);
    // repeat the changes that the user made before the response arrived
    const uploaded: readonly string[] = found.invoiceFileUrls ?? [];
    setPaths(changes.current.reduce((files, change) => change(files), uploaded));
  };
  const open = useEffectEvent(() => {
    changes.current = [];
    void read();
  });
  useEffect(() => {
    if (visible) open();
  }, [visible]);

  const upload = useAction(async () => {
    if (!paths.length) return ToastFail(t('withdrawDetail.uploadAtLeastOne'));
    showLoading(t('withdrawDetail.uploading'));
    const hasFiles = (invoice?: InvoiceRecord) =>
      String(invoice?.invoiceFileUrls) === String(paths);
    const [failure] = await carryOut(
      quiet => saveInvoiceUrl({ businessId: data.id, remark, urls: [...paths] }, quiet),
      // a change of only the remark can't be checked
      async quiet => !hasFiles(record) && hasFiles((await getInvoiceDetail(data.id, quiet))[1]),
    );
    hideLoading();
    if (failure) return;
    ToastSuccess(t('withdrawDetail.uploadSuccess'));
    onClose();
  });

  const value = (name: keyof typeof WITHDRAW_INVOICE_HEADER) =>
    record?.[name] || WITHDRAW_INVOICE_HEADER[name];
  const rows = [
    [t('withdrawDetail.invoiceType'), value('invoiceTypeDesc')],
    [t('withdrawDetail.invoiceHeader'), value('headerTypeDesc')],
    [t('withdrawDetail.headerName'), value('headerName')],
    [t('withdrawDetail.taxId'), value('taxId')],
  ] as const;
  return (
    <BasePopup
      visible={visible}
      title={t(canUpload ? 'withdrawDetail.uploadInvoice' : 'withdrawDetail.invoiceDetail')}
      closeOnClickModal={false}
      onClose={onClose}
      containerStyle={{ height: height * 0.85 }}
    >
      <SheetScrollView contentContainerStyle={styles.body}>
        {rows.map(([title, shown]) => (
          <InvoiceInfo key={title} inline required={false} fontSize={14} title={title}>
            {shown}
          </InvoiceInfo>
        ))}
        {isUploaded && <ReloadLine requests={[{ error, reload: read }]} />}
        {canUpload ? (
          <View style={styles.form}>
            <RemarkField
              value={remark}
              onChangeText={setRemark}
              accessibilityLabel={t('withdrawDetail.invoiceRemarkPlaceholder')}
              placeholder={t('withdrawDetail.invoiceRemarkPlaceholder')}
              style={styles.remark}
            />
            <ThemeAppText fontSize={12} tone="secondary">
              {t('withdrawDetail.uploadInvoiceTip')}
            </ThemeAppText>
            <FileTiles
              paths={paths}
              kinds={['image', 'pdf']}
              size={TILE_SIZE}
              onChange={change => {
                changes.current.push(change);
                setPaths(change);
              }}
            />
            <Button
              fill
              type="primary"
              size="large"
              rounded
              // saving replaces the earlier files, so they must be loaded first
              disabled={isUploaded && !record}
              loading={upload.busy}
              onPress={upload.run}
            >
              {t('withdrawDetail.uploadInvoice')}
            </Button>
          </View>
        ) : (
          isUploaded && (
            <View style={styles.tiles}>
              {record?.invoiceFileUrls?.map(path => (
                <MinioFile key={path} uri={path} width={TILE_SIZE} height={TILE_SIZE} previewer />
              ))}
            </View>
          )
        )}
      </SheetScrollView>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 16, paddingBottom: 16 },
  form: { gap: 16 },
  remark: { height: 80 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
