import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, {
  Circle,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Mask,
  Path,
  RadialGradient,
  Rect,
  Text,
} from 'react-native-svg';
import { useTranslation } from '@/localisation/i18n';
import { gradientStops } from '@/ui/decorations/gradient';
import { COLORS } from '@/ui/theme/tokens';

/** Height in which content fades out when it scrolls under the top bar. */
export const FADE_HEIGHT = 12;

/**
 * Background of the page, lit from above. With `upTo`, only its upper part down to that height, which covers
 * content that scrolls under the top bar.
 */
export function InvitationBackground({ upTo }: { upTo?: number }) {
  const id = useId();
  const isCover = upTo !== undefined;
  return (
    <View
      style={[StyleSheet.absoluteFill, isCover && [styles.clipped, { height: upTo + FADE_HEIGHT }]]}
      pointerEvents="none"
      aria-hidden
    >
      <Svg
        width="100%"
        height={620}
        viewBox="0 0 390 620"
        preserveAspectRatio="none"
        style={styles.background}
      >
        <Defs>
          <RadialGradient id={`${id}lamp`} cx="50%" cy="0%" rx="90%" ry="70%">
            {gradientStops(['#7A55F5A0', '#4A3BB055', '#14182600'])}
          </RadialGradient>
          <LinearGradient id={`${id}beam`} x1="0" y1="0" x2="0" y2="1">
            {gradientStops(['#C4A4FF3D', '#C4A4FF00'])}
          </LinearGradient>
          {isCover && (
            <>
              <LinearGradient
                id={`${id}fade`}
                gradientUnits="userSpaceOnUse"
                x1="0"
                y1={upTo}
                x2="0"
                y2={upTo + FADE_HEIGHT}
              >
                {gradientStops(['#FFFFFF', '#FFFFFF00'])}
              </LinearGradient>
              <Mask
                id={`${id}cover`}
                maskUnits="userSpaceOnUse"
                x="0"
                y="0"
                width="390"
                height="620"
              >
                <Rect width={390} height={620} fill={`url(#${id}fade)`} />
              </Mask>
            </>
          )}
        </Defs>
        <G mask={isCover ? `url(#${id}cover)` : undefined}>
          {isCover && <Rect width={390} height={620} fill={COLORS.page} />}
          <Rect width={390} height={620} fill={`url(#${id}lamp)`} />
          <Path d="M120 0H190L96 470H-60Z" fill={`url(#${id}beam)`} />
          <Path d="M230 0H276L440 420H300Z" fill={`url(#${id}beam)`} />
          {[
            [40, 150, 1.6],
            [352, 118, 2],
            [324, 236, 1.2],
            [66, 60, 1.2],
            [286, 66, 1],
          ].map(([x, y, r]) => (
            <Circle key={x} cx={x} cy={y} r={r} fill="#E2D2FF" fillOpacity={0.7} />
          ))}
        </G>
      </Svg>
    </View>
  );
}

const HEADING = {
  zh: { height: 74, size: 38, lines: ['邀请好友 共享算力'] },
  en: { height: 105, size: 40, lines: ['Invite friends,', 'share the power'] },
} as const;

/** Title of the page, with a gradient. */
export function InvitationHeading() {
  const id = useId();
  const { language } = useTranslation();
  const { height, size, lines } = HEADING[language];
  return (
    <View style={styles.heading} accessibilityRole="header" accessibilityLabel={lines.join(' ')}>
      <Svg width="100%" height={height} viewBox={`0 0 340 ${height}`} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            {gradientStops(['#FFFFFF', '#C9AEFF'])}
          </LinearGradient>
        </Defs>
        {lines.map((line, index) => (
          <Text
            key={line}
            x={170}
            y={height / 2 + size * (0.36 + (index - (lines.length - 1) / 2) * 1.15)}
            textAnchor="middle"
            fontSize={size}
            fontWeight="bold"
            fill={`url(#${id})`}
          >
            {line}
          </Text>
        ))}
      </Svg>
    </View>
  );
}

/** Violet background of the front card, with the lines of a globe. */
export function CardBackground() {
  const id = useId();
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox="0 0 358 228"
      preserveAspectRatio="xMaxYMid slice"
      style={StyleSheet.absoluteFill}
      aria-hidden
    >
      <Defs>
        <LinearGradient id={`${id}base`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#5B38E0', '#8A60FF', '#4A2CC8'], [0, 0.55, 1])}
        </LinearGradient>
        <RadialGradient id={`${id}light`} cx="84%" cy="12%" r="62%">
          {gradientStops(['#D9C6FFB0', '#A98AFF30', '#A98AFF00'])}
        </RadialGradient>
      </Defs>
      <Rect width={358} height={228} fill={`url(#${id}base)`} />
      <Rect width={358} height={228} fill={`url(#${id}light)`} />
      <G fill="none" stroke="#FFFFFF" strokeOpacity={0.14}>
        <Circle cx={300} cy={150} r={118} />
        <Ellipse cx={300} cy={150} rx={118} ry={42} />
        <Ellipse cx={300} cy={150} rx={118} ry={84} />
        <Ellipse cx={300} cy={150} rx={44} ry={118} />
        <Ellipse cx={300} cy={150} rx={86} ry={118} />
      </G>
    </Svg>
  );
}

const STAR = 'M40 6C43 28 52 37 74 40C52 43 43 52 40 74C37 52 28 43 6 40C28 37 37 28 40 6Z';

export function StarMark({ size }: { size: number }) {
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 84 84" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#FFFFFF', '#CDB4FF'])}
        </LinearGradient>
      </Defs>
      <Path d={STAR} fill={`url(#${id})`} />
      <Path d={STAR} fill="#FFE9A8" transform="translate(58 6) scale(0.26)" />
      <Path d={STAR} fill="#FFFFFF" fillOpacity={0.8} transform="translate(2 58) scale(0.2)" />
    </Svg>
  );
}

/** Ticket icon next to the invite code. */
export function CodeMark() {
  return (
    <Svg width={18} height={18} viewBox="0 0 18 18" aria-hidden>
      <Path
        d="M2 5A1.5 1.5 0 0 1 3.5 3.5H14.5A1.5 1.5 0 0 1 16 5V7A2 2 0 0 0 16 11V13A1.5 1.5 0 0 1 14.5 14.5H3.5A1.5 1.5 0 0 1 2 13V11A2 2 0 0 0 2 7Z"
        fill="#FFFFFF"
        fillOpacity={0.92}
      />
      <Path d="M11 6V7.4M11 8.4V9.8M11 10.8V12.2" stroke="#6B46E5" strokeWidth={1.4} />
    </Svg>
  );
}

/** Chain icon next to the link. */
export function LinkMark() {
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20" aria-hidden>
      <Rect width={20} height={20} rx={6} fill={COLORS.primary} />
      <Path
        d="M9 11.4A2.4 2.4 0 0 0 12.4 11.4L14.4 9.4A2.4 2.4 0 0 0 11 6L10.3 6.7M11 8.6A2.4 2.4 0 0 0 7.6 8.6L5.6 10.6A2.4 2.4 0 0 0 9 14L9.7 13.3"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={1.5}
        strokeLinecap="round"
      />
    </Svg>
  );
}

/** Light below the card. */
export function InvitationLight() {
  const id = useId();
  return (
    <Svg width="100%" height={96} viewBox="0 0 390 96" preserveAspectRatio="none" aria-hidden>
      <Defs>
        <RadialGradient id={id}>
          {gradientStops(['#B99AFFB0', '#885BFF55', '#885BFF00'], [0, 0.4, 1])}
        </RadialGradient>
      </Defs>
      <Ellipse cx={195} cy={34} rx={190} ry={34} fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  // keeps its height in the lower box of the cover
  background: { flexShrink: 0 },
  clipped: { bottom: 'auto', overflow: 'hidden' },
  heading: { alignSelf: 'center', width: '100%', maxWidth: 340, marginBottom: 50 },
});
