import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { WheelSheet } from '@/ui/overlays/WheelSheet';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { SettingItem } from '../shared/SettingItem';
import type { Row } from './rows';

const ON = 1;
const OFF = 2;

type Props = Pick<Row, 'label' | 'columns' | 'onPress'> & {
  value?: number;
  onChange: (value: number) => void;
  /** Line below the row. Set by `SettingsWrapper`. */
  divider?: boolean;
};

/** Settings row that opens a screen or a wheel picker, or is a switch. */
export function LegacySettingItem({ label, columns, onPress, value, onChange, divider }: Props) {
  const { primary, bg } = useTheme();
  const [open, setOpen] = useState(false);
  if (onPress) return <SettingItem title={label} onPress={onPress} divider={divider} />;
  if (columns) {
    return (
      <>
        <SettingItem
          title={label}
          content={columns.find(column => column.value === value)?.label}
          onPress={() => setOpen(true)}
          divider={divider}
        />
        <WheelSheet
          visible={open}
          title={label}
          columns={[{ items: columns, value: value ?? ON, label }]}
          onClose={() => setOpen(false)}
          onConfirm={([chosen]) => chosen !== undefined && onChange(chosen)}
        />
      </>
    );
  }
  return (
    <View
      style={[styles.row, divider && { ...styles.line, borderBottomColor: bg.bgColorTertiary }]}
    >
      <ThemeAppText fontSize={16} style={styles.label}>
        {label}
      </ThemeAppText>
      <Switch
        accessibilityLabel={label}
        value={value === ON}
        onValueChange={on => onChange(on ? ON : OFF)}
        trackColor={{ true: primary, false: bg.bgColorTertiary }}
        thumbColor="#FFFFFF"
        {...{ activeThumbColor: '#FFFFFF' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { borderBottomWidth: 1 },
  label: { flex: 1 },
});
