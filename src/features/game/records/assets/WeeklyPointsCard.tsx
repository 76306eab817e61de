import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { toNumber } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { fittingSize } from '@/ui/fitting-size';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getGamePlayerPointRecentSummary, type PointDay } from '../api';
import { formatGameAssetAmount } from '../shared/amounts';
import { formatServerTime } from '../shared/times';
import { localToday, recentDays } from './recent-days';

const SUNDAY = 7;

/** Horizontal space around the seven columns, in points. */
const MARGINS = 56;
const POINTS_SIZE = 12;
/** Minimum font size, so that large amounts fit on narrow phones. */
const MIN_POINTS_SIZE = 7;

const pointsOf = ({ completed, points }: PointDay) =>
  completed ? formatGameAssetAmount(points, true) : '-';

/** Points of the last seven days and the time of the weekly reset. */
export function WeeklyPointsCard({ gameId }: { gameId: string }) {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  const request = useRequest(() => getGamePlayerPointRecentSummary(gameId), [gameId], {
    when: Boolean(gameId),
  });
  const { data, error } = request;
  const days = recentDays(data?.days, localToday());
  const column = (useWindowDimensions().width - MARGINS) / days.length - 1;
  const pointsSize = Math.min(
    ...days.map(day => fittingSize(pointsOf(day), column, POINTS_SIZE, MIN_POINTS_SIZE)),
  );
  const resetDay = Math.min(Math.max(toNumber(data?.weeklyPointResetWeekday), 1), SUNDAY);
  return (
    <View pointerEvents="box-none" style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View pointerEvents="none" style={styles.header}>
        <ThemeAppText bold fontSize={16} lineHeight={22} style={styles.title}>
          {t('participationDetail.weekly.title')}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {[days.at(0), days.at(-1)].map(day => formatServerTime(day?.date, 'M.D')).join(' - ')}
        </ThemeAppText>
      </View>
      <View pointerEvents="none" style={styles.days}>
        {days.map((day, place) => (
          <Day
            key={day.date}
            day={day}
            pointsSize={pointsSize}
            label={t('participationDetail.weekly.weekdays')[place] ?? ''}
          />
        ))}
      </View>
      {error ? (
        <ReloadLine requests={[request]} />
      ) : (
        // already takes up its space while the data are loading
        <View pointerEvents="none" aria-hidden={!data} style={!data && { opacity: 0 }}>
          <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary">
            {'ⓘ '}
            {t('participationDetail.weekly.tip', {
              weekday: t('participationDetail.weekly.resetWeekdays')[resetDay - 1] ?? '',
              clock: (data?.weeklyPointResetClock || '00:00:00').slice(0, 5),
            })}
          </ThemeAppText>
        </View>
      )}
    </View>
  );
}

type DayProps = { day: PointDay; label: string; pointsSize: number };

function Day({ day, label, pointsSize }: DayProps) {
  const { t } = useTranslation('game');
  const { primary, secondary, text } = useTheme();
  const { completed, today } = day;
  const mark = t('participationDetail.weekly.today');
  return (
    <View style={styles.day}>
      <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
        {label}
      </ThemeAppText>
      <View
        style={[
          styles.circle,
          completed && styles.done,
          today && [styles.today, { backgroundColor: primary, shadowColor: primary }],
        ]}
      >
        {completed && <CheckIcon active={today === true} />}
        {completed && today && (
          <ThemeAppText bold fontSize={mark.length > 1 ? 9 : 12} lineHeight={16} color="#FFFFFF">
            {mark}
          </ThemeAppText>
        )}
      </View>
      <ThemeAppText
        bold={completed === true}
        fontSize={pointsSize}
        lineHeight={16}
        numberOfLines={1}
        color={today ? secondary : text.textColorSecondary}
      >
        {pointsOf(day)}
      </ThemeAppText>
    </View>
  );
}

function CheckIcon({ active }: { active: boolean }) {
  const { secondary } = useTheme();
  return <SvgIcon name="selected" width={8} height={7} color={active ? '#FFFFFF' : secondary} />;
}

const styles = StyleSheet.create({
  card: { gap: 14, marginVertical: 16, marginHorizontal: 16, padding: 16, borderRadius: 16 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1 },
  // aligns the outer circles with the edges of the header
  days: { flexDirection: 'row', marginHorizontal: -4 },
  day: { flex: 1, alignItems: 'center', gap: 8 },
  circle: {
    flexDirection: 'row',
    // shrinks on narrow phones
    width: '90%',
    maxWidth: 38,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1,
    borderWidth: 1,
    borderColor: '#3A4151',
    borderRadius: 19,
  },
  done: { borderWidth: 0, backgroundColor: '#3A4151' },
  today: { borderWidth: 0, shadowOpacity: 0.85, shadowRadius: 12, elevation: 8 },
});
