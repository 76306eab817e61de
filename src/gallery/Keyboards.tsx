/*
 * Shows two on-screen keypads, each with a button that opens it. The value and the visibility live
 * in the component around the keypad, which reports changes through callbacks.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { NumberKeyboard } from '@/ui/inputs/NumberKeyboard';
import { NumericKeyboard } from '@/ui/inputs/NumericKeyboard';
import { ThemeAppText } from '@/ui/theme/components';

/** Keypad for two digits, or for a number with decimals and a dimmed screen. */
function Numbers({ precision }: { precision?: number }) {
  const [value, setValue] = useState('');
  const [visible, setVisible] = useState(false);
  // Without a precision the limit is 2 characters and there is no overlay. With a precision of 2
  // the limit is 6 and the overlay is on. A precision of 0 would keep the limit of 2 but turn the
  // overlay on, as only undefined leaves it off.
  return (
    <View style={{ height: 300, overflow: 'hidden' }}>
      <Button onPress={() => setVisible(true)}>{value || 'Type a number'}</Button>
      <NumericKeyboard
        visible={visible}
        value={value}
        onChange={setValue}
        onClose={() => setVisible(false)}
        maxLength={precision ? 6 : 2}
        precision={precision}
        overlay={precision !== undefined}
      />
    </View>
  );
}

export function Keyboards() {
  return (
    <>
      <Amount />
      <Numbers />
      <Numbers precision={2} />
    </>
  );
}

function Amount() {
  const [amount, setAmount] = useState('');
  const [visible, setVisible] = useState(true);
  // Holds the amount as it was when confirmed, so typing on afterwards doesn't change the line
  // that shows it.
  const [paid, setPaid] = useState('');
  return (
    <View style={{ height: 480, gap: 16 }}>
      <ThemeAppText fontSize={30} bold>{`${amount || '0'} QEL`}</ThemeAppText>
      <Button onPress={() => setVisible(!visible)}>
        {visible ? 'Hide the keypad' : 'Type an amount'}
      </Button>
      <ThemeAppText>{paid && `Paid: ${paid}`}</ThemeAppText>
      <NumberKeyboard
        visible={visible}
        value={amount}
        onChangeText={setAmount}
        precision={5}
        maxLength={12}
        onClose={() => setVisible(false)}
        onConfirm={() => setPaid(amount)}
      />
    </View>
  );
}
