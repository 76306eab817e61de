import { CameraView, type CameraViewProps } from 'expo-camera';
import { useState } from 'react';
import { PanResponder, View } from 'react-native';
import type { ScannerProps } from './types';

/** Zoom for each point that two fingers move apart. */
const ZOOM_STEP = 1 / 600;

const BARCODES: CameraViewProps['barcodeScannerSettings'] = { barcodeTypes: ['qr'] };

const distance = (touches: readonly { pageX: number; pageY: number }[]) => {
  const [one, other] = touches;
  return one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 0;
};

/** Two fingers zoom. */
const createPinch = (zoomBy: (change: number) => void) => {
  let apart = 0;
  return PanResponder.create({
    onMoveShouldSetPanResponder: ({ nativeEvent }) => nativeEvent.touches.length === 2,
    onPanResponderGrant: ({ nativeEvent }) => {
      apart = distance(nativeEvent.touches);
    },
    onPanResponderMove: ({ nativeEvent }) => {
      const now = distance(nativeEvent.touches);
      if (!now) return;
      zoomBy((now - apart) * ZOOM_STEP);
      apart = now;
    },
  });
};

/** Recognises QR codes with the back camera. The permission is asked for before. */
export function Scanner({ active, onCode, torch, style }: ScannerProps) {
  const [zoom, setZoom] = useState(0);
  const [pinch] = useState(() =>
    createPinch(change => setZoom(old => Math.min(1, Math.max(0, old + change)))),
  );
  return (
    <View style={style} {...pinch.panHandlers}>
      {/* its own "active" stops the camera on iPhones only */}
      {active && (
        <CameraView
          facing="back"
          zoom={zoom}
          enableTorch={torch}
          barcodeScannerSettings={BARCODES}
          onBarcodeScanned={({ data }) => data && onCode(data)}
          style={{ flex: 1 }}
        />
      )}
    </View>
  );
}
