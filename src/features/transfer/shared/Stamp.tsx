import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { COLORS } from '@/ui/theme/tokens';

const SIZE = 132;

/** Line drawings with a view box of `SIZE`. */
const STAMPS = {
  /** Invoice with a tick: the invoice is available. */
  invoice: {
    color: COLORS.secondary,
    path: 'M47 36H85V96L78.7 90.5L72.3 96L66 90.5L59.7 96L53.3 90.5L47 96ZM57 49H75M57 60H75M57 74L63.5 80L75 69',
  },
  /** Lock: the transfer is closed. */
  closed: {
    color: COLORS.red,
    path: 'M46 60H86V94H46ZM54 60V50A12 12 0 0 1 78 50V60M66 73V82',
  },
} as const;

/** Stamp with the final status in the corner of a card, clipped by the card's edges. */
export function Stamp({ name }: { name: keyof typeof STAMPS }) {
  const { color, path } = STAMPS[name];
  return (
    <View style={styles.corner} pointerEvents="none">
      <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`} aria-hidden>
        <G
          transform="rotate(14 66 66)"
          stroke={color}
          strokeOpacity={0.5}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        >
          <Circle cx={66} cy={66} r={62} strokeWidth={4} fill={color} fillOpacity={0.08} />
          <Circle cx={66} cy={66} r={54} strokeWidth={1.5} strokeDasharray="2 5" />
          <Path d={path} strokeWidth={4.5} />
        </G>
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: -24, right: -28 },
});
