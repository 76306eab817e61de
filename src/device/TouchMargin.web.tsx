import { View } from 'react-native';

/** Replaces `hitSlop`, which browsers lack: a first child that extends beyond its pressable. */
export function TouchMargin({ by }: { by: number }) {
  return <View style={{ position: 'absolute', top: -by, right: -by, bottom: -by, left: -by }} />;
}
