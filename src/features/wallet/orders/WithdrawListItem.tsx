import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { inMoney, inQel } from '@/core/formats/numbers';
import type { DictItem } from '@/core/hooks/use-system-dict';
import { system } from '@/device/system';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { StatusTag } from '@/ui/widgets/StatusTag';
import type { RechargeOrderRecord } from '../api';
import {
  currencySymbol,
  RECHARGE_TYPE_TEXT_MAP,
  RechargeStatusEnum,
} from '../shared/recharge-codes';
import { useClosedOrders } from './closed-orders';

const UNPAID: readonly number[] = [RechargeStatusEnum.WAIT_PAY, RechargeStatusEnum.PAYING];

type Props = {
  item: RechargeOrderRecord;
  /** Names and colours of the order statuses. */
  dictList: readonly DictItem[];
  onCancel?: (item: RechargeOrderRecord) => void;
  onPlay?: (item: RechargeOrderRecord) => void;
  style?: StyleProp<ViewStyle>;
};

/** Purchase order. Unpaid orders can be paid or cancelled on Android. */
export function WithdrawListItem({ item, dictList, onCancel, onPlay, style }: Props) {
  const { t } = useTranslation('payment');
  const { text, bg, primary } = useTheme();
  const status = dictList.find(({ value }) => value === item.status);
  const rows = [
    [t('rechargeList.orderId'), item.id],
    [t('rechargeList.userName'), item.username],
    [t('rechargeList.rechargeMethod'), RECHARGE_TYPE_TEXT_MAP[item.rechargeType]],
    [t('rechargeList.rechargeAmount'), inMoney(item.moneyAmount, currencySymbol(item.currency))],
    [t('rechargeList.time'), item.updateTime || item.createTime],
  ] as const;
  const isClosed = useClosedOrders(closed => closed.has(item.id));
  const isUnpaid = !isClosed && UNPAID.includes(item.status);

  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }, style]}>
      <View style={styles.head}>
        <ThemeAppText fontSize={18} bold numberOfLines={1} style={styles.value}>
          {inQel(item.amount)}
        </ThemeAppText>
        <StatusTag color={status?.color ?? text.textColorPrimary}>
          {status?.label ?? t('common:status.unknown')}
        </StatusTag>
      </View>
      {rows.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <ThemeAppText tone="secondary">{label}</ThemeAppText>
          <ThemeAppText numberOfLines={1} style={styles.value}>
            {value || '--'}
          </ThemeAppText>
        </View>
      ))}
      {system.os === 'android' && isUnpaid && onCancel && onPlay && (
        <View style={styles.actions}>
          {item.status === RechargeStatusEnum.WAIT_PAY && (
            <Button type="default" onPress={() => onCancel(item)}>
              {t('rechargeList.cancel')}
            </Button>
          )}
          <Button type="primary" onPress={() => onPlay(item)} style={{ backgroundColor: primary }}>
            {t('rechargeList.continuePay')}
          </Button>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 10, borderRadius: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, marginTop: 4 },
});
