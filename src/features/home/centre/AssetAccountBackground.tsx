import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Path, RadialGradient } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import {
  activePath,
  CARD_HEIGHT,
  CARD_WIDTH,
  inactivePath,
  SCALE,
  TAB_HEIGHT,
  VERTICAL_SCALE,
  type AccountTab,
} from './card-outline';

/** Radial gradients of the card body. Each matrix transforms a circle of radius 1. */
const GLOWS = {
  computing: {
    matrix: [
      -193.854 * SCALE,
      178.102 * VERTICAL_SCALE,
      -267.663 * SCALE,
      -114.187 * VERTICAL_SCALE,
      345.085 * SCALE,
      47.9025 * VERTICAL_SCALE,
    ],
    colours: ['#885BFF99', '#5A86FF33', '#409EFF03'],
    stops: [0, 0.4, 1],
    opacity: 1,
  },
  pow: {
    matrix: [
      -242.5 * SCALE,
      173.947 * VERTICAL_SCALE,
      -305.91 * SCALE,
      -352.745 * VERTICAL_SCALE,
      354.5 * SCALE,
      34.0531 * VERTICAL_SCALE,
    ],
    colours: ['#885BFF', '#5A86FF33', '#5A86FF00'],
    stops: [0, 0.491723, 0.932577],
    opacity: 0.6,
  },
} as const;

const SHADES = {
  computing: { x1: 119.5 * SCALE, y1: 0, x2: 0, y2: TAB_HEIGHT },
  pow: { x1: 122.645 * SCALE, y1: 0, x2: -19.4386 * SCALE, y2: 0.55 * TAB_HEIGHT },
} as const;

const FILL = '#242A38';

/** Background of the account card, with the active tab raised and the other tab behind it. */
export const AssetAccountBackground = memo(function AssetAccountBackground(props: {
  active: AccountTab;
}) {
  const { active } = props;
  const glow = GLOWS[active];
  const front = activePath(active);
  const behind = inactivePath(active);
  return (
    <Svg style={StyleSheet.absoluteFill} width={CARD_WIDTH} height={CARD_HEIGHT} aria-hidden>
      <Defs>
        <LinearGradient id="account-tab" {...SHADES[active]} gradientUnits="userSpaceOnUse">
          {gradientStops(['#885BFF', '#885BFF00'], [0.716336, 1])}
        </LinearGradient>
        <RadialGradient
          id="account-glow"
          cx="0"
          cy="0"
          r="1"
          gradientUnits="userSpaceOnUse"
          gradientTransform={`matrix(${glow.matrix.join(' ')})`}
        >
          {gradientStops(glow.colours, glow.stops)}
        </RadialGradient>
      </Defs>
      <Path d={behind} fill={FILL} />
      <Path d={behind} fill="url(#account-tab)" />
      <Path d={front} fill={FILL} />
      <Path d={front} fill="url(#account-glow)" fillOpacity={glow.opacity} />
    </Svg>
  );
});
