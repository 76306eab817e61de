import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { vibrate } from '@/device/vibration';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import type { GameListItem } from '../api';
import { GameAvatar } from '../GameAvatar';

const LONG_PRESS_MS = 200;
const VIBRATION_MS = 50;

type Props = {
  item: GameListItem;
  onPress: () => void;
  onDragStart: () => void;
  onDragEnd: () => void;
};

/** Tile of a game. A long press lifts it to be dragged around; on release it springs back. */
export function DraggableGameItem({ item, onPress, onDragStart, onDragEnd }: Props) {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const lifted = useSharedValue(false);

  const lift = () => {
    vibrate(VIBRATION_MS);
    onDragStart();
  };
  const drag = Gesture.Pan()
    .activateAfterLongPress(LONG_PRESS_MS)
    .onStart(() => {
      lifted.set(true);
      scheduleOnRN(lift);
    })
    .onUpdate(({ translationX, translationY }) => {
      x.set(translationX);
      y.set(translationY);
    })
    .onFinalize(() => {
      if (!lifted.get()) return;
      lifted.set(false);
      x.set(withSpring(0));
      y.set(withSpring(0));
      scheduleOnRN(onDragEnd);
    });

  const place = useAnimatedStyle(() => ({
    zIndex: lifted.get() ? 100 : 1,
    opacity: lifted.get() ? 0.8 : 1,
    transform: [
      { translateX: x.get() },
      { translateY: y.get() },
      { scale: withTiming(lifted.get() ? 1.2 : 1) },
    ],
  }));

  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.tile, place]}>
        <Touchable
          accessibilityLabel={item.name}
          onPress={onPress}
          // prevents `onPress` after a long press, which starts dragging
          delayLongPress={LONG_PRESS_MS}
          onLongPress={() => {}}
          style={styles.content}
        >
          <GameAvatar uri={item.avatar} />
          <ThemeAppText fontSize={12} lineHeight={16} numberOfLines={2} style={styles.name}>
            {item.name}
          </ThemeAppText>
        </Touchable>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  tile: { width: '25%' },
  content: { alignItems: 'center', gap: 8, paddingHorizontal: 4 },
  name: { textAlign: 'center' },
});
