import { ScrollView, StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { hideWhileLoading } from '@/features/transfer/shared/hide-while-loading';
import { Quantity } from '@/features/transfer/shared/Quantity';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { StatusTag } from '@/ui/widgets/StatusTag';
import { getComputeApplyRecordList, type ComputeApplyRecord } from '../api';
import { TextRow } from '../TextRow';
import { STATUS, useComputeApplyStatus } from './application-status';
import { rateShown, totalShown } from './terms';
import { useCancelApplication } from './use-cancel-application';

/** Details of an application, with a button that depends on its status. */
export function ApplyDetail() {
  const { t } = useTranslation('compute');
  const { push } = useStack();
  const { id } = useRouteParams<'ApplyDetail'>();
  const page = useRequest(
    async () => (id ? getComputeApplyRecordList({ current: 1, size: 1, id }) : [null, undefined]),
    [id],
  );
  const cancel = useCancelApplication(page.reload);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('applyRecords.detailPageTitle') }}>
      <RequestView request={hideWhileLoading(page)} isEmpty={data => !data.records?.[0]}>
        {({ records: [record] }) =>
          record && (
            <ScrollView contentContainerStyle={styles.page}>
              <Card record={record} />
              {record.status === STATUS.pending && (
                <Button type="default" fill size="large" rounded onPress={() => cancel(id)}>
                  {t('applyRecords.card.btnCancel')}
                </Button>
              )}
              {record.status === STATUS.quoted && (
                <Button
                  fill
                  size="large"
                  rounded
                  onPress={() => push('TransferRecord', { initialTab: 'received' })}
                >
                  {t('applyRecords.detail.btnViewRecords')}
                </Button>
              )}
            </ScrollView>
          )
        }
      </RequestView>
    </SafeAreaViewPage>
  );
}

function Card({ record }: { record: ComputeApplyRecord }) {
  const { t } = useTranslation('compute');
  const { text, ...look } = useComputeApplyStatus().getStatusItem(record.status);
  const rows = [
    [t('applyRecords.card.applicant'), record.applicantNickname],
    [t('apply.enterprise'), record.enterpriseName],
    [
      t('apply.exchangeRate'),
      `${orDash(rateShown(record))} ${t('applyRecords.card.exchangeRateUnit')}`,
    ],
    [t('apply.amount'), `${orDash(record.applyAmount)} ${t('apply.unitQel')}`],
    [t('apply.totalAmount'), `${orDash(totalShown(record))} ${t('apply.unitYuan')}`],
    [t('applyRecords.filter.id'), record.id],
    [t('apply.remark'), record.remark || '-'],
    ...(record.status === STATUS.rejected && record.rejectReason
      ? [[t('applyRecords.detail.rejectReason'), record.rejectReason] as const]
      : []),
  ] as const;
  return (
    <RadialGradientCard containerStyle={styles.card}>
      <StatusTag {...look} align="center">
        {text}
      </StatusTag>
      <ThemeAppText fontSize={12} tone="secondary" style={styles.centred}>
        {t('apply.amount')}
      </ThemeAppText>
      <Quantity amount={record.applyAmount} />
      <View>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.centred}>
          {t('apply.applyTime') + (record.createTime || '-')}
        </ThemeAppText>
        {record.updateTime ? (
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.centred}>
            {t('apply.updateTime') + record.updateTime}
          </ThemeAppText>
        ) : null}
      </View>
      <View style={styles.rows}>
        {rows.map(([label, value]) => (
          <TextRow key={label} label={label} value={value} />
        ))}
      </View>
    </RadialGradientCard>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 24 },
  card: { paddingVertical: 24, gap: 8 },
  centred: { textAlign: 'center' },
  rows: { gap: 12, marginTop: 16 },
});
