import { ScrollView, StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { halves } from '@/ui/buttons/halves';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { DonePicture } from '@/ui/pictures/DonePicture';
import { useTheme } from '@/ui/theme/theme';
import { TextRow } from '../TextRow';

const HALVES = halves({ gap: 12 });

/** Application as entered by the user, with the rate and total that they saw. */
export type Order = {
  enterpriseId: string;
  enterpriseName: string;
  applyAmount: string;
  remark: string;
  /** Both are undefined if the rate is unknown. */
  rate?: number;
  total?: number;
};

type Props = {
  visible: boolean;
  order: Order;
  loading: boolean;
  onClose: () => void;
  onConfirm: () => void;
};

/** Summary of an application, to confirm before it is sent. */
export function ApplyConfirmPopup({ visible, order, loading, onClose, onConfirm }: Props) {
  const { t } = useTranslation('compute');
  const { bg } = useTheme();
  return (
    <BasePopup
      visible={visible}
      title={t('apply.confirmTitle')}
      loading={loading}
      loadingText={t('apply.loading')}
      onClose={onClose}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.body}>
        <View style={styles.picture}>
          <DonePicture />
        </View>
        <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
          <TextRow label={t('apply.enterprise')} value={order.enterpriseName} />
          <TextRow
            label={t('apply.exchangeRate')}
            value={`${orDash(order.rate)} ${t('apply.unitYuanPerQel')}`}
          />
          <TextRow label={t('apply.amount')} value={`${order.applyAmount} ${t('apply.unitQel')}`} />
          <TextRow
            label={t('apply.totalAmount')}
            value={`${orDash(order.total)} ${t('apply.unitYuan')}`}
          />
          <TextRow label={t('apply.remark')} value={order.remark || '-'} />
        </View>
      </ScrollView>
      <View style={[HALVES.row, styles.buttons]}>
        <Button type="default" size="large" rounded onPress={onClose} containerStyle={HALVES.half}>
          {t('apply.cancel')}
        </Button>
        <Button size="large" rounded onPress={onConfirm} containerStyle={HALVES.half}>
          {t('apply.confirm')}
        </Button>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { paddingHorizontal: 16, gap: 16 },
  picture: { alignItems: 'center' },
  card: { padding: 16, gap: 12, borderRadius: 16 },
  buttons: { padding: 16 },
});
