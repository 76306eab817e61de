import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type WithTimingConfig,
} from 'react-native-reanimated';
import { Backdrop } from './Backdrop';
import type { Layer } from './layers';
import { Overlay } from './Overlay';
import { usePresence } from './use-presence';

/**
 * Opening animation (`grow`, `appear`) and closing animation (`shrink`, `fade`) of a dialog. `shrink`
 * must not end before `fade`: the dialog unmounts at its end.
 */
export type DialogMotion = {
  /** Scale at the start. */
  from: number;
  /** Timing, or a function that starts another animation, such as a spring. */
  grow: WithTimingConfig | (() => number);
  appear: WithTimingConfig;
  /** Scale at the end. */
  to: number;
  shrink: WithTimingConfig;
  fade: WithTimingConfig;
};

type Props = PropsWithChildren<{
  visible: boolean;
  motion: DialogMotion;
  onClosed?: () => void;
  layer: Layer;
  /** Changes when new content replaces the old. */
  openCount?: number;
  /** Set while the dialog only waits for its action to finish. */
  waiting?: boolean;
  dimming: ColorValue;
  onPressOutside?: () => void;
  onBack: () => void;
  role: 'dialog' | 'alertdialog';
  label?: string;
  style?: StyleProp<ViewStyle>;
}>;

/** Centred dialog with its backdrop. */
export function DialogFrame(props: Props) {
  const { visible, motion, onClosed, layer, openCount, waiting, role, label, style, children } =
    props;
  const scale = useSharedValue(motion.from);
  const opacity = useSharedValue(0);
  const shown = usePresence({
    visible,
    openCount,
    enter: () => {
      const { grow } = motion;
      scale.set(typeof grow === 'function' ? grow() : withTiming(1, grow));
      opacity.set(withTiming(1, motion.appear));
    },
    leave: finished => {
      opacity.set(withTiming(0, motion.fade));
      scale.set(withTiming(motion.to, motion.shrink, finished));
    },
    onClosed: () => {
      scale.set(motion.from);
      onClosed?.();
    },
  });
  const look = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }));

  if (!shown) return null;
  return (
    <Overlay
      layer={layer}
      content={openCount}
      waiting={waiting}
      leaving={!visible}
      onBack={props.onBack}
    >
      <Backdrop color={props.dimming} opacity={opacity} onPress={props.onPressOutside} />
      <View style={styles.centre} pointerEvents="box-none">
        <Animated.View role={role} aria-label={label} style={[style, look]}>
          {children}
        </Animated.View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
