import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Loading state of a list's next page. */
export enum LoadMoreStatus {
  IDLE = 'idle',
  LOADING = 'loading',
  NO_MORE_DATA = 'no_more_data',
  ERROR = 'error',
}

export type LoadMoreWords = {
  loadingText?: string;
  noMoreText?: string;
  errorText?: string;
  footerStyle?: StyleProp<ViewStyle>;
  loadingTextStyle?: StyleProp<TextStyle>;
  noMoreTextStyle?: StyleProp<TextStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
};

/** Shows the loading state of the next page below the last row. */
export function LoadMoreFooter({ status, ...words }: LoadMoreWords & { status: LoadMoreStatus }) {
  const { textColorPrimary: color } = useTheme().text;
  const { loadingText = '正在加载更多', noMoreText = '没有更多数据了' } = words;
  const { errorText = '加载失败，请重试', footerStyle } = words;
  const line = <View style={[styles.line, { backgroundColor: color }]} />;
  const message = (text: string, style: StyleProp<TextStyle>) => (
    <ThemeAppText lineHeight={20} color={color} style={[styles.text, style]}>
      {text}
    </ThemeAppText>
  );

  if (status === LoadMoreStatus.IDLE) return null;
  return (
    <View style={[styles.row, footerStyle]}>
      {status === LoadMoreStatus.LOADING && (
        <>
          {message(loadingText, words.loadingTextStyle)}
          <WaveAnimation />
        </>
      )}
      {status === LoadMoreStatus.NO_MORE_DATA && (
        <>
          {line}
          {message(noMoreText, words.noMoreTextStyle)}
          {line}
        </>
      )}
      {status === LoadMoreStatus.ERROR && message(errorText, words.errorTextStyle)}
    </View>
  );
}

const GROW_MS = 400;
const DELAYS_MS = [0, 120, 240];

/** Endless animation of a dot, which grows and shrinks after a delay. */
const wave = (delay: number) => {
  const duration = delay + 2 * GROW_MS;
  const at = (time: number) => `${(100 * time) / duration}%` as const;
  const low = { opacity: 0, transform: [{ scale: 0.8 }] };
  const high = { opacity: 1, transform: [{ scale: 1.2 }] };
  return {
    animationName: {
      from: low,
      [at(delay)]: { ...low, animationTimingFunction: 'ease-out' },
      [at(delay + GROW_MS)]: { ...high, animationTimingFunction: 'ease-in' },
      to: low,
    },
    animationDuration: duration,
    animationIterationCount: 'infinite',
  } as const;
};

/** Three pulsing dots. Their loops differ in length, so they start as a wave and drift out of step. */
export function WaveAnimation({ style }: { style?: StyleProp<ViewStyle> }) {
  const { textColorPrimary: color } = useTheme().text;
  return (
    <View style={[styles.wave, style]}>
      {DELAYS_MS.map(delay => (
        <Animated.View key={delay} style={[styles.dot, { backgroundColor: color }, wave(delay)]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 6,
  },
  text: { flexShrink: 1, textAlign: 'center' },
  line: { flex: 1, maxWidth: 30, height: StyleSheet.hairlineWidth },
  wave: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
