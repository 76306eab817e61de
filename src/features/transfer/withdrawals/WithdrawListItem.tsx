import { StyleSheet, View } from 'react-native';
import type { DictItem } from '@/core/hooks/use-system-dict';
import { inQel } from '@/core/formats/numbers';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { INVOICE_STATUS, type WithdrawalOrder } from '../api';
import { WithdrawalStatusEnum } from '../shared/withdrawal-codes';
import { orderRows } from './order-rows';

type Props = { item: WithdrawalOrder; dictList: readonly DictItem[] };

/** Card of a withdrawal, with a button that opens its details. */
export function WithdrawListItem({ item, dictList }: Props) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { bg, text, primary } = useTheme();
  const status = dictList.find(({ value }) => value === item.status);
  const { orderId, mode, price, money, fee, time } = orderRows(t, item);
  const open = () => push('WithdrawDetail', { id: item.id });
  const hasInvoice =
    item.status !== WithdrawalStatusEnum.REJECTED &&
    item.invoiceStatus === INVOICE_STATUS.available;
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.row}>
        <ThemeAppText fontSize={18} bold color={primary}>
          {inQel(item.amount)}
        </ThemeAppText>
        <ThemeAppText color={status?.color ?? '#909399'}>{status?.label ?? '--'}</ThemeAppText>
      </View>
      {[orderId, mode, price, money, fee, time].map(([label, value]) => (
        <View key={label} style={styles.row}>
          <ThemeAppText fontSize={13} tone="secondary">
            {label}
          </ThemeAppText>
          <ThemeAppText fontSize={13} numberOfLines={1} style={styles.value}>
            {value || '--'}
          </ThemeAppText>
        </View>
      ))}
      <View style={styles.actions}>
        <Button
          type="default"
          size="small"
          onPress={open}
          style={[styles.outlined, { borderColor: text.textColorTertiary }]}
          textStyle={styles.text}
        >
          {t('withdrawList.viewDetails')}
        </Button>
        {(item.invoiceStatus === INVOICE_STATUS.pending || hasInvoice) && (
          <Button type="primary" size="small" onPress={open} textStyle={styles.text}>
            {t(hasInvoice ? 'withdrawDetail.viewInvoice' : 'withdrawDetail.uploadInvoice')}
          </Button>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 8, borderRadius: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, marginTop: 4 },
  outlined: { borderWidth: 1, backgroundColor: 'transparent' },
  text: { fontSize: 12 },
});
