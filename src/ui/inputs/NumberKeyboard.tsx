import { useToast } from '@/core/overlays/use-toast';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { KeypadSheet } from '@/ui/keypad/KeypadSheet';
import { isPayable, pressAmountKey } from './amount-keys';

type Props = {
  visible: boolean;
  /** The amount as text, held by the owner. */
  value: string;
  onChangeText: (amount: string) => void;
  /** The arrow asks to put the keypad away. */
  onClose?: () => void;
  /** A whole amount above nothing was confirmed. */
  onConfirm?: () => void;
  /** Most digits, the point not counted. */
  maxLength?: number;
  /** Most decimals. */
  precision?: number;
  confirmText?: string;
  /** What is said of an empty amount, and of one that is none. */
  refusals?: { empty: string; invalid: string };
};

/** Types an amount, at the bottom of its parent; the screen around it stays in use. */
export function NumberKeyboard(props: Props) {
  const { visible, value, onChangeText, maxLength, precision = 2, confirmText = '确认' } = props;
  const { ToastFail } = useToast();

  const collapse = () => {
    if (value.endsWith('.')) onChangeText(value.slice(0, -1));
    props.onClose?.();
  };

  const confirm = () => {
    if (isPayable(value)) return props.onConfirm?.();
    const { empty, invalid } = props.refusals ?? { empty: '请正确输入', invalid: '请正确输入' };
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
