import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { hardwareKeys } from '@/device/hardware-keys';
import { useSecretScreen } from '@/ui/SecretView';
import { UNCAPTURED } from '@/ui/uncaptured';
import { ConfirmKey, Key, type Confirm } from './Key';
import { hasKey, PADS, rowsOf, type Pad, type PadKey, type PadName } from './pads';
import { useKeyQueue } from './use-key-queue';

type Props = {
  pad: PadName;
  onKey: (key: PadKey) => void;
  /** Label and handler of the confirm key, for pads that have one. */
  confirm?: Confirm;
};

const HARDWARE_NAMES: Readonly<Record<string, string>> = { Backspace: 'delete', Delete: 'delete' };

/** Custom keypad with one of the layouts in `PADS`. */
export function DigitPad({ pad: name, onKey, confirm }: Props) {
  const pad: Pad = PADS[name];
  useSecretScreen(pad.secret);
  const view = useRef<View>(null);
  const press = useKeyQueue(onKey);

  const type = useEffectEvent((pressed: string) => {
    const key = HARDWARE_NAMES[pressed] ?? pressed;
    if (hasKey(pad, key)) press(key);
    else if (key === 'Enter' && confirm && !confirm.disabled) confirm.onPress();
    else return false;
    return true;
  });
  useEffect(
    () => (view.current ? hardwareKeys.subscribe(view.current, key => type(key)) : undefined),
    [],
  );

  const { gap, inset } = pad;
  return (
    <View {...(pad.secret && UNCAPTURED)}>
      <View ref={view} style={[styles.row, { gap, paddingHorizontal: inset }]}>
        <View style={{ flexGrow: 3, flexBasis: 2 * gap, gap }}>
          {rowsOf(pad).map(row => (
            <View key={row[0]} style={[styles.row, { gap }]}>
              {row.map((place, column) => {
                const wide = row.length === 2 && column === 0;
                return (
                  <View key={place} style={wide ? { flexGrow: 2, flexBasis: gap } : styles.column}>
                    {place === 'blank' ? (
                      <Blank pad={pad} />
                    ) : (
                      <Key pad={pad} name={place} onKey={press} />
                    )}
                  </View>
                );
              })}
            </View>
          ))}
        </View>
        {pad.confirms && (
          <View style={[styles.column, { gap }]}>
            <Key pad={pad} name="delete" onKey={press} />
            {confirm && <ConfirmKey pad={pad} {...confirm} />}
          </View>
        )}
      </View>
    </View>
  );
}

function Blank({ pad: { keyHeight: height, radius: borderRadius, keyColor } }: { pad: Pad }) {
  return <View style={{ height, borderRadius, backgroundColor: keyColor }} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flexGrow: 1, flexBasis: 0 },
});
