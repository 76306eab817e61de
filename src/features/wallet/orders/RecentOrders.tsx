import { StyleSheet, View } from 'react-native';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ReloadLine, RequestEmpty, type RequestOutcome } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import type { RechargeOrderRecord } from '../api';
import { WithdrawListItem } from './WithdrawListItem';

type Props = {
  list: readonly RechargeOrderRecord[];
  /** Request that loads the list. Its state is shown while there are no rows. */
  request: RequestOutcome;
  onCancel?: (order: RechargeOrderRecord) => void;
  onPlay?: (order: RechargeOrderRecord) => void;
};

/** The latest orders, with a link to the full list. */
export function RecentOrders({ list, request, ...actions }: Props) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { dict, failed } = useSystemDict('RECHARGE_STATUS');
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <ThemeAppText fontSize={16}>{t('rechargeIAP.recentPurchased')}</ThemeAppText>
        <Touchable touchMargin={12} onPress={() => push('RechargeList')} style={styles.more}>
          <ThemeAppText tone="tertiary">{t('rechargeIAP.more')}</ThemeAppText>
          <SvgIcon name="rightArrow" width={10} height={8} color={COLORS.textTertiary} />
        </Touchable>
      </View>
      {list.length > 0 && <ReloadLine requests={[request, failed]} />}
      {list.map(order => (
        <WithdrawListItem key={order.id} item={order} dictList={dict} {...actions} />
      ))}
      {list.length === 0 && <RequestEmpty request={request} emptyText={t('rechargeIAP.noData')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  more: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
