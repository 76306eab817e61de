import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Sample picture of an identity card: side 1 with the portrait, side 2 with the emblem. */
export function CardSample({ side }: { side: 1 | 2 }) {
  const id = useId();
  return (
    <Svg width={168} height={106} viewBox="0 0 168 106" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#4A4270', '#2C3350'])}
        </LinearGradient>
      </Defs>
      <Rect x={1} y={1} width={166} height={104} rx={10} fill={`url(#${id})`} />
      <Path
        d="M1 78C40 62 70 96 110 82S150 66 167 74V95A10 10 0 0 1 157 105H11A10 10 0 0 1 1 95Z"
        fill="#885BFF"
        fillOpacity={0.16}
      />
      <Rect
        x={1}
        y={1}
        width={166}
        height={104}
        rx={10}
        fill="none"
        stroke="#C4A4FF"
        strokeOpacity={0.4}
      />
      {side === 1 ? <Portrait /> : <Emblem />}
    </Svg>
  );
}

const LINE = { stroke: '#C4A4FF', strokeWidth: 5, strokeLinecap: 'round' } as const;

function Portrait() {
  return (
    <>
      <Path d="M16 22H46M16 38H34M48 38H62M16 54H84M16 70H66" {...LINE} strokeOpacity={0.45} />
      <Path d="M16 90H112" {...LINE} strokeOpacity={0.75} />
      <Rect x={108} y={16} width={46} height={58} rx={6} fill="#C4A4FF" fillOpacity={0.2} />
      <Circle cx={131} cy={36} r={10} fill="#C4A4FF" />
      <Path d="M113 74C113 59 120 51 131 51S149 59 149 74Z" fill="#C4A4FF" />
    </>
  );
}

function Emblem() {
  return (
    <>
      <Circle cx={32} cy={32} r={16} fill="#FDC571" fillOpacity={0.22} />
      <Path
        d="M32 21L34.7 28.3L42.4 28.6L36.3 33.4L38.5 40.9L32 36.6L25.5 40.9L27.7 33.4L21.6 28.6L29.3 28.3Z"
        fill="#FDC571"
      />
      <Path d="M62 26H146" {...LINE} strokeWidth={7} strokeOpacity={0.75} />
      <Path d="M74 42H134" {...LINE} strokeOpacity={0.45} />
      <Path d="M40 74H60M70 74H124M40 90H60M70 90H140" {...LINE} strokeOpacity={0.45} />
    </>
  );
}
