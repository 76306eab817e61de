import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { useBrowserPulls } from './browser-pulls';

/** Releasing after a longer pull than this refreshes the content, in points. */
const TRIGGER_DISTANCE = 120;
/** Distance that the spinner moves for each point of the pull. */
const DAMPING = 0.5;
const SIZE = 40;

/** Draws a spinner that follows the pull, as react-native-web's `RefreshControl` does nothing. */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, title, tintColor, progressBackgroundColor, style } = props;
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  useBrowserPulls(frame, {
    onPull: distance => setPulled(Math.min(distance, TRIGGER_DISTANCE + 20)),
    onRelease: () => {
      setPulled(0);
      if (pulled > TRIGGER_DISTANCE && !refreshing) onRefresh?.();
    },
  });
  const top = (refreshing ? TRIGGER_DISTANCE : pulled) * DAMPING - SIZE;
  return (
    <View ref={frame} style={style}>
      {props.children}
      {(refreshing || pulled > 0) && (
        <View
          pointerEvents="none"
          style={[styles.spinner, { top, backgroundColor: progressBackgroundColor }]}
        >
          <ActivityIndicator color={tintColor} accessibilityLabel={title} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    justifyContent: 'center',
  },
});
