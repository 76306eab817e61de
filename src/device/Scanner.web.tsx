import { useEffect, useEffectEvent, useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { startSettings } from './start-settings.web';
import type { ScannerProps } from './types';

/** The person at the browser types what the code says; `?simulate.scan=TEXT` says it at once. */
export function Scanner({ active, onCode, style }: ScannerProps) {
  const [text, setText] = useState('');
  const tell = useEffectEvent(onCode);
  useEffect(() => {
    const { scan } = startSettings.simulate;
    if (active && scan) tell(scan);
  }, [active]);
  return (
    <View
      style={[
        { alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: '#2A3040' },
        style,
      ]}
    >
      <Text style={{ color: '#AFAFAF' }}>Camera · what does the QR code say?</Text>
      <TextInput
        accessibilityLabel="QR code"
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => active && text && onCode(text)}
        style={{
          width: 260,
          padding: 12,
          borderRadius: 8,
          color: '#141826',
          backgroundColor: '#fff',
        }}
      />
    </View>
  );
}
