import { useState, type ReactNode } from 'react';
import { StyleSheet, type ColorValue } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { Overlay } from '@/ui/overlays/Overlay';
import { usePresence } from '@/ui/overlays/use-presence';
import type { Size } from './zoom';

type Props = {
  visible: boolean;
  backgroundColor: ColorValue;
  /** Changes when new content replaces the old. */
  content: unknown;
  onBack: () => void;
  onPressOutside?: () => void;
  /** Renders the page once its size is known. */
  children: (page: Size) => ReactNode;
};

const FADE = { duration: 220 };

/** Full-screen overlay for images that fades in and out. */
export function PicturePage(props: Props) {
  const { visible, backgroundColor, content, onBack, onPressOutside, children } = props;
  const opacity = useSharedValue(0);
  const shown = usePresence({
    visible,
    enter: () => opacity.set(withTiming(1, FADE)),
    leave: finished => opacity.set(withTiming(0, FADE, finished)),
  });
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const [page, setPage] = useState<Size>();

  if (!shown) return null;
  return (
    <Overlay layer="preview" content={content} leaving={!visible} onBack={onBack}>
      <Backdrop color={backgroundColor} opacity={opacity} onPress={onPressOutside} />
      <Animated.View
        role="dialog"
        pointerEvents="box-none"
        style={[StyleSheet.absoluteFill, fade]}
        onLayout={({ nativeEvent: { layout } }) =>
          setPage({ width: layout.width, height: layout.height })
        }
      >
        {page && children(page)}
      </Animated.View>
    </Overlay>
  );
}
