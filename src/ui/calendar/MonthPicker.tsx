/*
 * Offers the months of the displayed year in a `PickerGrid`, using each name's index as the
 * reported value.
 */
import { highlightedDate, PickerGrid } from './PickerGrid';
import { useNames } from './use-names';
import type { PickerProps } from './YearPicker';

/** Months of the displayed year. Reports the selected month as 0 to 11. */
export function MonthPicker({ date, onSelect, color, selectedDate: selected, range }: PickerProps) {
  const { months } = useNames();
  const highlighted = highlightedDate({ selected, range }, date);
  // With May 2026 selected and 2027 displayed, no month is highlighted. Without a selection, the
  // displayed month is.
  const sameYear = highlighted.getFullYear() === date.getFullYear();
  return (
    <PickerGrid
      columns={3}
      cellHeight={60}
      color={color}
      onSelect={onSelect}
      choices={months.map((name, month) => ({
        value: month,
        name,
        highlighted: sameYear && month === highlighted.getMonth(),
      }))}
    />
  );
}
