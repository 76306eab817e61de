import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  /** Space above and below the line. */
  margin?: number;
  style?: StyleProp<ViewStyle>;
};

/** Thin horizontal line between the parts of a card. */
export function Divider({ margin, style }: Props) {
  return <View style={[styles.line, { marginVertical: margin }, style]} />;
}

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: 'rgba(255, 255, 255, 0.08)' },
});
