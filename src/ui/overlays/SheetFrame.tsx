import type { PropsWithChildren, ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from './Backdrop';
import type { Layer } from './layers';
import { Overlay } from './Overlay';
import type { Sheet } from './use-sheet-motion';

type PanelProps = PropsWithChildren<{
  sheet: Sheet;
  /** Colour of the backdrop. Without it, the screen below is not dimmed, but still blocked. */
  dimming?: ColorValue;
  /** Rendered between the backdrop and the sheet. */
  veil?: ReactNode;
  onPressOutside?: () => void;
  backgroundColor: ColorValue;
  /** Distance that the sheet slides up. Default: the window's height. */
  distance?: number;
  /** Lets the keyboard cover the lower part of the sheet instead of pushing the sheet up. */
  keyboardCovers?: boolean;
  /** Accessible name of the sheet. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}>;

type Props = PanelProps & { layer?: Layer; onBack?: () => void };

/** Bottom sheet with its backdrop. Moves up for the keyboard. */
export function SheetFrame({ layer = 'sheet', onBack, ...panel }: Props) {
  if (!panel.sheet.shown) return null;
  return (
    <Overlay layer={layer} leaving={!panel.sheet.open} onBack={onBack}>
      <Panel {...panel} />
    </Overlay>
  );
}

function Panel(props: PanelProps) {
  const { sheet, dimming, onPressOutside, backgroundColor, label, style, children } = props;
  const { height } = useWindowDimensions();
  const { distance = height, keyboardCovers } = props;
  const { top, bottom } = useSafeAreaInsets();
  const { height: keyboardHeight } = useReanimatedKeyboardAnimation();

  const aboveKeyboard = useAnimatedStyle(() => ({
    // the keyboard covers the sheet's padding for the bottom safe area
    paddingBottom: keyboardCovers ? 0 : Math.max(0, -keyboardHeight.get() - bottom),
  }));
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - sheet.position.get()) * distance }],
  }));

  return (
    <>
      <Backdrop color={dimming} opacity={sheet.backdrop} onPress={onPressOutside}>
        {props.veil}
      </Backdrop>
      <Animated.View
        style={[styles.place, { paddingTop: top }, aboveKeyboard]}
        pointerEvents="box-none"
      >
        <Animated.View
          role="dialog"
          aria-label={label}
          style={[styles.sheet, { backgroundColor }, style, slide]}
        >
          {children}
        </Animated.View>
        <Animated.View style={[styles.tail, { backgroundColor }, slide]} />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  sheet: { width: '100%', flexShrink: 1, overflow: 'hidden' },
  /** Fills the gap below the sheet when its spring overshoots. */
  tail: { position: 'absolute', top: '100%', left: 0, right: 0, height: 200 },
});
