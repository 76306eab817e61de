import { ScrollView, StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { toNumber, toPlainDecimal } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useRouteParams } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { getAssetDetailList, type AssetLedgerRecord } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { Divider } from '@/ui/decorations/Divider';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { TextRow } from '../TextRow';
import { typeName } from './RecordItem';

/** Entry of the user's QEL ledger. */
export function ComputeRecordDetail() {
  const { t } = useTranslation('compute');
  const { businessId, id } = useRouteParams<'ComputeRecordDetail'>();
  const userId = useUserInfo(({ user }) => user?.id ?? '');
  const page = useRequest(
    async () =>
      businessId
        ? getAssetDetailList({
            current: 1,
            // transfers between the user's own libraries have two entries
            size: 20,
            businessId,
            startTime: '',
            endTime: '',
            userId,
          })
        : [null, undefined],
    [businessId],
  );
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('applyRecords.detailTitle') }}>
      <RequestView request={page} isEmpty={data => !data.records?.[0]}>
        {({ records }) => {
          const entry = records.find(one => one.id === id) ?? records[0];
          return entry && <Entry entry={entry} />;
        }}
      </RequestView>
    </SafeAreaViewPage>
  );
}

function Entry({ entry }: { entry: AssetLedgerRecord }) {
  const { t } = useTranslation('payment');
  const { dict, failed } = useSystemDict('BUSINESS_TYPE');
  const change = toNumber(entry.changeAmount);
  const plain = (amount: number | null | undefined) => toPlainDecimal(toNumber(amount));
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <RadialGradientCard containerStyle={styles.card}>
        <ThemeAppText tone="secondary" style={styles.centred}>
          {t('compute:applyRecords.detail.amountLabel')}
        </ThemeAppText>
        <ThemeAppText
          bold
          fontSize={30}
          lineHeight={38}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.centred}
        >
          {change !== 0 && `${change > 0 ? '+' : ''}${plain(change)} `}
          <ThemeAppText bold fontSize={16}>
            {ASSET_CODE_QEL}
          </ThemeAppText>
        </ThemeAppText>
        <View style={styles.rows}>
          <TextRow label={t('detailList.businessId')} value={entry.businessId || '-'} />
          <TextRow
            label={t('detailList.businessType')}
            value={typeName(dict, entry.businessType) ?? t('common:status.unknown')}
          />
          <ReloadLine requests={[failed]} />
          <TextRow label={t('detailList.description')} value={entry.businessDescription || '-'} />
          <TextRow label={t('detailList.time')} value={entry.createTime || '-'} />
          <Divider />
          <TextRow label={`${t('detailList.balance')}(QEL)`} value={plain(entry.remaningAmount)} />
          <TextRow label={t('detailList.fee')} value={`¥${plain(entry.serviceFee)}`} />
        </View>
      </RadialGradientCard>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  card: { gap: 8, paddingVertical: 24 },
  centred: { textAlign: 'center' },
  rows: { gap: 12, marginTop: 16 },
});
