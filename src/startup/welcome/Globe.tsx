import { useId } from 'react';
import { Circle, ClipPath, Defs, Ellipse, G, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

const X = 195;
const Y = 960;
const R = 400;

/** Half the width of the globe at a distance below its top. */
const halfWidth = (depth: number) => Math.sqrt(R ** 2 - (R - depth) ** 2);

const CITIES = [
  [92, 668],
  [262, 640],
  [338, 706],
  [196, 742],
];
const ROUTES =
  'M92 668C130 600 210 596 262 640M262 640C290 640 322 668 338 706M92 668C110 700 150 730 196 742';

export function Globe() {
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={`${id}ground`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#5B3FC4', '#2A2064', '#14152B'], [0, 0.25, 0.4])}
        </LinearGradient>
        <ClipPath id={`${id}edge`}>
          <Circle cx={X} cy={Y} r={R} />
        </ClipPath>
      </Defs>
      <Circle cx={X} cy={Y} r={R} fill={`url(#${id}ground)`} />
      <G clipPath={`url(#${id}edge)`} fill="none" stroke="#D9C7FF" strokeOpacity={0.2}>
        {[110, 220, 320].map(rx => (
          <Ellipse key={rx} cx={X} cy={Y} rx={rx} ry={R} />
        ))}
        <Path d={`M${X} ${Y - R}V${Y}`} />
        {[30, 90, 170, 270].map(depth => (
          <Ellipse
            key={depth}
            cx={X}
            cy={Y - R + depth}
            rx={halfWidth(depth)}
            ry={halfWidth(depth) / 6}
          />
        ))}
      </G>
      <Circle
        cx={X}
        cy={Y}
        r={R}
        fill="none"
        stroke="#E4D6FF"
        strokeOpacity={0.7}
        strokeWidth={1.5}
      />
      <Path d={ROUTES} fill="none" stroke="#FFFFFF" strokeOpacity={0.75} strokeWidth={1.5} />
      {CITIES.map(([x, y]) => (
        <G key={x} fill="#FFFFFF">
          <Circle cx={x} cy={y} r={9} fillOpacity={0.2} />
          <Circle cx={x} cy={y} r={4} />
        </G>
      ))}
    </>
  );
}
