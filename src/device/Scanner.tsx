import { CameraView } from 'expo-camera';
import { useRef, useState } from 'react';
import { PanResponder, View } from 'react-native';
import type { ScannerProps } from './types';

/** Zoom for each point that two fingers move apart. */
const ZOOM_STEP = 1 / 600;

const distance = (touches: readonly { pageX: number; pageY: number }[]) => {
  const [one, other] = touches;
  return one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 0;
};

/** Recognises QR codes with the back camera; two fingers zoom. The permission is asked for before. */
export function Scanner({ active, onCode, torch, style }: ScannerProps) {
  const [zoom, setZoom] = useState(0);
  const apart = useRef(0);
  const [pinch] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: ({ nativeEvent }) => nativeEvent.touches.length === 2,
      onPanResponderGrant: ({ nativeEvent }) => {
        apart.current = distance(nativeEvent.touches);
      },
      onPanResponderMove: ({ nativeEvent }) => {
        const now = distance(nativeEvent.touches);
        if (!now) return;
        const change = (now - apart.current) * ZOOM_STEP;
        apart.current = now;
        setZoom(old => Math.min(1, Math.max(0, old + change)));
      },
    }),
  );
  return (
    <View style={style} {...pinch.panHandlers}>
      <CameraView
        active={active}
        facing="back"
        zoom={zoom}
        enableTorch={torch}
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        onBarcodeScanned={active ? ({ data }) => data && onCode(data) : undefined}
        style={{ flex: 1 }}
      />
    </View>
  );
}
