import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Loading } from '@/ui/Loading';

type Props = PropsWithChildren<{
  loading?: boolean;
  text?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** While it waits, the content keeps its place unseen and untouchable under the loading animation. */
export function WaitingBody({ loading = false, text, size, style, children }: Props) {
  return (
    <View style={style}>
      <View
        style={[styles.content, loading && styles.unseen]}
        accessibilityElementsHidden={loading}
        importantForAccessibility={loading ? 'no-hide-descendants' : 'auto'}
        {...{ inert: loading }}
      >
        {children}
      </View>
      {loading && <Loading fullscreen text={text} size={size} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1 },
  unseen: { opacity: 0 },
});
