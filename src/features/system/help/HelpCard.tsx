import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

/** Card with the violet gradient of the help centre. */
export function HelpCard(props: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  return (
    <LinearGradient
      colors={['#242A38', '#303658', '#514397']}
      locations={[0, 0.75, 1]}
      start={{ x: 0, y: 1 }}
      end={{ x: 1, y: 0 }}
      style={[styles.card, props.style]}
    >
      {props.children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ card: { padding: 16, borderRadius: 16 } });
