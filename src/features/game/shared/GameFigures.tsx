import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

type Size = { width: number; height: number };

/** Mascot of the walking game, running or sitting. */
export function Dog({ width, height, runs = false }: Size & { runs?: boolean }) {
  return (
    <Svg width={width} height={height} viewBox="0 0 200 240" aria-hidden>
      <Ellipse cx="100" cy="232" rx="62" ry="7" fill="#141826" fillOpacity={0.25} />
      <Path
        d={runs ? 'M152 168C184 150 190 122 176 108' : 'M148 196C182 196 190 172 180 156'}
        stroke="#E9A35B"
        strokeWidth={16}
        strokeLinecap="round"
        fill="none"
      />
      <G fill="#F4BE7A">
        <Path d="M58 150C44 176 42 214 62 226H138C158 214 156 176 142 150Z" />
        <Rect x="60" y="182" width="24" height="48" rx="12" />
        <Rect x="116" y="182" width="24" height={runs ? 38 : 48} rx="12" />
      </G>
      <Path d="M78 160C74 186 80 208 100 212C120 208 126 186 122 160Z" fill="#FFF3E2" />
      <Path d="M52 56C26 58 18 96 34 122C46 126 58 110 62 88Z" fill="#C9793A" />
      <Path d="M148 56C174 58 182 96 166 122C154 126 142 110 138 88Z" fill="#C9793A" />
      <Circle cx="100" cy="92" r="58" fill="#F4BE7A" />
      <Path
        d="M100 36C84 50 88 84 74 104C80 140 120 140 126 104C112 84 116 50 100 36Z"
        fill="#FFF3E2"
      />
      <Circle cx="76" cy="88" r="8" fill="#2A2233" />
      <Circle cx="124" cy="88" r="8" fill="#2A2233" />
      <Circle cx="79" cy="85" r="2.6" fill="#FFFFFF" />
      <Circle cx="127" cy="85" r="2.6" fill="#FFFFFF" />
      <Ellipse cx="100" cy="106" rx="10" ry="7.5" fill="#2A2233" />
      <Path
        d="M100 113V121M100 121C94 129 84 127 82 121M100 121C106 129 116 127 118 121"
        stroke="#2A2233"
        strokeWidth={3}
        strokeLinecap="round"
        fill="none"
      />
      {runs && <Path d="M93 125H107V138A7 7 0 0 1 93 138Z" fill="#F2788A" />}
      <Path d="M58 142C82 158 118 158 142 142L146 156C118 172 82 172 54 156Z" fill="#885BFF" />
      <Circle cx="100" cy="168" r="8" fill="#FFD76A" />
    </Svg>
  );
}

export function Sprout({ width, height }: Size) {
  return (
    <Svg width={width} height={height} viewBox="0 0 160 230" aria-hidden>
      <G stroke="#FFFFFF" strokeOpacity={0.55} strokeWidth={5} strokeLinecap="round" fill="none">
        <Path d="M10 70H62A13 13 0 1 0 50 56" />
        <Path d="M22 96H104" />
        <Path d="M4 122H48A11 11 0 1 1 38 136" />
      </G>
      <Path
        d="M88 206C86 160 92 128 98 104"
        stroke="#2F8F6B"
        strokeWidth={9}
        strokeLinecap="round"
        fill="none"
      />
      <Path d="M98 108C72 110 48 88 52 52C88 52 106 78 98 108Z" fill="#5CC48E" />
      <Path d="M97 108C100 70 122 46 154 50C156 86 132 110 97 108Z" fill="#8BE0AE" />
      <Path
        d="M58 60C72 72 86 88 96 104M146 58C128 70 110 88 98 106"
        stroke="#2F8F6B"
        strokeWidth={3}
        fill="none"
      />
      <Path d="M36 206C48 184 126 184 140 206C136 222 42 222 36 206Z" fill="#7A5548" />
      <Circle cx="76" cy="204" r="5" fill="#2A2233" />
      <Circle cx="100" cy="204" r="5" fill="#2A2233" />
      <Path
        d="M82 210C86 214 90 214 94 210"
        stroke="#2A2233"
        strokeWidth={3}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  );
}

export function LuckyStar({ width, height }: Size) {
  return (
    <Svg width={width} height={height} viewBox="0 0 200 240" aria-hidden>
      <Path
        d="M100 26L122 78L178 84L136 122L148 178L100 150L52 178L64 122L22 84L78 78Z"
        fill="#FFD76A"
        stroke="#FFD76A"
        strokeWidth={14}
        strokeLinejoin="round"
      />
      <Path d="M100 30L118 80L100 148L52 176L64 122L24 86L80 80Z" fill="#FFE9A8" />
      <Circle cx="82" cy="106" r="7" fill="#2A2233" />
      <Circle cx="118" cy="106" r="7" fill="#2A2233" />
      <Path
        d="M90 122C96 129 104 129 110 122"
        stroke="#2A2233"
        strokeWidth={4}
        strokeLinecap="round"
        fill="none"
      />
      <Circle cx="68" cy="120" r="7" fill="#F2A08A" fillOpacity={0.7} />
      <Circle cx="132" cy="120" r="7" fill="#F2A08A" fillOpacity={0.7} />
      <Path
        d="M38 214A26 26 0 0 1 44 164A36 36 0 0 1 108 156A30 30 0 0 1 158 176A20 20 0 0 1 166 214Z"
        fill="#FFFFFF"
      />
      <Path
        d="M52 214A20 20 0 0 1 66 180"
        stroke="#D9E2F2"
        strokeWidth={5}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  );
}
