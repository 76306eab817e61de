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
  /** Draws the bar's body; without it only the status bar is set. */
  showTopNavBar?: boolean;
  title?: string;
  /** Stands in place of the title. */
  children?: ReactNode;
  /** Stands in place of the back button. */
  renderLeft?: ReactNode;
  renderRight?: ReactNode;
  showGoBack?: boolean;
  /** Without it the back button goes back one screen. */
  onGoBack?: () => void;
  /** Height of the body, without the status-bar inset. */
  height?: number;
  backgroundColor?: string;
  /** Colours of a gradient as background. */
  gradientColors?: LinearGradientProps['colors'];
  /** Wins over the gradient. */
  backgroundImage?: ImageSourcePropType;
  /** Lets the body start at the very top. */
  immersive?: boolean;
  statusBarStyle?: StatusBarStyle;
  statusBarColor?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  align?: keyof typeof ALIGN;
  centerStyle?: StyleProp<ViewStyle>;
} & Pick<LinearGradientProps, 'start' | 'end' | 'locations'>;

export type TopNavBarHandle = {
  /** Lays these properties over the given ones, for as long as the bar lives. */
  update(properties: Partial<BarProps>): void;
};

export type TopNavBarProps = BarProps & { ref?: Ref<TopNavBarHandle> };

/** From the end of the title's room to what stands beside it, and on to the title. */
const SIDE_MARGIN = 14;

/** On a narrow phone, a title of more characters is written smaller. */
const NARROW = 360;
const LONG = 18;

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
  const isTight = useWindowDimensions().width < NARROW && (bar.title?.length ?? 0) > LONG;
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

/** The room that a title leaves at one side. It stays in the middle unless long words would meet there. */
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
