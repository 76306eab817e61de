import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import type { Size } from '@/media/preview/zoom';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

const CORNER = 20;
const STROKE = 4;
/** Distance of the corner marks from the frame. */
const OUTSIDE = 2;

/** Camera overlay that darkens everything outside the frame for the card. */
export function CameraFrame({ size: { width, height }, title }: { size: Size; title: string }) {
  const { primary } = useTheme();
  const [right, bottom] = [width + 2 * OUTSIDE, height + 2 * OUTSIDE];
  const corners = [
    `M0 ${CORNER}V0H${CORNER}M${right - CORNER} 0H${right}V${CORNER}`,
    `M${right} ${bottom - CORNER}V${bottom}H${right - CORNER}M${CORNER} ${bottom}H0V${bottom - CORNER}`,
  ];
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <View style={styles.dark} />
      <View style={{ flexDirection: 'row', height }}>
        <View style={styles.dark} />
        <View style={{ width }} />
        <View style={styles.dark} />
      </View>
      <View style={[styles.dark, styles.below]}>
        <ThemeAppText bold fontSize={16} lineHeight={22} color="#FFFFFF" style={styles.title}>
          {title}
        </ThemeAppText>
      </View>
      <View style={[StyleSheet.absoluteFill, styles.marks]}>
        <Svg
          width={right + STROKE}
          height={bottom + STROKE}
          viewBox={`${-STROKE / 2} ${-STROKE / 2} ${right + STROKE} ${bottom + STROKE}`}
        >
          <Rect
            x={OUTSIDE}
            y={OUTSIDE}
            width={width}
            height={height}
            fill="none"
            stroke="#FFFFFF"
            strokeOpacity={0.5}
          />
          <Path d={corners.join('')} fill="none" stroke={primary} strokeWidth={STROKE} />
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dark: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  marks: { alignItems: 'center', justifyContent: 'center' },
  below: { alignItems: 'center' },
  // padding of the band would shift the frame
  title: { marginTop: 20 },
});
