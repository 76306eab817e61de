import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { log } from '@/core/log';
import type { CalendarView } from './CalendarHeader';
import { getNextMonth, getNextYear, getPrevMonth, getPrevYear, moveTo } from './dates';
import {
  confirmable,
  extendRange,
  openCalendar,
  toggleDay,
  type CalendarType,
  type DefaultDate,
  type Selection,
} from './selection';

export type Chosen = Date | readonly Date[];

type CalendarOptions = {
  type: CalendarType;
  mode: CalendarView;
  minDate?: Date;
  defaultDate?: DefaultDate;
  allowSameDay: boolean;
  maxRange?: number;
  rangePrompt?: string;
  onSelect: (chosen: Chosen) => void;
  onConfirm: (chosen?: Chosen) => void;
  onClose: () => void;
};

/** State and actions of a calendar. */
export function useCalendar(open: boolean, options: CalendarOptions) {
  const { type, mode, onSelect, onConfirm, onClose } = options;
  const [view, setView] = useState<CalendarView>(mode);
  const [date, setDate] = useState(() => new Date());
  const [selection, setSelection] = useState<Selection>({ range: [] });
  const { selected, range } = selection;

  const start = useEffectEvent(() => {
    const opened = openCalendar(selection, { ...options, today: new Date() });
    setView(mode);
    setDate(opened.date);
    setSelection(opened.selection);
  });
  useLayoutEffect(() => {
    if (open) start();
  }, [open]);

  const select = (change: Partial<Selection>, chosen: Chosen) => {
    setSelection({ ...selection, ...change });
    onSelect(chosen);
  };

  const selectDay = (day: Date) => {
    if (type === 'single') return select({ selected: day }, day);
    if (type === 'multiple') {
      const days = toggleDay(selected, day);
      return select({ selected: days }, days);
    }
    const onTooLong = () => {
      if (options.rangePrompt) log(options.rangePrompt);
    };
    const next = extendRange(range, day, { ...options, onTooLong });
    return select(
      { range: next },
      next.filter(end => end !== undefined),
    );
  };

  const selectYear = (year: number) => {
    setDate(moveTo(date, year, date.getMonth()));
    setView('month');
  };

  const selectMonth = (month: number) => {
    const next = moveTo(date, date.getFullYear(), month);
    setDate(next);
    if (mode === 'month') select({ selected: next }, next);
    else setView('date');
  };

  const moveYears = (direction: 1 | -1) => {
    if (view === 'year') {
      setDate(moveTo(date, date.getFullYear() + direction * 10, date.getMonth()));
    } else setDate(direction > 0 ? getNextYear(date) : getPrevYear(date));
  };

  const chosen = confirmable(type, selection);

  return {
    view,
    setView,
    date,
    selection,
    selectDay,
    selectYear,
    selectMonth,
    toPrevMonth: () => setDate(getPrevMonth(date)),
    toNextMonth: () => setDate(getNextMonth(date)),
    toPrevYear: () => moveYears(-1),
    toNextYear: () => moveYears(1),
    canConfirm: chosen !== undefined,
    confirm: () => {
      onConfirm(chosen);
      onClose();
    },
    clear: () => {
      if (!selected && !range[0] && !range[1]) return;
      setSelection({ range: [] });
      onConfirm();
      onClose();
    },
  };
}
