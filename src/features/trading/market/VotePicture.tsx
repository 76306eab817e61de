import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';

type Props = { type: 'bullish' | 'bearish' };

/** Bull or bear that looks over the edge of the bar. */
export function VotePicture({ type }: Props) {
  const isBull = type === 'bullish';
  return (
    <Svg width={38} height={44} viewBox="0 0 38 44" aria-hidden>
      {isBull ? (
        <G>
          <Path
            d="M9 17C3 16 1 10 3 4C5 9 8 11 13 12M29 17C35 16 37 10 35 4C33 9 30 11 25 12"
            fill="#FFE9D6"
          />
          <Path d="M8 18L2 21C4 25 8 25 10 23M30 18L36 21C34 25 30 25 28 23" fill="#B23226" />
          <Path
            d="M19 9C28 9 31 15 30 23C29 32 26 40 19 40C12 40 9 32 8 23C7 15 10 9 19 9Z"
            fill="#D9483B"
          />
          <Ellipse cx="19" cy="33" rx="8" ry="6.5" fill="#FFD2C4" />
          <Circle cx="16" cy="33" r="1.4" fill="#7A2118" />
          <Circle cx="22" cy="33" r="1.4" fill="#7A2118" />
        </G>
      ) : (
        <G>
          <Circle cx="8" cy="13" r="6" fill="#1F7FB8" />
          <Circle cx="30" cy="13" r="6" fill="#1F7FB8" />
          <Circle cx="8" cy="13" r="3" fill="#BFE6FB" />
          <Circle cx="30" cy="13" r="3" fill="#BFE6FB" />
          <Circle cx="19" cy="25" r="15" fill="#2B93CC" />
          <Ellipse cx="19" cy="31" rx="7.5" ry="6" fill="#DDF3FF" />
          <Path d="M16 28.5H22L19 31.5Z" fill="#12405E" />
        </G>
      )}
      <Circle cx="14" cy="23" r="2" fill="#141826" />
      <Circle cx="24" cy="23" r="2" fill="#141826" />
    </Svg>
  );
}
