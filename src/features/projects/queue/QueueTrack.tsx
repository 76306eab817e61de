import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTheme } from '@/ui/theme/theme';
import { useSize } from '@/ui/use-size';
import type { QelPoolQueueEntry } from '../api';
import { colourAt } from './queue-colours';
import { MORE_WIDTH, SHOWN, weightOf } from './track';
import { userLabel } from './user-label';

const SPRING = { damping: 20, stiffness: 120 };
const RADIUS = 16;
/** Points by which the selected block grows in width and height. */
const GROWTH = 4;

type Props = {
  /** The whole queue. */
  data: readonly QelPoolQueueEntry[];
  selectedIndex: number | undefined;
  onSelect: (place: number) => void;
};

/** Bar with a block for each of the first recharges; larger amounts have wider blocks. */
export function QueueTrack({ data, selectedIndex, onSelect }: Props) {
  const { text } = useTheme();
  const hasMore = data.length > SHOWN;
  const shown = data.slice(0, SHOWN);
  return (
    <View style={styles.track}>
      {shown.map((entry, place) => (
        <Touchable
          key={entry.id}
          activeOpacity={1}
          accessibilityLabel={userLabel(entry)}
          aria-selected={place === selectedIndex}
          onPress={() => onSelect(place)}
          style={[
            { flexGrow: weightOf(entry.remainingAmount) },
            styles.block,
            place === selectedIndex && styles.above,
          ]}
        >
          <AnimatedBlock
            color={colourAt(place)}
            isSelected={place === selectedIndex}
            isFirst={place === 0}
            isLast={place === shown.length - 1 && !hasMore}
          />
        </Touchable>
      ))}
      {hasMore && (
        <View style={styles.more}>
          {[0, 1, 2].map(dot => (
            <View key={dot} style={[styles.dot, { backgroundColor: text.textColorSecondary }]} />
          ))}
        </View>
      )}
    </View>
  );
}

type BlockProps = { color: string; isSelected: boolean; isFirst: boolean; isLast: boolean };

/** Block that grows a little when selected. The outer corners of the track stay round. */
function AnimatedBlock({ color, isSelected, isFirst, isLast }: BlockProps) {
  const { bg } = useTheme();
  const [{ width, height }, measure] = useSize();
  const raised = useSharedValue(0);
  useEffect(() => raised.set(withSpring(isSelected ? 1 : 0, SPRING)), [isSelected, raised]);
  const raise = useAnimatedStyle(() => {
    const corner = Math.max(0, 4 * raised.get());
    const [left, right] = [isFirst ? RADIUS : corner, isLast ? RADIUS : corner];
    return {
      transform: [
        { scaleX: 1 + (GROWTH * raised.get()) / (width || Infinity) },
        { scaleY: 1 + (GROWTH * raised.get()) / (height || Infinity) },
      ],
      borderTopLeftRadius: left,
      borderBottomLeftRadius: left,
      borderTopRightRadius: right,
      borderBottomRightRadius: right,
    };
  });
  return (
    <Animated.View
      onLayout={measure}
      style={[
        styles.fill,
        { backgroundColor: color },
        !isLast && { borderRightWidth: 1, borderRightColor: bg.bgColorSecondary },
        raise,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  track: { height: 24, flexDirection: 'row', borderRadius: RADIUS, backgroundColor: '#2A2A36' },
  block: { flexBasis: 0, flexShrink: 1 },
  above: { zIndex: 1 },
  fill: { flex: 1 },
  more: {
    width: MORE_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderTopRightRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    backgroundColor: '#3D3D4D',
  },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
