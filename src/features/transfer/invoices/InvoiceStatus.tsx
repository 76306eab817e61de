import { StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { InvoiceStatus as Status } from '../api';

/** Of the recipient's invoice for a transfer. */
export const INVOICE = { none: 1, awaited: 2, issued: 3 } as const;

const LOOKS = {
  1: { text: 'notInvoiced', colour: COLORS.primary },
  2: { text: 'invoicing', colour: COLORS.raised },
  3: { text: 'viewInvoice', colour: '#3BA7E4' },
} as const;

type Props = { status: Status; onPress: () => void };

/** Says how the invoice stands, and leads to it or to the application. */
export function InvoiceStatus({ status, onPress }: Props) {
  const { t } = useTranslation('payment');
  const { text: colours } = useTheme();
  const { text, colour } = LOOKS[status] ?? LOOKS[1];
  const waits = status === INVOICE.awaited;
  return (
    <Button
      fill
      type="primary"
      rounded
      onPress={() => !waits && onPress()}
      containerStyle={styles.place}
      style={{ height: 40, backgroundColor: colour }}
      textStyle={waits && { color: colours.textColorTertiary }}
    >
      {t(`transferRecord.invoice.${text}`)}
    </Button>
  );
}

const styles = StyleSheet.create({ place: { marginTop: 16 } });
