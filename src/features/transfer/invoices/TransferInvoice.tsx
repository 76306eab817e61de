import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { TextField } from '@/ui/inputs/TextField';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { applyInvoiceRecord, getInvoiceDetail, type InvoiceStatus, type QelTransfer } from '../api';
import { InvoiceInfo } from './InvoiceInfo';

/** What an invoice for a transfer from person to person is filed under. */
const PERSONAL_TRANSFER = 10;
const INDIVIDUAL = 1;
const ENTERPRISE = 2;
const ISSUED = 3;

const BUTTONS = {
  1: { text: 'notInvoiced', colour: COLORS.primary },
  2: { text: 'invoicing', colour: COLORS.raised },
  3: { text: 'viewInvoice', colour: '#3BA7E4' },
} as const;

const INVOICE_TYPES = [
  [1, 'normalInvoice'],
  [2, 'specialInvoice'],
] as const;
const HEADER_TYPES = [
  [ENTERPRISE, 'enterprise'],
  [INDIVIDUAL, 'individual'],
  [3, 'business'],
] as const;

type Props = { transfer: QelTransfer; status: InvoiceStatus; reload: () => Promise<void> };

/** The recipient's invoice for a transfer: not asked for, on its way, or there. */
export function TransferInvoice({ transfer, status, reload }: Props) {
  const { t } = useTranslation('payment');
  const [open, setOpen] = useState(false);
  const { text, colour } = BUTTONS[status];
  const close = () => setOpen(false);
  return (
    <>
      <Button
        fill
        type="primary"
        size="large"
        rounded
        disabled={status === 2}
        onPress={() => setOpen(true)}
        containerStyle={styles.button}
        style={{ backgroundColor: colour }}
      >
        {t(`transferRecord.invoice.${text}`)}
      </Button>
      {status === 1 && (
        <InvoiceApplyPopup
          data={transfer}
          visible={open}
          onClose={close}
          onSuccess={() => {
            close();
            void reload();
          }}
        />
      )}
      {status === ISSUED && <InvoiceDetailPopup data={transfer} visible={open} onClose={close} />}
    </>
  );
}

type ChoiceProps = {
  options: typeof INVOICE_TYPES | typeof HEADER_TYPES;
  value: number;
  setValue: (value: number) => void;
};

function InvoiceTypeCategory({ options, value, setValue }: ChoiceProps) {
  const { t } = useTranslation('payment');
  const { primary, text } = useTheme();
  return (
    <View role="radiogroup" style={styles.choices}>
      {options.map(([key, name]) => (
        <Touchable
          key={key}
          role="radio"
          aria-checked={key === value}
          onPress={() => setValue(key)}
          style={styles.choice}
        >
          <View
            style={[
              styles.circle,
              { borderColor: text.textColorPrimary },
              key === value && { borderColor: primary, backgroundColor: primary },
            ]}
          >
            {key === value && <SvgIcon name="selected" width={9} height={6} />}
          </View>
          <ThemeAppText>{t(`transferRecord.invoice.${name}`)}</ThemeAppText>
        </Touchable>
      ))}
    </View>
  );
}

type PopupProps = { data: QelTransfer; visible: boolean; onClose: () => void };

const NOTICE = [
  ['notice1', 'notice1Desc1', 'notice1Desc2'],
  ['notice2', 'notice2Desc'],
  ['notice3', 'notice3Desc1', 'notice3Desc2', 'notice3Desc3'],
  ['notice4', 'notice4Desc'],
] as const;

function InvoiceApplyPopup({
  data,
  visible,
  onClose,
  onSuccess,
}: PopupProps & { onSuccess: () => void }) {
  const { t } = useTranslation('payment');
  const { ToastSuccess, ToastFail } = useToast();
  const [form, setForm] = useState({
    invoiceType: 1,
    headerType: ENTERPRISE,
    headerName: '',
    taxId: '',
  });
  const change = (part: Partial<typeof form>) => setForm(old => ({ ...old, ...part }));
  const isIndividual = form.headerType === INDIVIDUAL;

  const apply = async () => {
    const [failure] = await applyInvoiceRecord({
      businessId: data.id,
      transactionType: PERSONAL_TRANSFER,
      ...form,
    });
    if (failure) return;
    ToastSuccess(t('transferRecord.invoice.applySuccess'));
    onSuccess();
  };
  const submit = () => {
    if (!form.headerName) return ToastFail(t('transferRecord.invoice.headerNamePlaceholder'));
    if (!isIndividual && !form.taxId)
      return ToastFail(t('transferRecord.invoice.taxIdPlaceholder'));
    MyAlert.alert(
      t('transferRecord.invoice.applyNotice'),
      <View style={styles.notice}>
        <ThemeAppText bold>{t('transferRecord.invoice.noticeTitle')}</ThemeAppText>
        {NOTICE.flat().map(line => (
          <ThemeAppText key={line} fontSize={13} lineHeight={19}>
            {t(`transferRecord.invoice.${line}`)}
          </ThemeAppText>
        ))}
      </View>,
      [
        { text: t('transfer.userSelector.close') },
        { text: t('transferRecord.invoice.know'), isLinearGradient: true, onPress: apply },
      ],
    );
  };
  return (
    <BasePopup visible={visible} title={t('transferRecord.invoice.applyTitle')} onClose={onClose}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <InvoiceInfo title={t('transferRecord.invoice.type')}>
          <InvoiceTypeCategory
            options={INVOICE_TYPES}
            value={form.invoiceType}
            setValue={invoiceType => change({ invoiceType })}
          />
        </InvoiceInfo>
        <InvoiceInfo title={t('transferRecord.invoice.header')}>
          <InvoiceTypeCategory
            options={HEADER_TYPES}
            value={form.headerType}
            setValue={headerType =>
              change(headerType === INDIVIDUAL ? { headerType, taxId: '' } : { headerType })
            }
          />
        </InvoiceInfo>
        <InvoiceInfo title={t('transferRecord.invoice.headerName')}>
          <TextField
            value={form.headerName}
            onChangeText={headerName => change({ headerName })}
            placeholder={t('transferRecord.invoice.headerNamePlaceholder')}
          />
        </InvoiceInfo>
        {!isIndividual && (
          <InvoiceInfo title={t('transferRecord.invoice.taxId')}>
            <TextField
              value={form.taxId}
              onChangeText={taxId => change({ taxId })}
              placeholder={t('transferRecord.invoice.taxIdPlaceholder')}
            />
          </InvoiceInfo>
        )}
        <Button fill size="large" onPress={submit}>
          {t('transferConfirm.confirmBtn')}
        </Button>
      </ScrollView>
    </BasePopup>
  );
}

function InvoiceDetailPopup({ data, visible, onClose }: PopupProps) {
  const { t } = useTranslation('payment');
  const { data: record } = useRequest(() => getInvoiceDetail(data.id), [data.id]);
  const rows = record
    ? [
        [t('transferRecord.invoice.type'), record.invoiceTypeDesc],
        [t('transferRecord.invoice.header'), record.headerTypeDesc],
        [t('transferRecord.invoice.headerName'), record.headerName],
        ...(record.headerType === INDIVIDUAL
          ? []
          : [[t('transferRecord.invoice.taxId'), record.taxId]]),
      ]
    : [];
  return (
    <BasePopup visible={visible} title={t('transferRecord.invoice.detailTitle')} onClose={onClose}>
      <View style={styles.body}>
        {rows.map(([title = '', value]) => (
          <InvoiceInfo key={title} inline required={false} fontSize={14} title={title}>
            {value || '-'}
          </InvoiceInfo>
        ))}
        {record?.invoiceFileUrl && (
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
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 16 },
  body: { padding: 16 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 30, rowGap: 12 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  circle: {
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  notice: { gap: 6 },
});
