import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import {
  ImageBackground,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
  type LayoutChangeEvent,
  type StatusBarStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAVIGATION_BAR_HEIGHT } from '@/core/constants';
import { AppText } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';
import { BackButton } from './BackButton';

type BarProps = {
  /** Renders the bar. Without it, only the status bar is configured. */
  showTopNavBar?: boolean;
  title?: string;
  /** Replaces the title. */
  children?: ReactNode;
  /** Replaces the back button. */
  renderLeft?: ReactNode;
  renderRight?: ReactNode;
  showGoBack?: boolean;
  /** Default: goes back one screen. */
  onGoBack?: () => void;
  /** Height of the body, without the status-bar inset. */
  height?: number;
  backgroundColor?: string;
  /** Background gradient; takes precedence over `backgroundColor`. */
  gradientColors?: LinearGradientProps['colors'];
  /** Takes precedence over the gradient. */
  backgroundImage?: ImageSourcePropType;
  /** Extends the bar behind the status bar. */
  immersive?: boolean;
  statusBarStyle?: StatusBarStyle;
  statusBarColor?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  align?: keyof typeof ALIGN;
  centerStyle?: StyleProp<ViewStyle>;
} & Pick<LinearGradientProps, 'start' | 'end' | 'locations'>;

export type TopNavBarHandle = {
  /** Overrides these props until the bar unmounts. */
  update(properties: Partial<BarProps>): void;
};

export type TopNavBarProps = BarProps & { ref?: Ref<TopNavBarHandle> };

/** Added to the measured width of the buttons beside the title: 6 points for their inset, 8 for a gap. */
const SIDE_MARGIN = 14;

/** Long titles use a smaller font in narrow windows. */
const NARROW_WIDTH = 360;
const LONG_TITLE_LENGTH = 15;

const ALIGN = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

export function TopNavBar({ ref, ...given }: TopNavBarProps) {
  const { theme } = useTheme();
  const insets = useSafeAreaInsets();
  const [overrides, setOverrides] = useState<Partial<BarProps>>({});
  useImperativeHandle(ref, () => ({
    update: properties => setOverrides(old => ({ ...old, ...properties })),
  }));

  const bar = { ...given, ...overrides };
  const isCentred = !bar.children && (bar.align ?? 'center') === 'center';
  const left = useSide();
  const right = useSide();
  const isTight =
    useWindowDimensions().width < NARROW_WIDTH && (bar.title?.length ?? 0) > LONG_TITLE_LENGTH;
  const paddingTop = bar.showTopNavBar && !bar.immersive ? insets.top : 0;
  return (
    <Background bar={bar}>
      <StatusBar
        translucent={!bar.immersive}
        backgroundColor={bar.statusBarColor ?? 'transparent'}
        barStyle={bar.statusBarStyle ?? 'light-content'}
      />
      <View style={[styles.outer, { paddingTop }, bar.style]}>
        {bar.showTopNavBar && (
          <View style={[styles.body, { height: bar.height ?? NAVIGATION_BAR_HEIGHT }]}>
            <View style={[styles.side, styles.left]} onLayout={left.measure}>
              {bar.renderLeft ||
                ((bar.showGoBack ?? true) && <BackButton onPress={bar.onGoBack} />)}
            </View>
            <View
              style={[
                styles.center,
                { justifyContent: ALIGN[bar.align ?? 'center'] },
                isCentred && styles.wide,
                bar.centerStyle,
              ]}
            >
              {bar.children ||
                (bar.title ? (
                  <>
                    {isCentred && <View style={[styles.space, { minWidth: left.width }]} />}
                    <AppText
                      accessibilityRole="header"
                      numberOfLines={1}
                      style={[
                        styles.title,
                        { color: theme.colors.text.textColorPrimary },
                        isTight && styles.small,
                        bar.titleStyle,
                      ]}
                    >
                      {bar.title}
                    </AppText>
                    {isCentred && <View style={[styles.space, { minWidth: right.width }]} />}
                  </>
                ) : null)}
            </View>
            <View style={[styles.side, styles.right]} onLayout={right.measure}>
              {bar.renderRight}
            </View>
          </View>
        )}
      </View>
    </Background>
  );
}

/** Measures the buttons on one side, so that a centred title never overlaps them. */
const useSide = () => {
  const [width, setWidth] = useState(0);
  return {
    width: Math.max(40, width && width + SIDE_MARGIN),
    measure: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
  };
};

function Background({ bar, children }: { bar: BarProps; children: ReactNode }) {
  const { theme } = useTheme();
  if (bar.backgroundImage) {
    return <ImageBackground source={bar.backgroundImage}>{children}</ImageBackground>;
  }
  if (bar.gradientColors) {
    const { gradientColors, start, end, locations } = bar;
    return (
      <LinearGradient {...{ start, end, locations }} colors={gradientColors}>
        {children}
      </LinearGradient>
    );
  }
  return (
    <View style={{ backgroundColor: bar.backgroundColor ?? theme.background }}>{children}</View>
  );
}

const styles = StyleSheet.create({
  outer: { width: '100%' },
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
  },
  side: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', zIndex: 1 },
  left: { left: 16 },
  right: { right: 16 },
  center: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 40,
  },
  wide: { paddingHorizontal: 0 },
  space: { flex: 1 },
  small: { fontSize: 14 },
  title: { flexShrink: 1, fontSize: 16, lineHeight: 20 },
});
