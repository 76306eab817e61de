import { View } from 'react-native';

export function Divider() {
  return (
    <View style={{ height: 1, marginVertical: 8, backgroundColor: 'rgba(255, 255, 255, 0.08)' }} />
  );
}
