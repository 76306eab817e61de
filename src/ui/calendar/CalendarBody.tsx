import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTheme } from '@/ui/theme/theme';
import { CalendarHeader } from './CalendarHeader';
import { CalendarMonth, type DayCell } from './CalendarMonth';
import { MonthPicker } from './MonthPicker';
import type { CalendarType } from './selection';
import type { useCalendar } from './use-calendar';
import { YearPicker } from './YearPicker';

export type CalendarLook = {
  title?: string;
  color?: string;
  /** First and last day that can be selected. */
  minDate?: Date;
  maxDate?: Date;
  /** Customises a day before it renders: its text, its type, the notes above and below. */
  formatter?: (day: DayCell) => DayCell;
  confirmText?: string;
  confirmDisabledText?: string;
  /** Weekday of the first column, 0 for Sunday. */
  firstDayOfWeek?: number;
  showConfirm?: boolean;
  /** Shows the number of the month in large type behind its days. */
  showMark?: boolean;
};

type Props = CalendarLook & {
  calendar: ReturnType<typeof useCalendar>;
  title: string;
  type: CalendarType;
  choosesMonth: boolean;
  /** False during the closing animation. */
  open: boolean;
  onClose: () => void;
};

/** Content of the calendar: header, one of the three views and confirm button. */
export function CalendarBody(props: Props) {
  const { calendar, type, choosesMonth, minDate, maxDate, formatter } = props;
  const { firstDayOfWeek = 0 } = props;
  const { view, date, selection } = calendar;
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const color = props.color ?? theme.primary;

  const picker = { date, color, selectedDate: selection.selected, range: selection.range };
  const { showConfirm = true } = props;
  const confirms = view === 'date' || (view === 'month' && choosesMonth);

  return (
    <View style={styles.body} pointerEvents={props.open ? 'auto' : 'none'}>
      <CalendarHeader
        title={props.title}
        date={date}
        view={view}
        firstDayOfWeek={firstDayOfWeek}
        onClear={calendar.clear}
        onClose={props.onClose}
        onPrevMonth={calendar.toPrevMonth}
        onNextMonth={calendar.toNextMonth}
        onPrevYear={calendar.toPrevYear}
        onNextYear={calendar.toNextYear}
        onChangeView={calendar.setView}
      />
      <View style={[styles.view, { height: choosesMonth ? 320 : VIEW_HEIGHT[view] }]}>
        {view === 'date' && (
          <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
            <CalendarMonth
              {...picker}
              {...{ type, minDate, maxDate, formatter, firstDayOfWeek }}
              showMark={props.showMark ?? true}
              onSelect={day => calendar.selectDay(day.date)}
            />
          </ScrollView>
        )}
        {view === 'month' && <MonthPicker {...picker} onSelect={calendar.selectMonth} />}
        {view === 'year' && <YearPicker {...picker} onSelect={calendar.selectYear} />}
      </View>
      <View style={[styles.footer, { paddingBottom: bottom + 8 }]}>
        {showConfirm && (
          <View style={styles.button}>{confirms && <Confirm {...props} color={color} />}</View>
        )}
      </View>
    </View>
  );
}

function Confirm({ calendar, color, ...texts }: Props & { color: string }) {
  const { t } = useTranslation('components');
  const { canConfirm, confirm } = calendar;
  const text = canConfirm ? texts.confirmText : texts.confirmDisabledText;
  return (
    <Touchable
      disabled={!canConfirm}
      onPress={confirm}
      style={[styles.confirm, { backgroundColor: canConfirm ? color : `${color}2A` }]}
    >
      <AppText style={[styles.confirmText, !canConfirm && styles.missing]}>
        {text ?? t('calendar.confirm')}
      </AppText>
    </Touchable>
  );
}

/** Keeps the sheet at one height: the month and year views have no row of weekdays. */
const VIEW_HEIGHT = { date: 348, month: 378, year: 378 } as const;

const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  view: { flexShrink: 1 },
  footer: { paddingHorizontal: 16, paddingTop: 8 },
  /** Keeps its height in views without a confirm button. */
  button: { height: 44 },
  confirm: { height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  confirmText: { fontSize: 16, fontWeight: '500', color: '#fff' },
  /** White would be unreadable on the pale disabled button. */
  missing: { color: '#666666' },
});
