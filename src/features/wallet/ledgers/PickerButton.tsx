import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { WheelSheet } from '@/ui/overlays/WheelSheet';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { thisMonth, type Month } from '../shared/month';

type Props = {
  /** Shown while nothing is selected. */
  label: string;
} & (
  | {
      column: readonly { label: string; value: string }[];
      /** "-1" means all. */
      value: string;
      setValue: (value: string) => void;
    }
  | { column?: undefined; dataValue?: Month; setDataValue: (month: Month) => void }
);

const YEARS_BACK = 3;

const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, place) => first + place);

const toItem =
  (unit = '') =>
  (value: number) => ({ value, label: `${value}${unit}` });

/** Filter button that opens a picker for a list value, or for a month of the last years. */
export function PickerButton(props: Props) {
  const { bg, primary } = useTheme();
  const { t } = useTranslation('payment');
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);

  const isList = props.column !== undefined;
  const chosen = isList
    ? Number(props.value) >= 0 && props.column.find(({ value }) => value === props.value)?.label
    : props.dataValue && `${props.dataValue.year}-${props.dataValue.month}`;

  const { year, month } = thisMonth();
  const initial = (!isList && props.dataValue) || { year, month };

  return (
    <>
      <Touchable
        touchMargin={10}
        onPress={() => setOpen(true)}
        style={[styles.face, { backgroundColor: bg.bgColorSecondary }]}
      >
        <ThemeAppText fontSize={12} color={primary} numberOfLines={1} style={styles.text}>
          {chosen || props.label}
        </ThemeAppText>
        <View>
          <FillArrow direction="down" size={8} color={primary} />
        </View>
      </Touchable>
      {isList ? (
        <WheelSheet
          visible={open}
          title={props.label}
          columns={[{ items: props.column, value: props.value, label: props.label }]}
          onClose={close}
          onConfirm={([value]) => {
            close();
            if (value !== undefined) props.setValue(value);
          }}
        />
      ) : (
        <WheelSheet<number>
          visible={open}
          title={props.label}
          columns={({ 0: chosenYear = initial.year }) => [
            { items: range(year - YEARS_BACK, year).map(toItem()), value: initial.year },
            // future months are left out
            {
              items: range(1, chosenYear === year ? month : 12).map(toItem(t('detailList.month'))),
              value: initial.month,
            },
          ]}
          onClose={close}
          onConfirm={([chosenYear = year, chosenMonth = month]) => {
            close();
            props.setDataValue({ year: chosenYear, month: chosenMonth });
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  face: {
    maxWidth: 200,
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  text: { flexShrink: 1 },
});
