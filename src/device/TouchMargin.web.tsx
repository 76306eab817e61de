import { View } from 'react-native';

/** Stands in for `hitSlop`, which browsers lack: the first child of a pressable, wider than it. */
export function TouchMargin({ by }: { by: number }) {
  return <View style={{ position: 'absolute', top: -by, right: -by, bottom: -by, left: -by }} />;
}
