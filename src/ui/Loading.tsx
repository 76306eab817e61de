import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import loading from '@/assets/animations/loading.json';
import { Animation } from '@/device/Animation';
import { ThemeAppText } from './theme/components';

type LoadingProps = {
  text?: string;
  textColor?: string;
  size?: number;
  /** Covers the whole parent as an overlay. */
  fullscreen?: boolean;
  /** Fills the parent's width and height as part of its layout. */
  fill?: boolean;
  /** Colour of the overlay, with `fullscreen` only. */
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
};

export function Loading(props: LoadingProps) {
  const { text = '', textColor, size = 100, fullscreen, fill, style } = props;
  const { backgroundColor = 'transparent' } = props;
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={text || undefined}
      style={[
        styles.centred,
        fullscreen && [styles.over, { backgroundColor }],
        fill && styles.filling,
        style,
      ]}
    >
      <Animation animation={loading} width={size} height={size} />
      {text !== '' && (
        <ThemeAppText fontSize={14} color={textColor} style={styles.text}>
          {text}
        </ThemeAppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  over: { ...StyleSheet.absoluteFill, zIndex: 99 },
  filling: { width: '100%', height: '100%' },
  text: { marginLeft: 10, marginTop: -20 },
});
