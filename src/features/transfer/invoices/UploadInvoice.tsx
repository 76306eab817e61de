import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import type { RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { FileTiles, type Change } from '@/media/upload/FileTiles';
import { AppTextInput } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getInvoiceDetail, saveInvoiceUrl, type InvoiceRecord, type WithdrawalOrder } from '../api';
import { InvoiceInfo } from './InvoiceInfo';

/** Whom invoices of withdrawals are made out to. */
const WITHDRAW_INVOICE_HEADER = {
  invoiceTypeDesc: '电子普通发票或电子专用增值发票',
  headerTypeDesc: '企业',
  headerName: '檀屿朗禾科技有限公司',
  taxId: '92370211KX7TPB4H58',
};

const REJECTED = 2;
const AWAITED = 2;
const HANDED_IN = 3;
const TILE = 74;

type Props = {
  data: WithdrawalOrder;
  visible: boolean;
  onClose: () => void;
  onSuccess: () => void;
};

/** The user's invoice for a withdrawal: how it must read, its files, and the way to hand them in. */
export function UploadInvoice({ data, visible, onClose, onSuccess }: Props) {
  const { t } = useTranslation('payment');
  const { theme, bg, text } = useTheme();
  const { height } = useWindowDimensions();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [record, setRecord] = useState<InvoiceRecord>();
  /** Why the files that are there already are not shown. */
  const [error, setError] = useState<RequestFailure>();
  const [paths, setPaths] = useState<readonly string[]>([]);
  const [remark, setRemark] = useState('');
  /** What the user did to the files since the sheet opened. */
  const changes = useRef<Change[]>([]);
  const uploads = data.invoiceStatus === AWAITED || data.status === REJECTED;

  const read = async () => {
    const [failure, found] = await getInvoiceDetail(data.id);
    setError(failure ?? undefined);
    if (!found) return;
    setRecord(found);
    // an answer that comes late takes nothing away of what was done meanwhile
    const handedIn: readonly string[] = found.invoiceFileUrls ?? [];
    setPaths(changes.current.reduce((files, change) => change(files), handedIn));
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
    const [failure] = await saveInvoiceUrl({ businessId: data.id, remark, urls: [...paths] });
    hideLoading();
    if (failure) return;
    ToastSuccess(t('withdrawDetail.uploadSuccess'));
    onSuccess();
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
      title={t(uploads ? 'withdrawDetail.uploadInvoice' : 'withdrawDetail.invoiceDetail')}
      closeOnClickModal={false}
      onClose={onClose}
      containerStyle={{ minHeight: height * 0.85 }}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        {rows.map(([title, shown]) => (
          <InvoiceInfo key={title} inline required={false} fontSize={14} title={title}>
            {shown}
          </InvoiceInfo>
        ))}
        {data.invoiceStatus === HANDED_IN && <ReloadLine requests={[{ error, reload: read }]} />}
        {uploads ? (
          <View style={styles.form}>
            <AppTextInput
              multiline
              maxLength={40}
              value={remark}
              onChangeText={setRemark}
              accessibilityLabel={t('withdrawDetail.invoiceRemarkPlaceholder')}
              placeholder={t('withdrawDetail.invoiceRemarkPlaceholder')}
              placeholderTextColor={theme.textColorLight}
              style={[
                styles.remark,
                { color: text.textColorPrimary, backgroundColor: bg.bgColorTertiary },
              ]}
            />
            <ThemeAppText fontSize={12} tone="secondary">
              {t('withdrawDetail.uploadInvoiceTip')}
            </ThemeAppText>
            <FileTiles
              paths={paths}
              kinds={['image', 'pdf']}
              size={TILE}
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
              // the list takes the place of the old one, which must be in it
              disabled={data.invoiceStatus === HANDED_IN && !record}
              loading={upload.busy}
              onPress={upload.run}
            >
              {t('withdrawDetail.uploadInvoice')}
            </Button>
          </View>
        ) : (
          data.invoiceStatus === HANDED_IN && (
            <View style={styles.tiles}>
              {record?.invoiceFileUrls?.map(path => (
                <MinioFile key={path} uri={path} width={TILE} height={TILE} previewer />
              ))}
            </View>
          )
        )}
      </ScrollView>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 16, paddingBottom: 16 },
  form: { gap: 16 },
  remark: { height: 80, padding: 12, borderRadius: 12, textAlignVertical: 'top' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
