import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { inMoney, inQel, orDash } from '@/core/formats/numbers';
import { useLastDefined } from '@/core/hooks/use-last-defined';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import type { RechargeOrderRecord } from '../api';
import { LinearGradientBlock } from '../LinearGradientBlock';

type Props = {
  /** Saved order to confirm; undefined closes the sheet. */
  order?: RechargeOrderRecord;
  onConfirm: (order: RechargeOrderRecord) => void;
  onCancel: () => void;
};

const UNIT = { unit: ASSET_CODE_QEL };

/** Asks the user to confirm an order before paying for it. */
export function RechargeConfirmModal({ order, onConfirm, onCancel }: Props) {
  const { t } = useTranslation('payment');
  const shown = useLastDefined(order);
  const rows = [
    [t('recharge.userName'), shown?.username],
    [t('recharge.method'), t('withdraw.rechargeMethods.alipay')],
    [t('recharge.currencyType'), 'CNY'],
    [t('recharge.amountLabel', UNIT), inQel(shown?.amount)],
    [
      t('recharge.currentPrice', UNIT),
      t('recharge.priceFormat', { price: orDash(shown?.computingPowerPrice), ...UNIT }),
    ],
    [t('recharge.rechargeMoney'), inMoney(shown?.moneyAmount, '￥')],
  ] as const;
  return (
    <BasePopup visible={order !== undefined} title={t('recharge.confirmTitle')} onClose={onCancel}>
      <View style={styles.body}>
        {rows.map(([label, value]) => (
          <View key={label} style={styles.row}>
            <ThemeAppText tone="secondary">{label}：</ThemeAppText>
            <ThemeAppText style={styles.value}>{value || '--'}</ThemeAppText>
          </View>
        ))}
        <View style={styles.buttons}>
          <Button
            type="default"
            size="large"
            containerStyle={styles.button}
            style={styles.outlined}
            onPress={onCancel}
          >
            {t('recharge.cancel')}
          </Button>
          <LinearGradientBlock style={styles.button} onPress={() => order && onConfirm(order)}>
            <ThemeAppText bold color="#FFFFFF">
              {t('recharge.confirm')}
            </ThemeAppText>
          </LinearGradientBlock>
        </View>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  body: { padding: 16, gap: 14 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1, textAlign: 'right' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
  button: { flex: 1, height: 42 },
  outlined: { borderWidth: 1, borderColor: COLORS.textTertiary, backgroundColor: 'transparent' },
});
