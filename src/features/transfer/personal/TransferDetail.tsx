import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inQel } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import { Divider } from '@/ui/decorations/Divider';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { useTheme } from '@/ui/theme/theme';
import { DataItem } from '@/ui/widgets/DataItem';
import { TRANSFER_STATUS, type QelTransfer } from '../api';
import { Stamp } from '../shared/Stamp';
import { TransferHead } from '../shared/TransferHead';
import { partyOf } from './RecordCard';
import { TransferStatus } from './TransferStatus';

type Props = {
  transfer: QelTransfer;
  sign?: '-';
  stamp?: 'invoice' | 'closed' | false;
  children?: ReactNode;
};

/** Details of a transfer for its sender and recipient. Content for only one of them is passed as `children`. */
export function TransferDetail({ transfer, sign, stamp, children }: Props) {
  const { t } = useTranslation('payment');
  const isDone = transfer.status === TRANSFER_STATUS.done;
  return (
    <RadialGradientCard containerStyle={styles.card}>
      {stamp && <Stamp name={stamp} />}
      <TransferHead
        status={<TransferStatus status={transfer.status} align="center" />}
        recipient={partyOf(transfer.toUserName, transfer.toUserRealNameMasked)}
        amount={inQel(transfer.amount, sign).replace(' ', '')}
        times={[
          [t('transferRecord.item.createTime'), transfer.createTime],
          ...(isDone ? [[t('transferRecord.item.dealTime'), transfer.updateTime] as const] : []),
        ]}
      />
      <DataItem
        title={t('transferRecord.item.applicant')}
        value={partyOf(transfer.fromUserName, transfer.fromUserRealNameMasked)}
      />
      <DataItem title={t('transferRecord.item.transferTo')} value={transfer.toUserName} />
      <DataItem
        title={t('transferRecord.item.businessType')}
        value={`QEL${t('transferRecord.item.transferSuffix')}`}
      />
      <DataItem title={t('transferRecord.item.transferId')} value={transfer.id} />
      <Divider margin={8} />
      <DataItem title={t('transferRecord.item.remark')} value={transfer.remark} />
      {children}
    </RadialGradientCard>
  );
}

/** Background for the steps of an unfinished transfer, at the end of its card. */
export function StepsPanel({ children }: { children: ReactNode }) {
  const { bg } = useTheme();
  return <View style={[styles.steps, { backgroundColor: bg.bgColorTertiary }]}>{children}</View>;
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  steps: { marginTop: 16, padding: 16, borderRadius: 16 },
});
