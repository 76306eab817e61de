import { Children, useEffect, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { reachable } from '@/ui/reachable';

const SLIDE = { stiffness: 260, damping: 33, mass: 1 };

type Props = {
  /** Counts only the pages that are there. */
  currentIndex: number;
  style?: StyleProp<ViewStyle>;
  /** A page that is left out takes no place. */
  children: ReactNode;
};

/** Shows one of its pages, and slides to another. All of them stay alive. */
export function PageSlider({ currentIndex, style, children }: Props) {
  const [width, setWidth] = useState(0);
  const position = useSharedValue(currentIndex);
  useEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      position.set(withSpring(currentIndex, SLIDE));
    });
  }, [currentIndex, position]);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  return (
    <View style={[styles.frame, style]} onLayout={measure}>
      {Children.toArray(children).map((page, place) => (
        <Page key={place} {...{ place, position, width }} current={place === currentIndex}>
          {page}
        </Page>
      ))}
    </View>
  );
}

type PageProps = {
  place: number;
  position: SharedValue<number>;
  width: number;
  current: boolean;
  children: ReactNode;
};

function Page({ place, position, width, current, children }: PageProps) {
  const slide = useAnimatedStyle(() => {
    const away = place - position.get();
    return {
      transform: [{ translateX: away * width }],
      // before the first layout every page lies at the same place
      opacity: width > 0 || away === 0 ? 1 : 0,
    };
  });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, slide]} {...reachable(current)}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
