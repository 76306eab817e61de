import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { useBrowserPulls } from './browser-pulls';

/** Let go further down than this, the content refreshes. */
const TRIGGER = 120;
/** The spinner comes down so far for each point that the finger goes. */
const DAMPING = 0.5;
const SIZE = 40;

/** A spinner that comes down over the scroll view, as the system's does. */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, title, tintColor, progressBackgroundColor, style } = props;
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  useBrowserPulls(frame, {
    onPull: distance => setPulled(Math.min(distance, TRIGGER + 20)),
    onRelease: () => {
      setPulled(0);
      if (pulled > TRIGGER && !refreshing) onRefresh?.();
    },
  });
  const top = (refreshing ? TRIGGER : pulled) * DAMPING - SIZE;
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
