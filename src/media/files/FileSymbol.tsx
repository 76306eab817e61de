import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Icon that fills the tile of a PDF document or a video. */
export function FileSymbol({ kind }: { kind: 'pdf' | 'video' }) {
  return (
    <View style={styles.tile}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100" aria-hidden>
        {kind === 'pdf' ? <Document /> : <Video />}
      </Svg>
    </View>
  );
}

/** Page with a folded corner and a "PDF" label. */
function Document() {
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={`${id}page`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#FFFFFF', '#D9CFFF'])}
        </LinearGradient>
        <LinearGradient id={`${id}label`} x1="0" y1="0" x2="1" y2="0">
          {gradientStops(['#9B67FF', '#6C4DFF'])}
        </LinearGradient>
      </Defs>
      <Path
        d="M35 20H56L70 34V74A6 6 0 0 1 64 80H35A6 6 0 0 1 29 74V26A6 6 0 0 1 35 20Z"
        fill={`url(#${id}page)`}
      />
      <Path d="M56 20L70 34H60A4 4 0 0 1 56 30Z" fill="#A995F0" />
      <Path
        d="M37 37H48M37 45H62"
        stroke="#B9AAEC"
        strokeWidth={3}
        strokeLinecap="round"
        fill="none"
      />
      <Rect x={22} y={52} width={50} height={20} rx={5} fill={`url(#${id}label)`} />
      <Path
        d="M30 67V57H33.6A3.1 3.1 0 0 1 33.6 63.2H30M43 57V67H45.6A5 5 0 0 0 45.6 57ZM57 67V57H63M57 62H62"
        stroke="#FFFFFF"
        strokeWidth={2.4}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </>
  );
}

/** Screen with a play button. */
function Video() {
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={`${id}screen`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#A586FF', '#5C3FE0'])}
        </LinearGradient>
      </Defs>
      <Rect x={20} y={29} width={60} height={42} rx={9} fill={`url(#${id}screen)`} />
      <Path
        d="M45 41.5V58.5L59 50Z"
        fill="#FFFFFF"
        stroke="#FFFFFF"
        strokeWidth={4}
        strokeLinejoin="round"
      />
    </>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: '100%',
    height: '100%',
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#3E4453',
    backgroundColor: '#242A38',
    overflow: 'hidden',
  },
});
