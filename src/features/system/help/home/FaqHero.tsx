import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, Ellipse, LinearGradient, Path, Rect } from 'react-native-svg';
import { Floating } from '@/ui/decorations/Floating';
import { gradientStops } from '@/ui/decorations/gradient';
import { ThemeAppText } from '@/ui/theme/components';

/** Greeting next to two floating speech bubbles. */
export function FaqHero({ title }: { title: string }) {
  return (
    <View style={styles.hero}>
      <ThemeAppText bold fontSize={20} lineHeight={30} style={styles.title}>
        {title}
      </ThemeAppText>
      <Floating by={8}>
        <Bubbles />
      </Floating>
    </View>
  );
}

function Bubbles() {
  return (
    <Svg width={104} height={90} viewBox="0 0 104 90" aria-hidden>
      <Defs>
        <LinearGradient id="faq-front" x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#C4A4FF', '#6C4DFF'])}
        </LinearGradient>
        <LinearGradient id="faq-back" x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#5A6384', '#343B52'])}
        </LinearGradient>
      </Defs>
      <Ellipse cx={54} cy={84} rx={34} ry={4} fill="#08080A" fillOpacity={0.35} />
      <Path
        d="M48 6H86A12 12 0 0 1 98 18V38A12 12 0 0 1 86 50H84V60L72 50H48A12 12 0 0 1 36 38V18A12 12 0 0 1 48 6Z"
        fill="url(#faq-back)"
      />
      <Rect x={62} y={18} width={24} height={4} rx={2} fill="#AFB6CC" />
      <Rect x={70} y={28} width={16} height={4} rx={2} fill="#AFB6CC" fillOpacity={0.6} />
      <Path
        d="M18 22H52A14 14 0 0 1 66 36V56A14 14 0 0 1 52 70H34L20 81V70H18A14 14 0 0 1 4 56V36A14 14 0 0 1 18 22Z"
        fill="url(#faq-front)"
      />
      <Path
        d="M28.5 41A6.6 6.6 0 1 1 37.4 47.3C35.8 47.9 35 49 35 50.6V51.6"
        stroke="#FFFFFF"
        strokeWidth={4}
        strokeLinecap="round"
        fill="none"
      />
      <Circle cx={35} cy={59} r={2.6} fill="#FFFFFF" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  hero: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 16,
    paddingBottom: 8,
    paddingHorizontal: 16,
  },
  title: { flex: 1 },
});
