/*
 * Draws the grid of days for the displayed month and reports presses. `monthGrid` supplies a date
 * or a gap for each place; `cellOf` turns a date into a `DayCell` by classifying it with
 * `dayType`, adding a translated note and letting the `formatter` have the last word. `Day` then
 * draws from that cell alone, so whatever the formatter changed also decides colours and whether
 * the day can be pressed. Nothing is stored here: a press hands the cell to the parent, and a new
 * selection comes back through the props.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { formatDate } from './dates';
import {
  dayType,
  monthGrid,
  type CalendarType,
  type DayType,
  type Range,
  type Selection,
} from './selection';

export type DayCell = {
  /**
   * The calendar body selects this date on a press, so a formatter that replaces it also changes
   * what is selected.
   */
  date: Date;
  /**
   * Undefined for a plain day that can be selected but isn't. Setting 'disabled' in a formatter
   * also blocks the press.
   */
  type?: DayType;
  text: string | number;
  topInfo?: string;
  bottomInfo?: string;
};

type Props = {
  /** The displayed date. */
  date: Date;
  type: CalendarType;
  color: string;
  minDate?: Date;
  maxDate?: Date;
  /** Customises a day before it renders. */
  formatter?: (day: DayCell) => DayCell;
  firstDayOfWeek: number;
  showMark: boolean;
  selectedDate?: Selection['selected'];
  range: Range;
  onSelect: (day: DayCell) => void;
};

/**
 * Values are the last part of the translation key, as in `calendar.startEnd`. Types without an
 * entry get no note.
 */
const NOTES: Readonly<Partial<Record<DayType, 'start' | 'end' | 'startEnd'>>> = {
  start: 'start',
  end: 'end',
  'start-end': 'startEnd',
};

/** The days of one month, always in six rows. */
export function CalendarMonth(props: Props) {
  const { date: month, color, formatter, selectedDate: selected, range } = props;
  const { t } = useTranslation('components');

  const cellOf = (date: Date): DayCell => {
    // `props` supplies the calendar type and the limits `minDate` and `maxDate`.
    const type = dayType(date, { selected, range }, props);
    const note = type && NOTES[type];
    const bottomInfo = note && t(`calendar.${note}`);
    const cell = { date, type, text: date.getDate(), bottomInfo };
    // If the formatter returns nothing, the original object is used, including changes made to it
    // in place.
    return formatter?.(cell) ?? cell;
  };

  // The mark comes before the grid, so it is painted behind the days. Gaps are drawn as empty
  // cells of full size; without them the first day would slide into the first column.
  return (
    <View>
      {props.showMark && (
        <View style={styles.mark} pointerEvents="none" aria-hidden>
          <AppText style={styles.markText}>{month.getMonth() + 1}</AppText>
        </View>
      )}
      <View style={styles.grid}>
        {monthGrid(month, props.firstDayOfWeek).map((date, place) =>
          date ? (
            <Day key={place} cell={cellOf(date)} color={color} onSelect={props.onSelect} />
          ) : (
            <View key={place} style={styles.place} />
          ),
        )}
      </View>
    </View>
  );
}

/**
 * Also decides which days are filled: a type listed here gets the full colour and white text.
 * 'middle' is left out, so its cells stay square and join the ends into one band.
 */
const CORNERS: Readonly<Partial<Record<DayType, ViewStyle>>> = {
  selected: { borderRadius: 4 },
  'start-end': { borderRadius: 4 },
  start: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  end: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
};

type DayProps = { cell: DayCell; color: string; onSelect: (day: DayCell) => void };

function Day({ cell, color, onSelect }: DayProps) {
  const { date, type, text, topInfo, bottomInfo } = cell;
  const disabled = type === 'disabled';
  const corners = type && CORNERS[type];
  const middle = type === 'middle';
  const textColor = corners ? '#fff' : middle ? color : disabled ? '#c8c9cc' : '#323233';
  const infoColor = corners ? '#fff' : middle ? color : '#969799';
  // The tint of a 'middle' day appends two hex digits for opacity, 1A being about 10 %, so `color`
  // must be in the form #RRGGBB.
  return (
    <View style={styles.place}>
      <Touchable
        accessibilityLabel={formatDate(date)}
        aria-selected={!!corners || middle}
        disabled={disabled}
        onPress={() => onSelect(cell)}
        style={[
          styles.day,
          corners && [{ backgroundColor: color }, corners],
          middle && { backgroundColor: `${color}1A` },
        ]}
      >
        {topInfo && (
          <AppText style={[styles.info, styles.top, { color: infoColor }]}>{topInfo}</AppText>
        )}
        <AppText style={[styles.text, { color: textColor }]}>{text}</AppText>
        {bottomInfo && (
          <AppText style={[styles.info, styles.bottom, { color: infoColor }]}>{bottomInfo}</AppText>
        )}
      </Touchable>
    </View>
  );
}

/**
 * Six rows of 58 make 348, the height the calendar body reserves for the 'date' view. A day is 54
 * high, which leaves 4 between rows.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  place: { width: '14.28%', height: 58 },
  day: { height: 54, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16 },
  info: {
    position: 'absolute',
    left: 0,
    right: 0,
    textAlign: 'center',
    fontSize: 10,
    lineHeight: 11,
  },
  top: { top: 6 },
  bottom: { bottom: 6 },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  markText: { fontSize: 160, fontWeight: 'bold', color: 'rgba(242, 243, 245, 0.8)' },
});
