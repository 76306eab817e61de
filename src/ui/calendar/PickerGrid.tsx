/*
 * Lays out choices as equal cells and reports the value of the pressed one; the month and year
 * pickers both build on it. They first ask `highlightedDate` which date to mark: the selected day,
 * or the first of several, then the start of the range, then the displayed date. An empty list
 * yields undefined and so falls through to the range.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { isList, type Selection } from './selection';

/** The date whose year and month a picker highlights. */
export const highlightedDate = ({ selected, range }: Selection, displayed: Date) =>
  (isList(selected) ? selected[0] : selected) ?? range[0] ?? displayed;

/**
 * `value` is also the React key, so it must be unique within a grid.
 */
type Choice = { value: number; name: string; highlighted: boolean };

type Props = {
  choices: readonly Choice[];
  /**
   * Sets the cell width as a percentage: 4 columns give 25 % each.
   */
  columns: number;
  cellHeight: number;
  color: string;
  onSelect: (value: number) => void;
};

/** Grid of years or months. */
export function PickerGrid({ choices, columns, cellHeight, color, onSelect }: Props) {
  return (
    <View style={styles.grid}>
      {choices.map(({ value, name, highlighted }) => (
        <Touchable
          key={value}
          aria-selected={highlighted}
          onPress={() => onSelect(value)}
          style={[
            styles.cell,
            { width: `${100 / columns}%`, height: cellHeight },
            highlighted && { backgroundColor: `${color}1A` },
          ]}
        >
          <AppText style={[styles.name, highlighted && { color, fontWeight: '600' }]}>
            {name}
          </AppText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 16 },
  cell: { alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  name: { fontSize: 14, color: '#323233' },
});
