import { StyleSheet, View } from 'react-native';
import { formatNumberWithUnit } from '@/core/formats/numbers';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import type { AirdropProjectStatistics } from '@/core/navigation/routes';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Touchable } from '@/ui/buttons/Touchable';
import { Divider } from '@/ui/decorations/Divider';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getUserAirdropPage, type AirdropRecord } from '../api';
import { TextRow } from '../TextRow';
import { ExpandableText } from './ExpandableText';
import { MetricsGrid, useAirdropMetrics } from './Metrics';
import { ProjectBadge } from './ProjectBadge';

/** The user's airdrops from one project. */
export function AirdropDetail() {
  const { t } = useTranslation('user');
  const { project } = useRouteParams<'AirdropDetail'>();
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('airdrop.detailTitle') }}>
      <PullRefreshList
        api={getUserAirdropPage}
        params={{ projectId: project.projectId }}
        pageSize={10}
        contentContainerStyle={styles.list}
        ListHeaderComponent={<Summary project={project} />}
        renderItem={record => <AirdropCard record={record} />}
      />
    </SafeAreaViewPage>
  );
}

function Summary({ project }: { project: AirdropProjectStatistics }) {
  const { t } = useTranslation('user');
  return (
    <View style={styles.summary}>
      <View style={styles.top}>
        <ProjectBadge project={project} />
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {project.projectCode || '-'}
        </ThemeAppText>
      </View>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {project.projectName}
      </ThemeAppText>
      <ExpandableText text={project.projectDesc ?? ''} />
      <RadialGradientCard containerStyle={styles.received}>
        <ThemeAppText bold fontSize={12} lineHeight={18}>
          {t('airdrop.receivedAmount')}
        </ThemeAppText>
        <ThemeAppText bold fontSize={21} lineHeight={28}>
          {formatNumberWithUnit(project.totalReceivedPow)}
          <ThemeAppText fontSize={12}> PoW</ThemeAppText>
        </ThemeAppText>
        <View style={styles.inner}>
          <MetricsGrid lineSum={2} values={useAirdropMetrics(project)} />
        </View>
      </RadialGradientCard>
      <ThemeAppText bold fontSize={18} lineHeight={26} style={styles.history}>
        {t('airdrop.history')}
      </ThemeAppText>
    </View>
  );
}

function AirdropCard({ record }: { record: AirdropRecord }) {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { bg } = useTheme();
  const { id, airdropTime, airdropAmount, unlockAmount, lockedAmount } = record;
  return (
    <Touchable
      onPress={() => push('AirdropUnlockDetail', { airdropId: id })}
      style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}
    >
      <TextRow fontSize={12} label={t('airdrop.snapshotHolding')} value={airdropTime || '-'} />
      <ThemeAppText bold fontSize={18} lineHeight={24}>
        {formatNumberWithUnit(record.snapshotQelPlusAmount)}
      </ThemeAppText>
      <Divider />
      <MetricsGrid
        lineSum={3}
        values={[
          { label: `${t('airdrop.airdropAmount')}(PoW)`, value: airdropAmount },
          { label: `${t('airdrop.unlockedAmount')}(PoW)`, value: unlockAmount },
          { label: `${t('airdrop.lockedAmount')}(PoW)`, value: lockedAmount },
        ]}
      />
      <Divider />
      <TextRow bold fontSize={12} label={t('airdrop.airdropId')} value={id} />
      <TextRow bold fontSize={12} label={t('airdrop.snapshotTime')} value={airdropTime || '-'} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  summary: { gap: 8, paddingBottom: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  received: { gap: 6, marginTop: 8 },
  inner: { marginTop: 6, padding: 12, borderRadius: 12, backgroundColor: 'rgba(8, 8, 10, 0.35)' },
  history: { marginTop: 12 },
  card: { gap: 10, padding: 16, borderRadius: 16 },
});
