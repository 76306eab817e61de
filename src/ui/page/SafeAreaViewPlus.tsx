import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '@/ui/theme/theme';
import { TopGlow } from './TopGlow';

export type SafeAreaViewPlusProps = ViewProps & {
  children?: ReactNode;
  topColor?: string;
  bottomColor?: string;
  /** Keeps the top safe area free and fills it with `topColor`; `bottomInset` does the same below. */
  topInset?: boolean;
  bottomInset?: boolean;
  showTopBgImg?: boolean;
  showTopBgImgRight?: boolean;
  /** False renders the plain `SafeAreaView` of react-native-safe-area-context. */
  enablePlus?: boolean;
};

export function SafeAreaViewPlus({ enablePlus = true, ...props }: SafeAreaViewPlusProps) {
  if (enablePlus) return <Frame {...props} />;
  return <SafeAreaView {...props} style={[styles.fill, props.style]} />;
}

function Frame(props: Omit<SafeAreaViewPlusProps, 'enablePlus'>) {
  const insets = useSafeAreaInsets();
  const { bgColorPrimary } = useTheme().bg;
  const {
    topColor = bgColorPrimary,
    bottomColor = bgColorPrimary,
    topInset,
    bottomInset,
    showTopBgImg,
    showTopBgImgRight,
    style,
    children,
    ...rest
  } = props;
  return (
    <View {...rest} style={[styles.fill, style]}>
      {showTopBgImg && <TopGlow side="left" />}
      {showTopBgImgRight && <TopGlow side="right" />}
      {topInset && insets.top > 0 && (
        <View style={{ height: insets.top, backgroundColor: topColor }} />
      )}
      <View style={styles.fill}>{children}</View>
      {bottomInset && insets.bottom > 0 && (
        <View style={{ height: insets.bottom, backgroundColor: bottomColor }} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
