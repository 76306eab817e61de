import { Fragment } from 'react';
import Svg, { Circle, G, Line, Path, Text, TSpan } from 'react-native-svg';
import { useTheme } from '@/ui/theme/theme';
import { CONFIG, sectorsOf, type Choice } from './vote-chart';

/** Includes room for a label below the ring. */
const HEIGHT = CONFIG.size * 0.9 + 12;

/** Result of a vote as a ring: a sector for each choice, divided into tiles for the groups of voters. */
export function VoteChart({ choices }: { choices: readonly Choice[] }) {
  const { bg, text } = useTheme();
  const sectors = sectorsOf(choices);
  const centre = CONFIG.size / 2;
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${CONFIG.size} ${HEIGHT}`}>
      {sectors.map(({ id, color, path, tiles }) => (
        <G key={id}>
          <Path d={path} fill={color} fillOpacity={0.2} />
          {tiles.map(tile => (
            <Path key={tile.type} d={tile.path} fill={tile.color} />
          ))}
        </G>
      ))}
      <Circle cx={centre} cy={centre} r={CONFIG.innerRadius - 2} fill={bg.bgColorSecondary} />
      {sectors.map(({ id, label, percent, labelPoint: { x, y }, leader: [from, to] }) => (
        <Fragment key={id}>
          {from && to && (
            <Line x1={from.x} y1={from.y} x2={to.x} y2={to.y} stroke={bg.bgColorTertiary} />
          )}
          <Text x={x} y={y - 11} textAnchor="middle" fontSize={11} fill="#8E94A3">
            {label}
          </Text>
          <Text x={x} y={y + 4} textAnchor="middle" fill={text.textColorQuaternary}>
            <TSpan fontSize={13} fontWeight="bold">
              {percent}
            </TSpan>
            <TSpan dx={2} fontSize={12}>
              %
            </TSpan>
          </Text>
        </Fragment>
      ))}
    </Svg>
  );
}
