import { StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { INVOICE_STATUS, type InvoiceStatus as Status } from '../api';

const LOOKS = {
  [INVOICE_STATUS.none]: { text: 'notInvoiced', colour: COLORS.primary },
  [INVOICE_STATUS.pending]: { text: 'invoicing', colour: COLORS.raised },
  [INVOICE_STATUS.available]: { text: 'viewInvoice', colour: '#3BA7E4' },
} as const;

type Props = { status: Status; onPress: () => void };

/** Button with the status of an invoice. Opens the invoice, or the application for it. */
export function InvoiceStatus({ status, onPress }: Props) {
  const { t } = useTranslation('payment');
  const { text: colours } = useTheme();
  const { text, colour } = LOOKS[status] ?? LOOKS[INVOICE_STATUS.none];
  const isPending = status === INVOICE_STATUS.pending;
  return (
    <Button
      fill
      type="primary"
      rounded
      onPress={() => !isPending && onPress()}
      containerStyle={styles.place}
      style={{ height: 40, backgroundColor: colour }}
      textStyle={isPending && { color: colours.textColorSecondary }}
    >
      {t(`transferRecord.invoice.${text}`)}
    </Button>
  );
}

const styles = StyleSheet.create({ place: { marginTop: 16 } });
