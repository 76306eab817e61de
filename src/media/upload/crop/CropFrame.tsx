/*
 * Lays out dimmed areas around a clear frame and draws lines on it. The flexible areas share the
 * remaining space equally, which centres the frame without a mask. Touches pass through to
 * whatever lies below.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { Size } from '@/media/preview/zoom';

const CORNER = 22;
const INSET = 1.5;

type Props = { size: Size; /** Shows lines at each third. */ guides?: boolean };

/** Frame around the selected area. The rest of the photo is dimmed. */
export function CropFrame({ size: { width, height }, guides = true }: Props) {
  // For a frame of 300 by 300, the first part gives `M100 0V300M0 100H300`: one vertical and one
  // horizontal line.
  const thirds = [1, 2].map(
    part => `M${(width * part) / 3} 0V${height}M0 ${(height * part) / 3}H${width}`,
  );
  // The corner stroke is 3 wide and centred on its path, so an inset of 1.5 puts its outer edge
  // exactly on the frame's edge instead of being cut off.
  const [right, bottom] = [width - INSET, height - INSET];
  const corners = [
    `M${INSET} ${CORNER}V${INSET}H${CORNER}M${width - CORNER} ${INSET}H${right}V${CORNER}`,
    `M${right} ${height - CORNER}V${bottom}H${width - CORNER}M${CORNER} ${bottom}H${INSET}V${height - CORNER}`,
  ];
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <View style={styles.dark} />
      <View style={{ flexDirection: 'row', height }}>
        <View style={styles.dark} />
        <Svg width={width} height={height}>
          {guides && (
            <Path d={thirds.join('')} stroke="#FFFFFF" strokeOpacity={0.28} strokeWidth={0.75} />
          )}
          <Path d={`M0 0H${width}V${height}H0Z`} stroke="#FFFFFF" strokeOpacity={0.7} fill="none" />
          <Path d={corners.join('')} stroke="#FFFFFF" strokeWidth={2 * INSET} fill="none" />
        </Svg>
        <View style={styles.dark} />
      </View>
      <View style={styles.dark} />
    </View>
  );
}

const styles = StyleSheet.create({
  dark: { flex: 1, backgroundColor: 'rgba(8, 8, 10, 0.68)' },
});
