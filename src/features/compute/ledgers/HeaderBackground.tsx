import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Path, RadialGradient } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

const PANEL = 'M0 0H393V212A16 16 0 0 1 377 228H16A16 16 0 0 1 0 212Z';

/** Violet background for the header of a ledger. Fills its parent. */
export function HeaderBackground() {
  const id = useId();
  return (
    <Svg
      style={StyleSheet.absoluteFill}
      width="100%"
      height="100%"
      viewBox="0 0 393 228"
      preserveAspectRatio="none"
      aria-hidden
    >
      <Defs>
        <LinearGradient id={`${id}panel`} x1="1" y1="0" x2="0" y2="1">
          {gradientStops(['#242A38', '#885BFF'])}
        </LinearGradient>
        <RadialGradient
          id={`${id}glow`}
          gradientUnits="userSpaceOnUse"
          cx={393}
          cy={0}
          r={393}
          fx={393}
          fy={0}
        >
          {gradientStops(
            ['rgba(136, 91, 255, 0.6)', 'rgba(64, 158, 255, 0.2)', 'rgba(64, 158, 255, 0.01)'],
            [0, 0.457, 1],
          )}
        </RadialGradient>
      </Defs>
      <Path d={PANEL} fill={`url(#${id}panel)`} />
      <Path d={PANEL} fill={`url(#${id}glow)`} />
    </Svg>
  );
}
