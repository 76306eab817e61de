import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toNumber } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import type { CardProject } from '@/core/navigation/routes';
import type { PageQuery } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { TextLink } from '@/ui/buttons/TextLink';
import { ThemeAppText } from '@/ui/theme/components';
import { getCardQuotaRecords, getCardQuotas, type CardQuotaRecord } from '../api';
import { BenefitBackground } from './BenefitBackground';
import { CardPicture } from './card-pictures';
import { ComputeCardPage } from './ComputeCardPage';
import { ProjectRow } from './ProjectRow';
import { monthHeading, projectsOf } from './quotas';
import { useCardProjectNavigation } from './use-card-project-navigation';

/** Number of projects listed here. A link opens the others. */
const MAX_PROJECTS = 2;

type Row = CardQuotaRecord & { key: string; heading?: string };

/** Quota for one purpose: what is left, supported projects, and history. */
export function ComputeCardUsageDetail() {
  const { t, language } = useTranslation('compute');
  const { top } = useSafeAreaInsets();
  const { purposeId, name, ...opened } = useRouteParams<'ComputeCardUsageDetail'>();
  const [count, setCount] = useState<number>();
  const quota = useRequest(
    async () => {
      const [error, quotas] = await getCardQuotas();
      if (error) return [error, undefined];
      return [null, quotas?.find(one => String(one.purposeId) === purposeId)];
    },
    [purposeId],
    { when: false },
  );
  const remaining = quota.data ? quota.data.quotaBalance : opened.remaining;
  const projects = quota.data ? projectsOf(quota.data) : (opened.projects ?? []);
  const scrollY = useSharedValue(0);
  const followsHeader = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, scrollY.get()) }],
  }));

  /** Time of the last record of each page, as the next page may continue the same month. */
  const lastTimes = useRef<(string | null | undefined)[]>([]);

  const read = async (
    query: PageQuery & { purposeId: string },
  ): Promise<ApiResult<{ records: Row[] }>> => {
    const { current, size } = query;
    if (current === 1) await quota.reload();
    const [error, page] = await getCardQuotaRecords(query);
    if (error) return [error, undefined];
    setCount(Number(page?.total ?? 0));
    const records = page?.records ?? [];
    lastTimes.current[current] = records.at(-1)?.createTime;
    return [
      null,
      {
        records: records.map((record, place) => ({
          ...record,
          // records have no id
          key: String((current - 1) * size + place),
          heading: monthHeading(
            record.createTime,
            place ? records[place - 1]?.createTime : lastTimes.current[current - 1],
          ),
        })),
      },
    ];
  };

  const rowsHeight = projects.length > MAX_PROJECTS ? 152 : Math.max(0, 64 * projects.length - 8);
  return (
    <ComputeCardPage
      title={t('card.detailTitle')}
      background={
        <Animated.View
          style={[styles.ground, { height: top + 44 + 24 + 114 + rowsHeight + 16 }, followsHeader]}
        >
          <BenefitBackground variant="usage" />
          <LinearGradient
            colors={['rgba(20, 24, 38, 0)', 'rgba(20, 24, 38, 0.4)']}
            locations={[0.5, 0.80327]}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      }
    >
      <PullRefreshList
        key={language}
        api={read}
        params={{ purposeId }}
        keyName="key"
        scrollY={scrollY}
        contentContainerStyle={styles.list}
        requests={[quota]}
        ListHeaderComponent={
          <Header name={name} remaining={remaining} projects={projects} count={count} />
        }
        renderItem={(record: Row) => <Record record={record} />}
      />
    </ComputeCardPage>
  );
}

type HeaderProps = {
  name: string;
  remaining: string | number | null | undefined;
  projects: CardProject[];
  /** Undefined until the records have loaded. */
  count: number | undefined;
};

function Header({ name, remaining, projects, count }: HeaderProps) {
  const { t } = useTranslation('compute');
  const { push } = useStack();
  const openProject = useCardProjectNavigation();
  return (
    <View style={styles.header}>
      <View style={styles.summary}>
        <ThemeAppText bold fontSize={18} lineHeight={26} numberOfLines={2}>
          {name}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t('card.remaining')}
        </ThemeAppText>
        <ThemeAppText bold fontSize={30} lineHeight={38} numberOfLines={1} adjustsFontSizeToFit>
          {`${remaining ?? '-'} `}
          <ThemeAppText fontSize={12}>{t('card.unit')}</ThemeAppText>
        </ThemeAppText>
        <CardStack />
      </View>
      {projects.slice(0, MAX_PROJECTS).map(project => (
        <ProjectRow key={project.id} name={project.name} onPress={() => openProject(project.id)} />
      ))}
      {projects.length > MAX_PROJECTS && (
        <View style={styles.link}>
          <TextLink
            onPress={() => push('ComputeCardSupportedProjects', { name, remaining, projects })}
          >
            {t('card.viewSupportedProjects')}
          </TextLink>
        </View>
      )}
      <View style={styles.heading}>
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {t('card.records')}
        </ThemeAppText>
        {count !== undefined && (
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {t('card.recordCount', { count })}
          </ThemeAppText>
        )}
      </View>
    </View>
  );
}

/** Two overlapping cards. */
function CardStack() {
  return (
    <View style={styles.stack} pointerEvents="none" aria-hidden>
      <View style={[styles.stacked, { top: 6, transform: [{ rotate: '-12deg' }] }]}>
        <CardPicture kind="back" />
      </View>
      <View style={[styles.stacked, { top: 26, transform: [{ rotate: '8deg' }] }]}>
        <CardPicture kind="black" />
      </View>
    </View>
  );
}

function Record({ record }: { record: Row }) {
  const { t } = useTranslation('compute');
  const { heading, createTime, description, changeEventDesc, changeAmount } = record;
  const change = toNumber(changeAmount);
  return (
    <View>
      {heading && (
        <ThemeAppText bold lineHeight={20} style={styles.month}>
          {heading}
        </ThemeAppText>
      )}
      <View style={styles.record}>
        <View style={styles.words}>
          <ThemeAppText lineHeight={20} numberOfLines={2}>
            {description || changeEventDesc}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary">
            {createTime?.slice(5, 16) ?? '-'}
          </ThemeAppText>
        </View>
        <View style={styles.change}>
          <ThemeAppText
            bold
            fontSize={16}
            lineHeight={22}
            color={change < 0 ? '#66D193' : '#FF6A67'}
          >
            {`${change > 0 ? '+' : ''}${changeAmount ?? '-'}`}
          </ThemeAppText>
          <ThemeAppText fontSize={11} lineHeight={16} tone="secondary">
            {t('card.unit')}
          </ThemeAppText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  list: { paddingHorizontal: 16, paddingBottom: 24 },
  header: { gap: 8, paddingTop: 24 },
  summary: { minHeight: 114, gap: 6, paddingRight: 114 },
  stack: { position: 'absolute', top: 0, right: 0, width: 106, height: 106 },
  stacked: { position: 'absolute', left: 4, width: 98, height: 64 },
  link: { alignItems: 'center', paddingVertical: 4 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 16,
  },
  month: { marginTop: 16, marginBottom: 4 },
  record: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  words: { flex: 1, gap: 2 },
  change: { alignItems: 'flex-end' },
});
