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

type Props = {
  /** An address, or one of the app's own pictures. */
  source: ImageProps['source'];
  resizeMode?: ResizeMode;
  style?: StyleProp<ImageStyle>;
  /** What it shows, for those who use a screen reader; without it they pass it over. */
  label?: string;
  /** Size in pixels, once the picture is there. */
  onSize?: (size: { width: number; height: number }) => void;
  /** Darkens the lower end. */
  shaded?: boolean;
  /** Colour behind the transparent parts of the picture. It comes with the picture, and not as a blot before it. */
  ground?: string;
  /** Radius of the blur. */
  blurred?: number;
  /** Keeps the pixels of a picture that can be enlarged. It goes with "stretch". */
  sharp?: boolean;
  /** The address does not show a picture. */
  onBroken?: () => void;
  /** Stands in place of a picture that cannot be shown. */
  fallback?: ReactNode;
};

/** iPhones would keep a second copy of each file that was shown, also of one that has been removed since. */
const keepsNoCopy = (source: Props['source']) =>
  typeof source === 'string' && source.startsWith('file:');

/** A picture from an address that can be shown as it is. */
export function Picture(props: Props) {
  const { source, resizeMode = 'cover', style, label = '', onSize, fallback, ground } = props;
  const [loaded, setLoaded] = useState<Props['source']>();
  const [broken, setBroken] = useState<Props['source']>();
  const [attempt, setAttempt] = useState(0);
  const focused = useScreenFocus();
  // a moment without a network is over by the time the user comes back
  const forgive = useEffectEvent(() => {
    if (!broken) return;
    setBroken(undefined);
    setAttempt(count => count + 1);
  });
  useEffect(() => {
    if (!focused) forgive();
  }, [focused]);
  if (fallback && source === broken) return fallback;
  return (
    <>
      <Image
        key={attempt}
        source={source}
        // in a recycled row the old picture must not stand beside a new name
        recyclingKey={typeof source === 'string' ? source : JSON.stringify(source)}
        cachePolicy={keepsNoCopy(source) ? 'memory' : 'disk'}
        contentFit={FITS[resizeMode]}
        blurRadius={props.blurred}
        // Android keeps of a stretched picture as much as it can draw; told to keep all it may crash
        allowDownscaling={!props.sharp || system.os === 'android'}
        accessible={label !== ''}
        accessibilityLabel={label}
        style={[style, ground && loaded === source && { backgroundColor: ground }]}
        onLoad={event => {
          if (ground) setLoaded(source);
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
