import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect } from 'react-native-svg';
import { Dog } from '@/features/game/shared/GameFigures';
import { gradientStops } from '@/ui/decorations/gradient';

/** Drawing of a treasure chest with data, a coin and a gem. */
export function Treasure() {
  const id = useId();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 280 260" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="1" x2="0" y2="0">
          {gradientStops(['#FFE9A8E6', '#FFE9A800'])}
        </LinearGradient>
      </Defs>
      <Ellipse cx="140" cy="246" rx="96" ry="8" fill="#141826" fillOpacity={0.25} />
      <Path d="M56 152L70 106Q74 94 86 94H194Q206 94 210 106L224 152Z" fill="#9A5A2C" />
      <Path d="M70 152L81 114Q84 106 92 106H188Q196 106 199 114L210 152Z" fill="#6E3C1E" />
      <Path d="M70 152L34 20H246L210 152Z" fill={`url(#${id})`} />
      <G transform="translate(62 46) rotate(-10 34 38)">
        <Path d="M34 0L68 19L34 38L0 19Z" fill="#E9DEFF" />
        <Path d="M0 19L34 38V78L0 59Z" fill="#A07CFF" />
        <Path d="M68 19L34 38V78L68 59Z" fill="#7445EE" />
        <Path d="M43 46L49 42.6V62L43 65.4ZM53 36L59 32.6V56.4L53 59.8Z" fill="#C9B3FF" />
      </G>
      <G transform="translate(152 50)">
        <Circle r="29" fill="#E5A93A" />
        <Circle r="26" fill="#FFD76A" />
        <Circle r="19" fill="none" stroke="#E5A93A" strokeWidth={3} />
        <Path
          d="M-8 -7L0 9L8 -7"
          stroke="#B87A1E"
          strokeWidth={5}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </G>
      <G transform="translate(174 84) rotate(14 26 26)">
        <Path d="M12 0H40L52 18L26 54L0 18Z" fill="#4FC3D9" />
        <Path d="M12 0L16 18H0ZM40 0L36 18H52Z" fill="#9BE8F2" />
        <Path d="M16 18H36L26 54Z" fill="#7BDCEB" />
        <Path d="M12 0H40L36 18H16Z" fill="#D3F7FB" />
      </G>
      <Path d="M48 150H232V222Q232 240 214 240H66Q48 240 48 222Z" fill="#D98E4A" />
      <Path d="M48 190H232" stroke="#B96F33" strokeWidth={3} />
      <Path d="M66 150H86V240H66ZM194 150H214V240H194Z" fill="#FFD76A" />
      <Rect x="42" y="142" width="196" height="20" rx="8" fill="#FFD76A" />
      <Rect x="42" y="153" width="196" height="9" rx="4.5" fill="#E5A93A" />
      <Circle cx="116" cy="194" r="8" fill="#2A2233" />
      <Circle cx="164" cy="194" r="8" fill="#2A2233" />
      <Circle cx="119" cy="191" r="2.6" fill="#FFFFFF" />
      <Circle cx="167" cy="191" r="2.6" fill="#FFFFFF" />
      <Path d="M128 204H152Q150 220 140 220Q130 220 128 204Z" fill="#2A2233" />
      <Path d="M134 216Q140 211 146 216Q143 220 140 220Q137 220 134 216Z" fill="#F2788A" />
      <Circle cx="104" cy="208" r="7" fill="#F2A08A" fillOpacity={0.7} />
      <Circle cx="176" cy="208" r="7" fill="#F2A08A" fillOpacity={0.7} />
      <Sparks places={SPARKS.product} />
    </Svg>
  );
}

/** Drawing of the game mascot with a controller. */
export function Player() {
  return (
    <View style={styles.fill}>
      <View style={styles.dog}>
        <Dog width={192} height={230} />
      </View>
      <Svg
        style={StyleSheet.absoluteFill}
        width="100%"
        height="100%"
        viewBox="0 0 240 240"
        aria-hidden
      >
        <Path
          d="M84 172H156C182 172 194 196 194 216C194 234 174 238 164 224L156 212H84L76 224C66 238 46 234 46 216C46 196 58 172 84 172Z"
          fill="#CFC3F2"
        />
        <Path
          d="M84 168H156C182 168 194 192 194 211C194 228 174 232 164 218L156 206H84L76 218C66 232 46 228 46 211C46 192 58 168 84 168Z"
          fill="#F6F1FF"
        />
        <Path d="M76 178H84V186H92V194H84V202H76V194H68V186H76Z" fill="#4530A0" />
        <Circle cx="160" cy="181" r="5.5" fill="#FFD76A" />
        <Circle cx="160" cy="199" r="5.5" fill="#5CC48E" />
        <Circle cx="151" cy="190" r="5.5" fill="#F2788A" />
        <Circle cx="169" cy="190" r="5.5" fill="#59B4F0" />
        <Rect x="108" y="184" width="24" height="7" rx="3.5" fill="#B9A8EE" />
        <G fill="#F4BE7A" stroke="#E0A35B" strokeWidth={2}>
          <Ellipse cx="60" cy="206" rx="15" ry="13" />
          <Ellipse cx="180" cy="206" rx="15" ry="13" />
        </G>
        <Sparks places={SPARKS.game} />
      </Svg>
    </View>
  );
}

const SPARKS = {
  product: [
    [40, 66, 9],
    [236, 44, 11],
    [116, 18, 7],
  ],
  game: [
    [22, 66, 10],
    [220, 42, 12],
    [196, 14, 6],
  ],
} as const;

/** Four-pointed stars. */
function Sparks({ places }: { places: readonly (readonly [x: number, y: number, r: number])[] }) {
  return places.map(([x, y, r]) => (
    <Path
      key={x}
      d={`M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`}
      fill="#FFE9A8"
    />
  ));
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dog: { position: 'absolute', left: 24, top: 6 },
});
