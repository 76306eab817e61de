import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { AppText } from '@/ui/AppText';
import { COLORS } from '@/ui/theme/tokens';

const BUBBLES = [60, 200, 400];
const BUBBLE_WIDTH = 26;

/** Dashed line at the current date, with a few labels along it. */
export function TodayLine({ left }: { left: number }) {
  return (
    <View style={[styles.line, { left: left - 1 }]} pointerEvents="none">
      <Svg width={2} height="100%" aria-hidden>
        <Line
          x1={1}
          x2={1}
          y1={0}
          y2="100%"
          stroke={COLORS.red}
          strokeWidth={0.5}
          strokeDasharray={[4, 4]}
        />
      </Svg>
      {BUBBLES.map(top => (
        <View key={top} style={[styles.bubble, { top }]}>
          <AppText style={styles.text}>今</AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { position: 'absolute', top: 0, bottom: 0, width: 2 },
  bubble: {
    position: 'absolute',
    left: 1 - BUBBLE_WIDTH / 2,
    width: BUBBLE_WIDTH,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderColor: COLORS.red,
    borderRadius: 10,
    backgroundColor: '#151724',
  },
  text: { fontSize: 10, lineHeight: 12, color: COLORS.red },
});
