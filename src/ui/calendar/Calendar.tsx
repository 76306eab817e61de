import { useWindowDimensions, View, StyleSheet } from 'react-native';
import { Easing, withSpring, withTiming } from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { SheetFrame } from '@/ui/overlays/SheetFrame';
import { useSheetMotion, type SheetMotion } from '@/ui/overlays/use-sheet-motion';
import { CalendarBody, type CalendarLook } from './CalendarBody';
import type { CalendarView } from './CalendarHeader';
import { formatDate } from './dates';
import { isList, type CalendarType } from './selection';
import { useCalendar, type Chosen } from './use-calendar';

type Day<Format> = Format extends string ? string : Date;

/** Type of the reported selection: strings if there is a `format`. */
type Value<Type, Format> = Type extends 'range'
  ? [start: Day<Format>, end: Day<Format>]
  : Type extends 'multiple'
    ? Day<Format>[]
    : Day<Format>;

type Props<Type extends CalendarType, Format extends string | undefined> = CalendarLook & {
  show?: boolean;
  type?: Type;
  /** Initial view. With "month", months are selected instead of days. */
  mode?: CalendarView;
  /** Selected on every opening. Without it, the last selection stays. */
  defaultDate?: Type extends 'single' ? Date : readonly (Date | undefined)[];
  /** Reports dates as strings in this format, such as "YYYY-MM-DD". */
  format?: Format;
  /** Maximum length of a range in days, including both ends. */
  maxRange?: number;
  /** Logged when the user selects a longer range. */
  rangePrompt?: string;
  /** Allows a range of a single day. */
  allowSameDay?: boolean;
  /** False renders the calendar in place instead of in a sheet. */
  poppable?: boolean;
  /** Called on every change of the selection. A range may consist of its start only. */
  onSelect?: (value: Type extends 'range' ? Day<Format>[] : Value<Type, Format>) => void;
  /** Called on confirm, or without a value after the selection was cleared. */
  onConfirm?: (value?: Value<Type, Format>) => void;
  /** Called when the user closes the calendar; the parent must clear `show`. */
  onClose?: () => void;
};

const motion: SheetMotion = {
  enter: ({ position, backdrop }) => {
    position.set(withSpring(1, { stiffness: 300, damping: 23, mass: 1 }));
    backdrop.set(withTiming(1, { duration: 300, easing: Easing.out(Easing.cubic) }));
  },
  leave: ({ position, backdrop }, finished) => {
    const step = { duration: 250, easing: Easing.in(Easing.cubic) };
    backdrop.set(withTiming(0, step));
    position.set(withTiming(0, step, finished));
  },
};

/** Calendar to select a day, several days, a range or a month. Controlled by `show`. */
export function Calendar<
  Type extends CalendarType = 'single',
  Format extends string | undefined = undefined,
>(props: Props<Type, Format>) {
  const { t } = useTranslation('components');
  const { height } = useWindowDimensions();
  const { show = false, poppable = true, title = t('calendar.title'), format } = props;
  const { type = 'single', mode = 'date', allowSameDay = true } = props;

  const formatted = (day: Date) => (format ? formatDate(day, format) : day);
  const toValue = <Result,>(chosen: Chosen) =>
    (isList(chosen) ? chosen.map(formatted) : formatted(chosen)) as Result;

  const open = show || !poppable;
  const close = () => {
    if (open) props.onClose?.();
  };
  const calendar = useCalendar(open, {
    ...props,
    ...{ type, mode, allowSameDay },
    onSelect: chosen => props.onSelect?.(toValue(chosen)),
    onConfirm: chosen => props.onConfirm?.(chosen && toValue(chosen)),
    onClose: close,
  });
  const sheet = useSheetMotion({ visible: show && poppable, motion });

  const body = (
    <CalendarBody
      {...props}
      {...{ calendar, title, type, open }}
      choosesMonth={mode === 'month'}
      onClose={close}
    />
  );
  if (!poppable) return <View style={styles.inPlace}>{body}</View>;
  return (
    <SheetFrame
      sheet={sheet}
      dimming="rgba(0, 0, 0, 0.5)"
      backgroundColor="#fff"
      label={title}
      onPressOutside={close}
      onBack={close}
      style={[styles.sheet, { maxHeight: height * 0.86 }]}
    >
      {body}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  inPlace: { flex: 1, backgroundColor: '#fff' },
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
});
