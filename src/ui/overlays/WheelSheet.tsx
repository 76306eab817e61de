import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Wheel, type WheelItem } from '@/ui/widgets/Wheel';
import { PopupFrame } from './PopupFrame';

type Column<Value> = { items: readonly WheelItem<Value>[]; value: Value; label?: string };

/** Selected values by column index. */
type Selection<Value> = Readonly<Record<number, Value>>;

type Props<Value> = {
  visible: boolean;
  title?: string;
  /** Columns, or a function of the current selection if they depend on each other. */
  columns: readonly Column<Value>[] | ((selection: Selection<Value>) => readonly Column<Value>[]);
  onClose: () => void;
  /** One value for each column. */
  onConfirm: (values: Value[]) => void;
};

/** Sheet with one or more picker wheels. Changes apply on confirm only. */
export function WheelSheet<Value>({ visible, title, onClose, onConfirm, ...props }: Props<Value>) {
  const { t } = useTranslation();
  const { primary } = useTheme();
  const [selection, setSelection] = useState<Selection<Value>>({});
  const columns = typeof props.columns === 'function' ? props.columns(selection) : props.columns;
  const values = columns.map(({ items, value }, place) => {
    const wanted = place in selection ? (selection[place] as Value) : value;
    // a change in another column may have removed this item
    return items.some(item => item.value === wanted) ? wanted : (items.at(-1)?.value ?? wanted);
  });
  return (
    <PopupFrame
      visible={visible}
      label={title}
      dimming="rgba(0, 0, 0, 0.6)"
      onPressOutside={onClose}
      onBack={onClose}
      onClosed={() => setSelection({})}
    >
      <View style={styles.header}>
        <TextLink onPress={onClose}>{t('actions.cancel')}</TextLink>
        <ThemeAppText
          accessibilityRole="header"
          bold
          fontSize={16}
          lineHeight={22}
          numberOfLines={1}
          style={styles.title}
        >
          {title}
        </ThemeAppText>
        <TextLink
          onPress={() => {
            onConfirm(values);
            onClose();
          }}
        >
          {t('actions.confirm')}
        </TextLink>
      </View>
      <View style={styles.wheels}>
        <View style={[styles.band, { backgroundColor: `${primary}2A` }]} pointerEvents="none" />
        {columns.map((column, place) => (
          <Wheel
            key={place}
            items={column.items}
            label={column.label ?? title}
            value={values[place] as Value}
            onChange={value => setSelection(old => ({ ...old, [place]: value }))}
          />
        ))}
      </View>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 16,
  },
  title: { flexShrink: 1 },
  wheels: { flexDirection: 'row', paddingHorizontal: 16, paddingBottom: 12 },
  band: { position: 'absolute', top: 80, left: 16, right: 16, height: 40, borderRadius: 10 },
});
