import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Amount } from '@/core/formats/numbers';
import type { PageQuery } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { Floating } from '@/ui/decorations/Floating';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import {
  getGamePlayerParticipationPage,
  type ParticipationPeriod,
  type ParticipationSummary,
} from '../api';
import { formatGameAssetAmount, POW } from '../shared/amounts';
import { HeaderOverList } from '../shared/HeaderOverList';
import { mapPage } from '../shared/map-page';
import { useListSummary } from '../shared/use-list-summary';
import { HeaderDecoration } from './HeaderDecoration';
import { mapRecord, PERIODS, type PeriodKey } from './participation';
import { ParticipationRow } from './ParticipationRow';

/** Screens narrower than this have a smaller picture, to leave room for the amount. */
const NARROW = 380;

const EMPTY_SUMMARY: ParticipationSummary = {
  cumulativeIncome: 0,
  participationCount: 0,
  inProgressCount: 0,
};

/** Games of the player, with totals for the selected period. */
export function ParticipationRecords() {
  const { t } = useTranslation('game');
  const { showSelectSheet } = useActionSheet();
  const [{ key, version }, setSelection] = useState<{ key: PeriodKey; version: number }>({
    key: 'all',
    version: 0,
  });
  /** Null if the request failed. */
  const [summary = null, setSummary] = useListSummary<ParticipationSummary | null>(version);

  const choosePeriod = () =>
    showSelectSheet({
      title: t('participation.selectPeriod'),
      current: key,
      options: Object.entries(PERIODS).map(([option, { label }]) => ({
        key: option,
        name: t(label),
      })),
      onSelect: option => {
        if (option.key !== key)
          setSelection({ key: option.key as PeriodKey, version: version + 1 });
      },
    });

  const loadPage = async (query: PageQuery & { period: ParticipationPeriod }) => {
    const answer = await getGamePlayerParticipationPage(query);
    if (answer[1]) setSummary({ ...EMPTY_SUMMARY, ...answer[1].summary });
    else if (query.current === 1 && !summary) setSummary(null);
    return mapPage(answer, records => records.map(mapRecord));
  };

  return (
    <SafeAreaViewPage
      showTopBgImg
      showTopBgImgRight
      topNavBarProps={{ title: t('participation.title') }}
    >
      <HeaderOverList
        name={key}
        header={<Header period={t(PERIODS[key].label)} summary={summary} onPress={choosePeriod} />}
      >
        {listProps => (
          <PullRefreshList
            key={version}
            {...listProps}
            contentContainerStyle={[listProps.contentContainerStyle, styles.rows]}
            api={loadPage}
            params={{ period: PERIODS[key].period }}
            pageSize={10}
            emptyText={t('participation.empty')}
            renderItem={row => <ParticipationRow row={row} />}
          />
        )}
      </HeaderOverList>
    </SafeAreaViewPage>
  );
}

type HeaderProps = {
  period: string;
  summary: ParticipationSummary | null;
  onPress: () => void;
};

function Header({ period, summary, onPress }: HeaderProps) {
  const { t } = useTranslation('game');
  const { bg, text } = useTheme();
  const { width } = useWindowDimensions();
  return (
    <View pointerEvents="box-none" style={styles.header}>
      <Floating by={8} style={styles.decoration}>
        <HeaderDecoration width={width < NARROW ? 84 : 132} />
      </Floating>
      <View pointerEvents="box-none" style={styles.title}>
        <ThemeAppText lineHeight={20} tone="secondary">
          {t('participation.cumulativeIncome')}
        </ThemeAppText>
        <Touchable
          accessibilityLabel={`${t('participation.selectPeriod')}: ${period}`}
          touchMargin={10}
          onPress={onPress}
          style={[styles.period, { backgroundColor: bg.bgColorSecondary }]}
        >
          <ThemeAppText fontSize={12} lineHeight={16}>
            {period}
          </ThemeAppText>
          <FillArrow size={8} color={text.textColorSecondary} />
        </Touchable>
      </View>
      <View pointerEvents="none" style={styles.amount}>
        <ThemeAppText bold fontSize={28} lineHeight={40}>
          {summary ? formatGameAssetAmount(summary.cumulativeIncome, true) : '-'}
        </ThemeAppText>
        <ThemeAppText fontSize={16} lineHeight={22} tone="accent">
          {POW}
        </ThemeAppText>
      </View>
      <View
        pointerEvents="none"
        style={[styles.counts, { backgroundColor: `${bg.bgColorSecondary}E6` }]}
      >
        <Count
          label={t('participation.rounds')}
          value={summary ? summary.participationCount : '-'}
        />
        <View style={[styles.line, { backgroundColor: bg.bgColorTertiary }]} />
        <Count
          label={t('participation.inProgress')}
          value={summary ? summary.inProgressCount : '-'}
        />
      </View>
    </View>
  );
}

function Count({ label, value }: { label: string; value: Amount }) {
  return (
    <View style={styles.count}>
      <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
        {label}
      </ThemeAppText>
      <ThemeAppText bold fontSize={20} lineHeight={26}>
        {String(value ?? 0)}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 8, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 16 },
  decoration: { position: 'absolute', top: 6, right: 16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  period: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  counts: { flexDirection: 'row', alignItems: 'center', marginTop: 16, borderRadius: 16 },
  count: { flex: 1, alignItems: 'center', gap: 4, paddingVertical: 14 },
  line: { width: 1, height: 28 },
  rows: { gap: 12 },
});
