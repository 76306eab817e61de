import { Image, type ImageContentFit, type ImageProps } from 'expo-image';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, type ImageResizeMode, type ImageStyle, type StyleProp } from 'react-native';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { system } from '@/device/system';
import { PictureShade } from './PictureShade';

export type ResizeMode = Exclude<ImageResizeMode, 'repeat' | 'none'>;

const FITS: Readonly<Record<ResizeMode, ImageContentFit>> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
};

// by default, iOS keeps all decoded images in full resolution until the memory is used up
if (system.os === 'ios') Image.configureCache({ maxMemoryCost: 100 * 1024 * 1024 });

type Props = {
  /** URL, or an image bundled with the app. */
  source: ImageProps['source'];
  resizeMode?: ResizeMode;
  style?: StyleProp<ImageStyle>;
  /** Description for screen readers, which skip images without one. */
  label?: string;
  /** Called with the size in pixels once the image has loaded. */
  onSize?: (size: { width: number; height: number }) => void;
  /** Darkens the bottom, so that text over it is readable. */
  shaded?: boolean;
  /** Colour behind transparent parts of the image, painted once the image has loaded. */
  backgroundColor?: string;
  /** Blur radius. */
  blurred?: number;
  /** Decodes the image in full resolution, for zooming. Use it with `resizeMode` "stretch". */
  sharp?: boolean;
  /** Called if the source can't be displayed. */
  onBroken?: () => void;
  /** Replaces an image that can't be displayed. */
  fallback?: ReactNode;
};

/** Local files skip the disk cache: iOS would keep a copy of each, even after the file is deleted. */
const isLocalFile = (source: Props['source']) =>
  typeof source === 'string' && source.startsWith('file:');

/** Image from a URL that needs no download through the file service. */
export function Picture(props: Props) {
  const { source, resizeMode = 'cover', style, label = '', onSize, fallback } = props;
  const { backgroundColor } = props;
  const [loaded, setLoaded] = useState<Props['source']>();
  const [broken, setBroken] = useState<Props['source']>();
  const [attempt, setAttempt] = useState(0);
  const focused = useScreenFocus();
  // retries a failed image when the user returns to the screen, as the network may be back
  const retry = useEffectEvent(() => {
    if (!broken) return;
    setBroken(undefined);
    setAttempt(count => count + 1);
  });
  useEffect(() => {
    if (!focused) retry();
  }, [focused]);
  if (fallback && source === broken) return fallback;
  return (
    <>
      <Image
        key={attempt}
        source={source}
        // clears the old image at once when a list row is recycled
        recyclingKey={typeof source === 'string' ? source : JSON.stringify(source)}
        cachePolicy={isLocalFile(source) ? 'memory' : 'disk'}
        contentFit={FITS[resizeMode]}
        blurRadius={props.blurred}
        // Android decodes stretched images as large as it can draw, and may crash without downscaling
        allowDownscaling={!props.sharp || system.os === 'android'}
        accessible={label !== ''}
        accessibilityLabel={label}
        style={[style, backgroundColor && loaded === source && { backgroundColor }]}
        onLoad={event => {
          if (backgroundColor) setLoaded(source);
          onSize?.(event.source);
        }}
        onError={() => {
          setBroken(source);
          props.onBroken?.();
        }}
      />
      {props.shaded && <PictureShade radius={StyleSheet.flatten(style)?.borderRadius} />}
    </>
  );
}
