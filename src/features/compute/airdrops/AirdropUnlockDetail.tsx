import { ScrollView, StyleSheet, View } from 'react-native';
import { formatNumberWithUnit } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Divider } from '@/ui/decorations/Divider';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getAirdropUnlockDetail, type AirdropUnlockPeriod } from '../api';
import { TextRow } from '../TextRow';

const periodsOf = (data: unknown): AirdropUnlockPeriod[] =>
  Array.isArray(data) ? data.filter(Boolean) : [];

/** Unlock schedule of an airdrop. */
export function AirdropUnlockDetail() {
  const { t } = useTranslation('user');
  const { airdropId } = useRouteParams<'AirdropUnlockDetail'>();
  const request = useRequest(() => getAirdropUnlockDetail(airdropId), [airdropId]);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('airdrop.unlockDetailTitle') }}>
      <View style={styles.head}>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t('airdrop.airdropId')}
        </ThemeAppText>
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {airdropId}
        </ThemeAppText>
      </View>
      <RequestView request={request} isEmpty={data => !periodsOf(data).length}>
        {data => (
          <ScrollView contentContainerStyle={styles.page}>
            {periodsOf(data).map(period => (
              <PeriodCard key={period.periodNo} period={period} />
            ))}
          </ScrollView>
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

function PeriodCard({ period }: { period: AirdropUnlockPeriod }) {
  const { t } = useTranslation('user');
  const { bg } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.top}>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t('airdrop.unlockAmount')}
        </ThemeAppText>
        <UnlockStatus status={period.status} />
      </View>
      <ThemeAppText bold fontSize={21} lineHeight={28}>
        {formatNumberWithUnit(period.unlockAmount)}
      </ThemeAppText>
      <ThemeAppText lineHeight={20}>
        {t('airdrop.period', { period: period.periodNo })}
      </ThemeAppText>
      <Divider />
      <TextRow
        fontSize={12}
        label={t('airdrop.estimatedUnlockTime')}
        value={period.estimatedUnlockTime || '-'}
      />
      <TextRow
        fontSize={12}
        label={t('airdrop.actualUnlockTime')}
        value={period.actualUnlockTime || '-'}
      />
    </View>
  );
}

const STATUSES: readonly { label: 0 | 1 | 2; color: string; icon: IconName }[] = [
  { label: 0, color: '#FFFF00', icon: 'time' },
  { label: 1, color: '#6BDBA1', icon: 'selected' },
  { label: 2, color: '#FF6B6B', icon: 'close' },
];

function UnlockStatus({ status }: { status: number }) {
  const { t } = useTranslation('user');
  const known = STATUSES[status];
  const color = known?.color ?? '#AFAFAF';
  return (
    <View style={[styles.pill, { backgroundColor: `${color}2A` }]}>
      <View style={[styles.disc, { backgroundColor: color }]}>
        <SvgIcon name={known?.icon ?? 'more'} size={8} color="#141826" />
      </View>
      <ThemeAppText fontSize={11} lineHeight={16} color="#FFFFFF">
        {known ? t(`airdrop.unlockStatuses.${known.label}`) : t('common:status.unknown')}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { padding: 16, paddingBottom: 4 },
  page: { gap: 12, padding: 16, paddingTop: 8 },
  card: { gap: 8, padding: 16, borderRadius: 16 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pill: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 4,
    paddingRight: 8,
    borderRadius: 11,
  },
  disc: {
    width: 14,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
  },
});
