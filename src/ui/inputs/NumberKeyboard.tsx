import { useToast } from '@/core/overlays/use-toast';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { KeypadSheet } from '@/ui/keypad/KeypadSheet';
import { isPayable, pressAmountKey } from './amount-keys';

type Props = {
  visible: boolean;
  /** Amount as text, stored by the parent. */
  value: string;
  onChangeText: (amount: string) => void;
  /** Called by the arrow that hides the keypad. */
  onClose?: () => void;
  /** Called on confirm if the amount is complete and positive. */
  onConfirm?: () => void;
  /** Maximum number of digits, not counting the decimal point. */
  maxLength?: number;
  /** Maximum number of decimals. */
  precision?: number;
  confirmText?: string;
  /** Error texts for an empty and an invalid amount. */
  errorTexts?: { empty: string; invalid: string };
};

/** Keypad for amounts at the bottom of its parent. The rest of the screen stays usable. */
export function NumberKeyboard(props: Props) {
  const { visible, value, onChangeText, maxLength, precision = 2, confirmText = '确认' } = props;
  const { ToastFail } = useToast();

  const collapse = () => {
    if (value.endsWith('.')) onChangeText(value.slice(0, -1));
    props.onClose?.();
  };

  const confirm = () => {
    if (isPayable(value)) return props.onConfirm?.();
    const { empty, invalid } = props.errorTexts ?? { empty: '请正确输入', invalid: '请正确输入' };
    return ToastFail(value === '' ? empty : invalid);
  };

  return (
    <KeypadSheet visible={visible} onCollapse={collapse}>
      <DigitPad
        pad="amount"
        onKey={key => onChangeText(pressAmountKey(value, key, { maxLength, precision }))}
        confirm={{
          label: confirmText,
          onPress: () => confirm(),
        }}
      />
    </KeypadSheet>
  );
}
