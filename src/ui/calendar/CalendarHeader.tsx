/*
 * Renders the top of the calendar: the title between clear and close, the arrows that step the
 * displayed date, and the names of the weekdays. It holds no state: date and view come in as
 * props, and a press only calls one of the callbacks, so nothing changes until the parent passes
 * new props. The view decides what appears. Clear, month arrows and weekdays belong to the 'date'
 * view, while the year arrows stay in all three and step by decade in the 'year' view. The arrows'
 * accessible names are worked out here, separately from the handlers that do the move.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { getNextMonth, getPrevMonth } from './dates';
import { useNames } from './use-names';
import { decadeOf } from './YearPicker';

export type CalendarView = 'date' | 'month' | 'year';

type Props = {
  title: string;
  /** The displayed date. */
  date: Date;
  view: CalendarView;
  /**
   * Must be the same number that the grid of days receives, otherwise the names stand above the
   * wrong columns.
   */
  firstDayOfWeek: number;
  onClear: () => void;
  onClose: () => void;
  /**
   * The arrow is labelled with the month from `getPrevMonth(date)`, so the handler has to lead to
   * that month. The same holds for `onNextMonth` and `getNextMonth`.
   */
  onPrevMonth: () => void;
  onNextMonth: () => void;
  /** Moves by one year, or by ten in the year view. */
  onPrevYear: () => void;
  onNextYear: () => void;
  onChangeView: (view: CalendarView) => void;
};

/** Title, navigation between months and years, and weekdays. */
export function CalendarHeader(props: Props) {
  const { title, date, view, firstDayOfWeek, onChangeView } = props;
  const { t } = useTranslation('components');
  const names = useNames();
  const days = view === 'date';

  const nameOfMonth = (month: Date) => `${names.year(month)} ${names.month(month)}`;
  // With 2026 displayed, the year view names the steps "2010 - 2019" and "2030 - 2039", because
  // `decadeOf` gives 2020 first. The other views name the years 2025 and 2027.
  const nameOfStep = (direction: 1 | -1) => {
    if (view === 'year') return nameOfDecade(decadeOf(date) + direction * 10);
    // Built from the year alone, so a displayed 29 February can't spill over into another month.
    return names.year(new Date(date.getFullYear() + direction, 0));
  };

  // The weekday row is rotated by index: with `firstDayOfWeek` 1, place 0 shows name 1 and place 6
  // shows name (6 + 1) % 7 = 0, which puts Sunday last.
  return (
    <View>
      <View style={styles.top}>
        <View style={styles.side}>
          {days && (
            <Touchable touchMargin={10} onPress={props.onClear}>
              <AppText style={styles.clear}>{t('calendar.clear')}</AppText>
            </Touchable>
          )}
        </View>
        <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <View style={[styles.side, styles.end]}>
          <SvgIcon
            name="close"
            size={14}
            color="#C8C9CC"
            label={t('common:actions.close')}
            onPress={props.onClose}
          />
        </View>
      </View>
      <View style={styles.controls}>
        <View style={styles.side}>
          <Step icon="left-arrow" double label={nameOfStep(-1)} onPress={props.onPrevYear} />
          {days && (
            <Step
              icon="left-arrow"
              label={nameOfMonth(getPrevMonth(date))}
              onPress={props.onPrevMonth}
            />
          )}
        </View>
        <View style={styles.shown}>
          {view === 'year' ? (
            <AppText style={styles.text}>{nameOfDecade(decadeOf(date))}</AppText>
          ) : (
            <Touchable touchMargin={10} onPress={() => onChangeView('year')}>
              <AppText style={styles.text}>{names.year(date)}</AppText>
            </Touchable>
          )}
          {days && (
            <Touchable touchMargin={10} onPress={() => onChangeView('month')}>
              <AppText style={styles.text}>{names.month(date)}</AppText>
            </Touchable>
          )}
        </View>
        <View style={[styles.side, styles.end]}>
          {days && (
            <Step
              icon="right-arrow"
              label={nameOfMonth(getNextMonth(date))}
              onPress={props.onNextMonth}
            />
          )}
          <Step icon="right-arrow" double label={nameOfStep(1)} onPress={props.onNextYear} />
        </View>
      </View>
      {days && (
        <View style={styles.weekDays}>
          {names.weekDays.map((_, place) => (
            <AppText key={place} style={styles.weekDay}>
              {names.weekDays[(place + firstDayOfWeek) % 7]}
            </AppText>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Expects the first year of a decade: 2020 becomes "2020 - 2029".
 */
const nameOfDecade = (start: number) => `${start} - ${start + 9}`;

type StepProps = {
  icon: 'left-arrow' | 'right-arrow';
  /**
   * Draws the arrow twice, which sets the year and decade steps apart from the month steps.
   */
  double?: boolean;
  /** Accessible name: the month or years that open. */
  label: string;
  onPress: () => void;
};

/**
 * The icons get neither label nor handler; the surrounding `Touchable` carries both, so two arrows
 * still act as one button.
 */
function Step({ icon, double, label, onPress }: StepProps) {
  return (
    <Touchable accessibilityLabel={label} touchMargin={10} onPress={onPress} style={styles.step}>
      <SvgIcon name={icon} size={12} color="#323233" />
      {double && <SvgIcon name={icon} size={12} color="#323233" style={styles.second} />}
    </Touchable>
  );
}

/**
 * Both `side` boxes have the same fixed width, which keeps the middle centred even when one of
 * them is empty. Seven weekdays at 14.28 % add up to 99.96 %, so they fit in one row and line up
 * with the day cells, which use the same width.
 */
const styles = StyleSheet.create({
  top: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  controls: { height: 40, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  side: { width: 64, flexDirection: 'row', alignItems: 'center', gap: 22 },
  end: { justifyContent: 'flex-end' },
  title: { flex: 1, textAlign: 'center', fontSize: 18, fontWeight: '600', color: '#323233' },
  clear: { fontSize: 14, color: '#969799' },
  shown: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: 20 },
  text: { fontSize: 16, fontWeight: '500', color: '#323233' },
  step: { flexDirection: 'row' },
  second: { marginLeft: -6 },
  weekDays: { height: 30, flexDirection: 'row', alignItems: 'center' },
  weekDay: { width: '14.28%', textAlign: 'center', fontSize: 12, color: '#646566' },
});
