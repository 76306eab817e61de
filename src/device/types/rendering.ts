import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

/** A vector animation in the Lottie format. */
export type AnimationProps = {
  animation: AnimationDocument;
  width: number;
  height: number;
  /** True by default. */
  loop?: boolean;
  style?: StyleProp<ViewStyle>;
};

export type AnimationDocument = {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
};

/** Measured height of a text at a given width. */
export type MeasureResult = {
  lineCount: number;
  /** Height up to the end of the last line. */
  height: number;
};

export type MeasuredTextProps = {
  text: string;
  width: number;
  style: TextStyle;
  onMeasured: (size: MeasureResult) => void;
};

export type VideoProps = {
  address: string;
  onError?: (message: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** A style that only browsers support: returned as it is there, and empty on phones. */
export type BrowserStyle = (style: Readonly<Record<string, string | boolean>>) => object;
