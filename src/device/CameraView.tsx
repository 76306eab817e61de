import { CameraView as ExpoCamera } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import type { CameraProps } from './types/camera';

/** Preview of the back camera. The permission must already be granted. */
export function CameraView({ ref, torch, onReady, onError, style }: CameraProps) {
  const camera = useRef<ExpoCamera>(null);
  useImperativeHandle(ref, () => ({
    take: async () => camera.current?.takePictureAsync({ quality: 1, shutterSound: false }),
  }));
  return (
    <ExpoCamera
      ref={camera}
      facing="back"
      enableTorch={torch}
      onCameraReady={onReady}
      onMountError={({ message }) => onError?.(message)}
      style={style}
    />
  );
}
