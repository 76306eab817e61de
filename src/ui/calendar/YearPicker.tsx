/*
 * Offers the ten years of the displayed decade in a `PickerGrid` and defines the decade arithmetic
 * that the header shares.
 */
import { highlightedDate, PickerGrid } from './PickerGrid';
import type { Range, Selection } from './selection';

export type PickerProps = {
  /** The calendar's displayed date. */
  date: Date;
  onSelect: (value: number) => void;
  color: string;
  selectedDate?: Selection['selected'];
  range: Range;
};

/**
 * 2026 / 10 is 202.6, rounded down to 202, which gives 2020.
 */
export const decadeOf = (date: Date) => Math.floor(date.getFullYear() / 10) * 10;

/** Years of the displayed decade. */
export function YearPicker({ date, onSelect, color, selectedDate: selected, range }: PickerProps) {
  const highlighted = highlightedDate({ selected, range }, date).getFullYear();
  // Ten years in four columns fill rows of 4, 4 and 2.
  const years = Array.from({ length: 10 }, (_, place) => decadeOf(date) + place);
  return (
    <PickerGrid
      columns={4}
      cellHeight={70}
      color={color}
      onSelect={onSelect}
      choices={years.map(year => ({
        value: year,
        name: String(year),
        highlighted: year === highlighted,
      }))}
    />
  );
}
