import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { KeypadSheet } from '@/ui/keypad/KeypadSheet';
import { pressAmountKey } from './amount-keys';

type Props = {
  visible: boolean;
  /** The number as text, held by the owner. */
  value: string;
  onChange: (value: string) => void;
  /** The arrow, or a tap on the backdrop, asks to put the keypad away. */
  onClose: () => void;
  /** Most digits, the point not counted. */
  maxLength?: number;
  /** Most decimals; without any there is no point. */
  precision?: number;
  /** Dims the screen, which otherwise stays in use. */
  overlay?: boolean;
};

/** Types a number that analytics must not see. It lies over the whole of its parent. */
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
