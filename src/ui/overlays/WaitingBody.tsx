import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Loading } from '@/ui/Loading';

type Props = PropsWithChildren<{
  loading?: boolean;
  text?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Shows the loading animation over its content, which is hidden and disabled but keeps its size. */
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
