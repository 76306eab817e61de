import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

const LOOKS = {
  back: { colors: ['#A98BFF', '#5B3BD6'], shine: 0.22, mark: '#FFFFFF' },
  black: { colors: ['#3A4159', '#12151F'], shine: 0.12, mark: '#C4A4FF' },
} as const;

/** Compute card with an aspect ratio of 278:182. Fills its parent. */
export function CardPicture({ kind }: { kind: keyof typeof LOOKS }) {
  const { colors, shine, mark } = LOOKS[kind];
  const id = `compute-card-${kind}`;
  return (
    <Svg width="100%" height="100%" viewBox="0 0 278 182">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(colors)}
        </LinearGradient>
      </Defs>
      <Rect x={0.5} y={0.5} width={277} height={181} rx={14} fill={`url(#${id})`} />
      <Path
        d="M0 118C60 60 140 150 278 40V14A14 14 0 0 0 264 0H14A14 14 0 0 0 0 14Z"
        fill="#FFFFFF"
        fillOpacity={shine * 0.5}
      />
      <Rect
        x={0.5}
        y={0.5}
        width={277}
        height={181}
        rx={14}
        fill="none"
        stroke="#FFFFFF"
        strokeOpacity={shine}
      />
      <G stroke={mark} strokeWidth={2} fill="none" strokeOpacity={0.9}>
        <Path d="M22 24L30 44L38 24" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
        <Circle cx={238} cy={34} r={12} strokeOpacity={0.5} />
        <Circle cx={250} cy={34} r={12} strokeOpacity={0.5} />
      </G>
      <G fill={mark} fillOpacity={0.35}>
        <Rect x={22} y={70} width={30} height={22} rx={4} />
        <Rect x={22} y={104} width={120} height={5} rx={2.5} />
      </G>
    </Svg>
  );
}

/** Top edge of the envelope in the scene of `CardEnvelope`, below 32 points of headroom. */
const TOP = 76.05 + 32;

/** Inside of the envelope, drawn behind the cards. */
export function EnvelopeBack() {
  return (
    <View style={styles.envelope}>
      <Svg width={361} height={271.98} viewBox="0 0 361 271.98">
        <Defs>
          <LinearGradient id="envelope-inside" x1="0" y1="0" x2="0" y2="1">
            {gradientStops(['#2B3148', '#181C2A'])}
          </LinearGradient>
        </Defs>
        <Path d="M0 20L24 4H337L361 20V120H0Z" fill="url(#envelope-inside)" />
      </Svg>
    </View>
  );
}

/** Front of the envelope, drawn over the cards. Fades into the page at the bottom. */
export function EnvelopeFront() {
  return (
    <View style={styles.envelope}>
      <Svg width={361} height={271.98} viewBox="0 0 361 271.98">
        <Defs>
          <LinearGradient id="envelope-front" x1="0" y1="0" x2="0" y2="1">
            {gradientStops(['#343B56', '#1D2233', '#1D223300'], [0, 0.42, 0.7])}
          </LinearGradient>
          <LinearGradient id="envelope-edge" x1="0" y1="0" x2="1" y2="0">
            {gradientStops(
              ['rgba(196, 164, 255, 0.1)', 'rgba(196, 164, 255, 0.8)', 'rgba(196, 164, 255, 0.1)'],
              [0, 0.5, 1],
            )}
          </LinearGradient>
        </Defs>
        <Path
          d="M0 21C40 24 96 44 134 50C154 53 162 32 180.5 32C199 32 207 53 227 50C265 44 321 24 361 21V272H0Z"
          fill="url(#envelope-front)"
        />
        <Path
          d="M0 21C40 24 96 44 134 50C154 53 162 32 180.5 32C199 32 207 53 227 50C265 44 321 24 361 21"
          fill="none"
          stroke="url(#envelope-edge)"
          strokeWidth={1.5}
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  envelope: { position: 'absolute', left: 16, top: TOP },
});
