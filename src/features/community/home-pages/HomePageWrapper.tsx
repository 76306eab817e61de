import { useId, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Ellipse, RadialGradient } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';

/** Layout of a user's public profile. */
export function HomePageWrapper({ action, children }: { action?: ReactNode; children: ReactNode }) {
  const { bg } = useTheme();
  return (
    <View style={[styles.page, { backgroundColor: bg.bgColorPrimary }]}>
      <GlowBackground />
      <TopNavBar showTopNavBar backgroundColor="transparent" renderRight={action} />
      {children}
    </View>
  );
}

const GLOWS = [
  { cx: 250, cy: 170, rx: 300, ry: 250, color: COLORS.primary, strength: '73' },
  { cx: 560, cy: 140, rx: 260, ry: 220, color: '#4A6BFF', strength: '59' },
];

function GlowBackground() {
  const id = useId();
  return (
    <View style={styles.glow} pointerEvents="none" aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 649 784">
        <Defs>
          {GLOWS.map(({ color, strength }) => (
            <RadialGradient key={color} id={id + color.slice(1)}>
              {gradientStops([color + strength, `${color}26`, `${color}00`], [0, 0.55, 1])}
            </RadialGradient>
          ))}
        </Defs>
        {GLOWS.map(({ color, strength: _, ...shape }) => (
          <Ellipse key={color} {...shape} fill={`url(#${id}${color.slice(1)})`} />
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  glow: { position: 'absolute', top: -80, left: -110, width: 649, height: 784.4 },
});
