import { memo, useEffect } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { AppText } from '@/ui/AppText';

export type RollProps = {
  fontSize: number;
  lineHeight: number;
  /** Column width. Default: fits the content. */
  digitWidth?: number;
  textStyle?: StyleProp<TextStyle>;
  /** Duration of a `timing` animation, in milliseconds. */
  duration?: number;
  animationType?: 'timing' | 'spring';
};

const DIGITS = [...'0123456789'];

/** One character of a rolling number: a scrolling strip of digits, or a static character. */
export const TickerColumn = memo(function TickerColumn(props: RollProps & { digit: string }) {
  const { digit, fontSize, lineHeight, digitWidth: width, textStyle } = props;
  const { duration = 500, animationType = 'timing' } = props;
  const isDigit = DIGITS.includes(digit);
  // keeps its value while a static character is shown, so that the next digit rolls from there
  const offset = useSharedValue(0);

  useEffect(() => {
    if (!isDigit) return;
    const target = -Number(digit) * lineHeight;
    offset.set(
      animationType === 'spring'
        ? withSpring(target, { damping: 15, stiffness: 120, mass: 1 })
        : withTiming(target, { duration, easing: Easing.out(Easing.exp) }),
    );
  }, [isDigit, digit, lineHeight, duration, animationType, offset]);

  const roll = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  const character = [styles.character, { fontSize, lineHeight, height: lineHeight }, textStyle];

  if (!isDigit) return <AppText style={[character, { width }]}>{digit}</AppText>;
  return (
    <View style={[styles.window, { height: lineHeight, width }]}>
      <Animated.View style={roll}>
        {DIGITS.map(value => (
          <AppText key={value} style={character}>
            {value}
          </AppText>
        ))}
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  window: { overflow: 'hidden', alignItems: 'center' },
  character: { color: '#fff', textAlign: 'center', fontVariant: ['tabular-nums'] },
});
