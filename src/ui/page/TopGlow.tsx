import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

const WIDTH = 266;
const HEIGHT = 260;

/** Decorative glow in a top corner, drawn above the content. Ignores touches. */
export function TopGlow({ side }: { side: 'left' | 'right' }) {
  const id = useId();
  return (
    <View style={[styles.picture, styles[side]]} pointerEvents="none" aria-hidden>
      <Svg width={WIDTH} height={HEIGHT} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
        <Defs>
          <RadialGradient id={id} cx="24%" cy="8%" rx="74%" ry="88%" fx="24%" fy="8%">
            <Stop offset="0" stopColor="#885BFF" stopOpacity="0.3" />
            <Stop offset="0.4" stopColor="#6F5BFF" stopOpacity="0.13" />
            <Stop offset="0.75" stopColor="#5B7BFF" stopOpacity="0.03" />
            <Stop offset="1" stopColor="#5B7BFF" stopOpacity="0" />
          </RadialGradient>
        </Defs>
        <Rect width={WIDTH} height={HEIGHT} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, width: WIDTH, height: HEIGHT, zIndex: 1 },
  left: { left: -20 },
  right: { right: -20, transform: [{ scaleX: -1 }] },
});
