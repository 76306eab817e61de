import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, Ellipse, LinearGradient as Gradient, Path } from 'react-native-svg';
import { formatNumberWithUnit } from '@/core/formats/numbers';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import type { AirdropProjectStatistics } from '@/core/navigation/routes';
import type { PageQuery } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Touchable } from '@/ui/buttons/Touchable';
import { Arrow } from '@/ui/decorations/Arrow';
import { gradientStops } from '@/ui/decorations/gradient';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import {
  getUserAirdropProjectPage,
  getUserAirdropStatistics,
  type AirdropStatistics,
} from '../api';
import { MetricsGrid, useAirdropMetrics } from './Metrics';
import { ProjectBadge } from './ProjectBadge';

const AIRDROP_PAGE_SIZE = 10;

/** What projects have given the user, and how much of it is free. */
export function AirdropList() {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { api, params, statistics, currentProjectTypeLabel, showProjectFilter } = useAirdropList();
  return (
    <SafeAreaViewPage
      showTopBgImg
      showTopBgImgRight
      topNavBarProps={{ title: t('airdrop.listTitle') }}
    >
      <AirdropSummaryHeader
        statistics={statistics}
        projectTypeLabel={currentProjectTypeLabel}
        onProjectTypePress={showProjectFilter}
      />
      <PullRefreshList
        api={api}
        params={params}
        pageSize={AIRDROP_PAGE_SIZE}
        keyName="projectCode"
        contentContainerStyle={styles.list}
        renderItem={item => (
          <AirdropProjectCard
            item={item}
            onPress={() => item.projectId && push('AirdropDetail', { project: item })}
          />
        )}
      />
    </SafeAreaViewPage>
  );
}

const useAirdropList = () => {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { selectedProject } = useRouteParams<'AirdropList'>();
  /** Null when they could not be read. */
  const [statistics, setStatistics] = useState<AirdropStatistics | null>();

  const refreshStatistics = async () => {
    const [, fresh] = await getUserAirdropStatistics();
    setStatistics(old => fresh ?? old ?? null);
  };
  return {
    // a slow total delays the rows, so that both are of one moment
    api: async (query: PageQuery & { projectId?: string }) => {
      const [page] = await Promise.all([
        getUserAirdropProjectPage(query),
        query.current === 1 && refreshStatistics(),
      ]);
      return page;
    },
    params: selectedProject?.id ? { projectId: selectedProject.id } : {},
    statistics,
    currentProjectTypeLabel: selectedProject?.name ?? t('airdrop.allProjects'),
    showProjectFilter: () =>
      push('AirdropProjectSelect', { selectedProjectId: selectedProject?.id }),
  };
};

type HeaderProps = {
  statistics: AirdropStatistics | null | undefined;
  projectTypeLabel: string;
  onProjectTypePress: () => void;
};

/** The totals over all projects, whatever the list shows. */
function AirdropSummaryHeader({ statistics, projectTypeLabel, onProjectTypePress }: HeaderProps) {
  const { t } = useTranslation('user');
  const metrics = useAirdropMetrics(statistics ?? {});
  // what is not known is not nothing
  const isUnknown = !statistics;
  return (
    <View style={styles.header}>
      <View style={styles.total}>
        <View style={styles.words}>
          <ThemeAppText bold fontSize={16} lineHeight={22}>
            {isUnknown
              ? t('airdrop.receivedAmount')
              : t('airdrop.totalReceived', { count: statistics?.projectCount ?? 0 })}
          </ThemeAppText>
          <ThemeAppText bold fontSize={30} lineHeight={38} numberOfLines={1} adjustsFontSizeToFit>
            {isUnknown ? '-' : formatNumberWithUnit(statistics?.totalReceivedPow ?? 0)}
            <ThemeAppText fontSize={14}> PoW</ThemeAppText>
          </ThemeAppText>
        </View>
        <Coins />
      </View>
      <LinearGradient
        colors={['rgba(136, 91, 255, 0.45)', 'rgba(88, 69, 180, 0.2)']}
        start={{ x: 1, y: 0 }}
        end={{ x: 0, y: 1 }}
        style={styles.panel}
      >
        <MetricsGrid
          lineSum={2}
          numFontSize={16}
          values={metrics.map(metric => ({
            ...metric,
            value: isUnknown ? '-' : (metric.value ?? 0),
          }))}
        />
      </LinearGradient>
      <View style={styles.records}>
        <ThemeAppText bold fontSize={18} lineHeight={26}>
          {t('airdrop.records')}
        </ThemeAppText>
        <Touchable onPress={onProjectTypePress} style={styles.filter}>
          <ThemeAppText fontSize={13} lineHeight={18} numberOfLines={1} style={styles.filterName}>
            {projectTypeLabel}
          </ThemeAppText>
          <Arrow direction="down" size={10} strokeWidth={2} />
        </Touchable>
      </View>
    </View>
  );
}

/** A heap of coins, with one that falls onto it. */
function Coins() {
  return (
    <Svg width={105} height={90} viewBox="0 0 105 90" aria-hidden>
      <Defs>
        <Gradient id="airdrop-coin" x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#D9C6FF', '#7B52F0'])}
        </Gradient>
        <Gradient id="airdrop-side" x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#6B46E5', '#3C2891'])}
        </Gradient>
      </Defs>
      <Ellipse cx={54} cy={82} rx={42} ry={6} fill="#08080A" fillOpacity={0.35} />
      {[72, 62, 52].map((y, place) => (
        <Path
          key={y}
          d={`M${20 + place * 3} ${y}v7c0 6 14 10 32 10s32-4 32-10v-7Z`}
          fill="url(#airdrop-side)"
        />
      ))}
      <Ellipse cx={58} cy={52} rx={32} ry={10} fill="url(#airdrop-coin)" />
      <Circle cx={66} cy={22} r={17} fill="url(#airdrop-coin)" />
      <Path
        d="M58 17L66 32L74 17"
        stroke="#FFFFFF"
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
      <Path
        d="M34 6V18M28 12H40M94 34V42M90 38H98"
        stroke="#C4A4FF"
        strokeOpacity={0.7}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Svg>
  );
}

type CardProps = { item: AirdropProjectStatistics; onPress: () => void };

function AirdropProjectCard({ item, onPress }: CardProps) {
  const { bg } = useTheme();
  const { projectCode, projectName, projectDesc, lastAirdropTime, totalReceivedPow } = item;
  return (
    <Touchable onPress={onPress} style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.top}>
        <ProjectBadge project={item} />
        <ThemeAppText bold lineHeight={20} numberOfLines={1} style={styles.code}>
          {projectCode || '-'}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {lastAirdropTime || '-'}
        </ThemeAppText>
      </View>
      <ThemeAppText bold fontSize={17} lineHeight={24}>
        {`${formatNumberWithUnit(totalReceivedPow)}PoW`}
      </ThemeAppText>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" numberOfLines={1}>
        {[projectName, projectDesc].filter(Boolean).join(' ')}
      </ThemeAppText>
      <View style={styles.line} />
      <View style={styles.inner}>
        <MetricsGrid lineSum={2} values={useAirdropMetrics(item)} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: { gap: 16, paddingHorizontal: 16, paddingTop: 12 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
  panel: { padding: 16, borderRadius: 14 },
  records: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  filter: {
    maxWidth: '70%',
    flexShrink: 1,
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: COLORS.box,
  },
  filterName: { flexShrink: 1 },
  list: { gap: 12, padding: 16 },
  card: { gap: 8, padding: 16, borderRadius: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  code: { flex: 1 },
  line: { height: 1, backgroundColor: 'rgba(255, 255, 255, 0.08)' },
  inner: { padding: 12, borderRadius: 12, backgroundColor: 'rgba(8, 8, 10, 0.35)' },
});
