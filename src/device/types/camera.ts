import type { PickedPhoto } from './files';
import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type CameraHandle = {
  take(): Promise<PickedPhoto | undefined>;
};

export type CameraProps = {
  ref?: Ref<CameraHandle>;
  torch?: boolean;
  onReady?: () => void;
  onError?: (message: string) => void;
  style?: StyleProp<ViewStyle>;
};

export type ScannerProps = {
  /** Whether codes are recognised. Each code is reported once. */
  active: boolean;
  onCode: (text: string) => void;
  torch?: boolean;
  style?: StyleProp<ViewStyle>;
};
