import { requireOptionalNativeModule } from 'expo';
import { CameraView, type CameraViewProps } from 'expo-camera';
import { useState } from 'react';
import { PanResponder, View } from 'react-native';
import type { ScannerProps } from './types/camera';

/** Source: modules/back-camera */
const backCamera = requireOptionalNativeModule<{
  hasTorch(): boolean;
  /** Largest zoom factor; Android only. */
  maxZoom?(): number;
}>('BackCamera');

export const hasTorch = () => backCamera?.hasTorch() ?? false;

/** Initial zoom factor on Android, so that small codes can be read from further away. */
const INITIAL_ZOOM = 1.2;

/** Change of the zoom for each point that two fingers move apart. */
const ZOOM_STEP = 1 / 600;

/**
 * Range of the `zoom` prop, which ends at 1. It starts at 0 on iOS; on Android it is a fraction of
 * the largest zoom factor.
 */
const zoomRange = () => {
  const max = backCamera?.maxZoom?.();
  return max
    ? { minimum: 1 / max, initial: Math.min(1, INITIAL_ZOOM / max) }
    : { minimum: 0, initial: 0 };
};

const BARCODES: CameraViewProps['barcodeScannerSettings'] = { barcodeTypes: ['qr'] };

const distance = (touches: readonly { pageX: number; pageY: number }[]) => {
  const [one, other] = touches;
  return one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 0;
};

/** Zooms with two fingers. */
const createPinch = (zoomBy: (change: number) => void) => {
  let lastDistance = 0;
  return PanResponder.create({
    onMoveShouldSetPanResponder: ({ nativeEvent }) => nativeEvent.touches.length === 2,
    onPanResponderGrant: ({ nativeEvent }) => {
      lastDistance = distance(nativeEvent.touches);
    },
    onPanResponderMove: ({ nativeEvent }) => {
      const current = distance(nativeEvent.touches);
      if (!current) return;
      zoomBy((current - lastDistance) * ZOOM_STEP);
      lastDistance = current;
    },
  });
};

/** Recognises QR codes with the back camera. The permission must already be granted. */
export function Scanner({ active, onCode, torch, style }: ScannerProps) {
  const [{ minimum, initial }] = useState(zoomRange);
  const [zoom, setZoom] = useState(initial);
  const [pinch] = useState(() =>
    createPinch(change => setZoom(old => Math.min(1, Math.max(minimum, old + change)))),
  );
  return (
    <View style={style} {...pinch.panHandlers}>
      {/* unmounted while inactive, as the `active` prop of CameraView only works on iOS */}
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
