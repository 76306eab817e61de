import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Wheel, type WheelItem } from '@/ui/widgets/Wheel';
import { PopupFrame } from './PopupFrame';

type Column<Value> = { items: readonly WheelItem<Value>[]; value: Value; label?: string };

type Props<Value> = {
  visible: boolean;
  title?: string;
  columns: readonly Column<Value>[];
  onClose: () => void;
  /** One value for each column. */
  onConfirm: (values: Value[]) => void;
};

/** Wheels in a sheet: a type, a month of a year. Nothing counts before it is confirmed. */
export function WheelSheet<Value>({ visible, title, columns, onClose, onConfirm }: Props<Value>) {
  const { t } = useTranslation();
  const { primary } = useTheme();
  /** What was turned since the sheet opened, by column. */
  const [turned, setTurned] = useState<Readonly<Record<number, Value>>>({});
  const valueOf = (place: number) =>
    (place in turned ? turned[place] : columns[place]?.value) as Value;
  return (
    <PopupFrame
      visible={visible}
      label={title}
      dimming="rgba(0, 0, 0, 0.6)"
      onPressOutside={onClose}
      onBack={onClose}
      onClosed={() => setTurned({})}
    >
      <View style={styles.header}>
        <TextLink onPress={onClose}>{t('actions.cancel')}</TextLink>
        <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1} style={styles.title}>
          {title}
        </ThemeAppText>
        <TextLink
          onPress={() => {
            onConfirm(columns.map((_, place) => valueOf(place)));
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
            label={column.label}
            value={valueOf(place)}
            onChange={value => setTurned(old => ({ ...old, [place]: value }))}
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
