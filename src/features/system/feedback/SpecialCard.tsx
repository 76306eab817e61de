import { useId, type PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Defs, Path, RadialGradient, Stop } from 'react-native-svg';
import { Floating } from '@/ui/decorations/Floating';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useSize } from '@/ui/use-size';
import { FeedbackPicture } from './FeedbackPicture';

type Props = PropsWithChildren<{
  title: string;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}>;

/** SVG path in the shape of a folder, with a tab for the title. */
const folder = (width: number, height: number) =>
  'M0 15.3A16 15.3 0 0 1 16 0H114C119.5 0 123.6 2.2 126.4 6.6L139.4 27.2C142.2 31.7 146.2 34 151.6 34' +
  `H${width - 16}A16 16 0 0 1 ${width} 50V${height - 16}A16 16 0 0 1 ${width - 16} ${height}` +
  `H16A16 16 0 0 1 0 ${height - 16}Z`;

/** Decorated card at the top of the form. */
export function SpecialCard({ title, containerStyle, contentStyle, children }: Props) {
  const id = useId();
  const { primary, bg } = useTheme();
  const [{ width, height }, measure] = useSize();
  const outline = folder(width, height);
  return (
    <View style={containerStyle} onLayout={measure}>
      {width > 0 && height > 0 && (
        <Svg
          aria-hidden
          width={width}
          height={height}
          style={StyleSheet.absoluteFill}
          pointerEvents="none"
        >
          <Defs>
            <RadialGradient
              id={id}
              gradientUnits="userSpaceOnUse"
              cx={0}
              cy={0}
              r={1}
              gradientTransform={`translate(${width - 15.915} 63.586) rotate(57.106) scale(194.495 138.138)`}
            >
              <Stop offset={0} stopColor={primary} stopOpacity={0.52} />
              <Stop offset={0.5} stopColor="#5A86FF" stopOpacity={0.16} />
              <Stop offset={0.9} stopColor="#409EFF" stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Path d={outline} fill={bg.bgColorSecondary} />
          <Path d={outline} fill={`url(#${id})`} />
        </Svg>
      )}
      <ThemeAppText bold fontSize={20} lineHeight={24} style={styles.title}>
        {title}
      </ThemeAppText>
      <Floating by={8} style={styles.picture}>
        <FeedbackPicture />
      </Floating>
      <View style={[styles.content, contentStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { position: 'absolute', top: 16, left: 16 },
  picture: { position: 'absolute', top: -10, right: 16 },
  content: { gap: 16, paddingTop: 72, paddingHorizontal: 16, paddingBottom: 16 },
});
