import { useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { Text, View } from 'react-native';
import { pickers } from './pickers';
import type { CameraProps } from './types/camera';

/** Simulated camera: taking a photo opens the file picker. */
export function CameraView({ ref, onReady, style }: CameraProps) {
  useImperativeHandle(ref, () => ({ take: async () => (await pickers.photos())[0] }));
  const ready = useEffectEvent(() => onReady?.());
  useEffect(() => ready(), []);
  return (
    <View
      style={[
        { alignItems: 'center', justifyContent: 'center', backgroundColor: '#2A3040' },
        style,
      ]}
    >
      <Text style={{ color: '#AFAFAF' }}>Simulated camera · choose an image file</Text>
    </View>
  );
}
