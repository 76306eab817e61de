import { useRef, type PropsWithChildren } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, State } from 'react-native-gesture-handler';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';
import { usePreventBrowserPull } from '@/device/prevent-browser-pull';
import { pullOrScroll } from './pull-or-scroll';

type Props = PropsWithChildren<{
  /** Scroll offset of the content, which can only be pulled at offset 0. */
  scrollY: SharedValue<number>;
  /** Worklet, called with the distance that the finger has moved down. */
  onPull: (distance: number) => void;
  /** Worklet, called when the finger is lifted. */
  onRelease: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/** Container for a scroll view that detects pulling down from the top and leaves other gestures to the scroll view. */
export function PullArea({ scrollY, onPull, onRelease, style, children }: Props) {
  const frame = useRef<View>(null);
  const touchStartX = useSharedValue(0);
  const touchStartY = useSharedValue(0);
  usePreventBrowserPull(frame);

  const pull = Gesture.Pan()
    .manualActivation(true)
    .onTouchesDown(({ changedTouches: [touch], numberOfTouches }) => {
      if (!touch || numberOfTouches > 1) return;
      touchStartX.set(touch.absoluteX);
      touchStartY.set(touch.absoluteY);
    })
    .onTouchesMove(({ changedTouches: [touch], state }, gesture) => {
      if (!touch || state === State.ACTIVE) return;
      const right = touch.absoluteX - touchStartX.get();
      const down = touch.absoluteY - touchStartY.get();
      const kind = pullOrScroll(right, down, scrollY.get());
      if (kind === 'pull') gesture.activate();
      if (kind === 'scroll') gesture.fail();
    })
    .onUpdate(({ translationY }) => onPull(Math.max(0, translationY)))
    .onEnd(onRelease);

  return (
    <GestureDetector gesture={pull}>
      <View ref={frame} collapsable={false} style={style}>
        {children}
      </View>
    </GestureDetector>
  );
}
