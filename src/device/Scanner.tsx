import { requireOptionalNativeModule } from 'expo';
import { CameraView, type CameraViewProps } from 'expo-camera';
import { useState } from 'react';
import { PanResponder, View } from 'react-native';
import type { ScannerProps } from './types';

/** Its source is in modules/back-camera. */
const backCamera = requireOptionalNativeModule<{
  hasTorch(): boolean;
  /** Only Android tells it: how many times larger the camera can show things. */
  maxZoom?(): number;
}>('BackCamera');

/** Whether there is a torch to switch on. */
export const hasTorch = () => backCamera?.hasTorch() ?? false;

/** Where Android begins, as a small code is then read from further away. */
const FIRST_ZOOM = 1.2;

/** Zoom for each point that two fingers move apart. */
const ZOOM_STEP = 1 / 600;

/** The view's zoom ends at 1. It begins at 0 on iPhones; Android takes it as a part of the largest. */
const zoomRange = () => {
  const max = backCamera?.maxZoom?.();
  return max ? { least: 1 / max, first: Math.min(1, FIRST_ZOOM / max) } : { least: 0, first: 0 };
};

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
  const [{ least, first }] = useState(zoomRange);
  const [zoom, setZoom] = useState(first);
  const [pinch] = useState(() =>
    createPinch(change => setZoom(old => Math.min(1, Math.max(least, old + change)))),
  );
  return (
    <View style={style} {...pinch.panHandlers}>
      {/* its own "active" stops the camera on iPhones only */}
      {active && (
        <CameraView
          facing="back"
          pictureSize="1280x720"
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
