/*
 * Shows numbers that roll to a new value, a floating label and blocks that appear while scrolling.
 * A button steps through sample amounts, which all number widgets but one follow. The blocks share
 * one scroll position, written by the scroll handler and read by every `ScrollReveal`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { Floating } from '@/ui/decorations/Floating';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import { ScrollReveal, type RevealPreset } from '@/ui/widgets/ScrollReveal';
import { Choice } from './Choice';

/**
 * The order covers a falling value, a new digit from 999 to 1000, a jump to eight digits with
 * decimals, and a negative number.
 */
const AMOUNTS = [1234.5, 999, 1000, 12345678.91, -0.05];

const PRESETS: readonly RevealPreset[] = [
  'zoomIn',
  'slideUp',
  'slideDown',
  'slideLeft',
  'slideRight',
  'fade',
  'zoomOut',
  'flip',
  'bounce',
];

export function Motion() {
  const [step, setStep] = useState(0);
  // The step only grows and the remainder wraps it: step 5 shows the first amount again.
  const amount = AMOUNTS[step % AMOUNTS.length];
  // A shared value rather than state, so scrolling doesn't render the component again for each
  // event.
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));
  // The first three blocks start 0, 100 and 200 apart and the rest have no delay, so a block
  // reached by scrolling doesn't keep the user waiting.
  return (
    <>
      <RollingNumber value={amount} useGrouping toFixed={2} fontSize={32} />
      <RollingNumber value={amount} toFixed={4} animationType="spring" digitWidth={16} />
      <RollingNumber
        value={amount}
        formatter={value => `≈ ${value} QEL`}
        fontSize={14}
        textStyle={{ color: COLORS.secondary }}
      />
      <RollingNumber value="--" />
      <Floating by={8} style={styles.floating}>
        <ThemeAppText>bobbing</ThemeAppText>
      </Floating>
      <Choice name="Next amount" onPress={() => setStep(step + 1)} />
      <Animated.ScrollView style={styles.page} onScroll={onScroll} scrollEventThrottle={16}>
        {PRESETS.map((preset, place) => (
          <ScrollReveal key={preset} {...{ preset, scrollY }} delay={place < 3 ? place * 100 : 0}>
            <View style={styles.block}>
              <ThemeAppText>{preset}</ThemeAppText>
            </View>
          </ScrollReveal>
        ))}
        <View style={styles.block}>
          <ScrollReveal scrollY={scrollY} useAbsoluteMeasure useSpring>
            <ThemeAppText>inside another block</ThemeAppText>
          </ScrollReveal>
        </View>
      </Animated.ScrollView>
    </>
  );
}

/**
 * A block takes 220 + 12 = 232 of the 400 high page. Fewer than two fit at once, so the later
 * presets can be seen only after scrolling.
 */
const styles = StyleSheet.create({
  floating: { paddingTop: 8 },
  page: { height: 400 },
  block: {
    height: 220,
    marginBottom: 12,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.box,
  },
});
