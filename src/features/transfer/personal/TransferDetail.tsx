import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { ThemeAppText } from '@/ui/theme/components';
import { DataItem } from '@/ui/widgets/DataItem';
import type { QelTransfer } from '../api';
import { partyOf } from './RecordCard';
import { TransferStatus } from './TransferStatus';

export const DONE = 2;

type Props = { transfer: QelTransfer; sign?: '-'; children?: ReactNode };

/** What both sides see of a transfer; what each can do stands below. */
export function TransferDetail({ transfer, sign, children }: Props) {
  const { t } = useTranslation('payment');
  const time = (label: string, value?: string) => (
    <ThemeAppText fontSize={12} tone="secondary">
      {`${label}: ${value ?? '-'}`}
    </ThemeAppText>
  );
  return (
    <RadialGradientCard containerStyle={styles.card}>
      <View style={styles.head}>
        <TransferStatus status={transfer.status} align="center" />
        <ThemeAppText fontSize={16}>
          {partyOf(transfer.toUserName, transfer.toUserRealNameMasked)}
        </ThemeAppText>
        <ThemeAppText fontSize={30} bold lineHeight={38}>
          {`${sign ?? ''}${transfer.amount}QEL`}
        </ThemeAppText>
        {time(t('transferRecord.item.createTime'), transfer.createTime)}
        {transfer.status === DONE && time(t('transferRecord.item.dealTime'), transfer.updateTime)}
      </View>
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
      <View style={styles.divider} />
      <DataItem title={t('transferRecord.item.remark')} value={transfer.remark} />
      {children}
    </RadialGradientCard>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 4, borderRadius: 16, overflow: 'hidden' },
  head: { alignItems: 'center', gap: 8, paddingBottom: 16 },
  divider: { height: 1, marginVertical: 8, backgroundColor: 'rgba(255, 255, 255, 0.08)' },
});
