import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { KeypadSheet } from '@/ui/keypad/KeypadSheet';
import { pressAmountKey } from './amount-keys';

type Props = {
  visible: boolean;
  /** Number as text, stored by the parent. */
  value: string;
  onChange: (value: string) => void;
  /** Called by the arrow and by a tap on the backdrop. */
  onClose: () => void;
  /** Maximum number of digits, not counting the decimal point. */
  maxLength?: number;
  /** Maximum number of decimals. With 0, there is no decimal key. */
  precision?: number;
  /** Dims and blocks the rest of the screen. */
  overlay?: boolean;
};

/** Keypad for numbers that analytics must not capture. Covers its parent. */
export function NumericKeyboard(props: Props) {
  const { visible, value, onChange, onClose, maxLength, precision = 0, overlay } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <KeypadSheet
      visible={visible}
      onCollapse={onClose}
      duration={300}
      overlay={overlay}
      paddingBottom={bottom + 16}
    >
      <DigitPad
        pad={precision > 0 ? 'decimal' : 'number'}
        onKey={key => onChange(pressAmountKey(value, key, { maxLength, precision }))}
      />
    </KeypadSheet>
  );
}
