import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { NumberKeyboard } from '@/ui/inputs/NumberKeyboard';
import { ThemeAppText } from '@/ui/theme/components';

export function Keyboards() {
  const [amount, setAmount] = useState('');
  const [visible, setVisible] = useState(true);
  const [paid, setPaid] = useState('');
  return (
    <View style={{ height: 480, gap: 16 }}>
      <ThemeAppText fontSize={30} bold>{`${amount || '0'} QEL`}</ThemeAppText>
      <Button onPress={() => setVisible(!visible)}>
        {visible ? 'Put away' : 'Type an amount'}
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
