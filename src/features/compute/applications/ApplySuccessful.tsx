import { StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { Quantity } from '@/features/transfer/shared/Quantity';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { halves } from '@/ui/buttons/halves';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { ThemeAppText } from '@/ui/theme/components';
import { StatusTag } from '@/ui/widgets/StatusTag';
import type { ComputeApplyRecord } from '../api';
import { TextRow } from '../TextRow';
import type { Order } from './ApplyConfirmPopup';

const HALVES = halves({ gap: 12 });

type Props = {
  order: Order;
  record: ComputeApplyRecord;
  onContinue: () => void;
  onRecords: () => void;
};

export function ApplySuccessful({ order, record, onContinue, onRecords }: Props) {
  const { t } = useTranslation('compute');
  const amount = record.applyAmount || 0;
  return (
    <>
      <RadialGradientCard containerStyle={styles.card}>
        <StatusTag type="success" align="center">
          {t('apply.successTitle')}
        </StatusTag>
        <Quantity amount={amount} />
        {record.createTime ? (
          <ThemeAppText fontSize={12} tone="secondary" style={styles.centred}>
            {t('apply.applyTime') + record.createTime}
          </ThemeAppText>
        ) : null}
        <View style={styles.rows}>
          <TextRow
            label={t('apply.enterprise')}
            value={record.enterpriseName || order.enterpriseName}
          />
          <TextRow
            label={t('apply.exchangeRate')}
            value={`${orDash(order.rate)} ${t('apply.unitYuanPerQel')}`}
          />
          <TextRow label={t('apply.amount')} value={`${orDash(amount)} ${t('apply.unitQel')}`} />
          <TextRow
            label={t('apply.totalAmount')}
            value={`${orDash(order.total)} ${t('apply.unitYuan')}`}
          />
          <TextRow label={t('apply.remark')} value={record.remark || '-'} />
        </View>
      </RadialGradientCard>
      <View style={[HALVES.row, styles.buttons]}>
        <Button
          type="default"
          size="large"
          rounded
          onPress={onContinue}
          containerStyle={HALVES.half}
        >
          {t('apply.continueApply')}
        </Button>
        <Button size="large" rounded onPress={onRecords} containerStyle={HALVES.half}>
          {t('apply.viewRecords')}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 24, gap: 12 },
  centred: { textAlign: 'center' },
  rows: { gap: 12, marginTop: 12 },
  buttons: { marginTop: 24 },
});
