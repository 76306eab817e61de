import type { PropsWithChildren, ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '@/ui/theme/theme';
import { SheetFrame } from './SheetFrame';
import { pageMotion, useSheetMotion } from './use-sheet-motion';

type Props = PropsWithChildren<{
  /** Opens the sheet and scales down the page. */
  isScale?: boolean;
  /** Accessible name of the sheet. */
  label?: string;
  /** Called when the user closes the sheet; the parent must clear `isScale`. */
  onClose?: () => void;
  /** Called after the closing animation. */
  onClosed?: () => void;
  /** Height of the sheet; by default 85 % of the window. */
  contentHeight?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
  renderContent?: ReactNode | (() => ReactNode);
}>;

/** Page that shrinks into a card behind a tall sheet. */
export function ScalePage(props: Props) {
  const { isScale = false, onClose, renderContent, children } = props;
  const { bg } = useTheme();
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { contentHeight = height * 0.85 } = props;
  const sheet = useSheetMotion({
    visible: isScale,
    motion: pageMotion,
    onClosed: props.onClosed,
  });

  const page = useAnimatedStyle(() => ({
    borderRadius: 20 * sheet.position.get(),
    transform: [{ scale: 1 - 0.08 * sheet.position.get() }],
  }));

  const content = () => (typeof renderContent === 'function' ? renderContent() : renderContent);
  return (
    <View style={[styles.fill, { backgroundColor: bg.bgColorPrimary }]}>
      <Animated.View style={[styles.fill, styles.page, page]}>{children}</Animated.View>
      <SheetFrame
        sheet={sheet}
        label={props.label}
        dimming="rgba(0, 0, 0, 0.5)"
        onPressOutside={onClose}
        backgroundColor="#1E1E2A"
        distance={contentHeight}
        style={[
          styles.sheet,
          { height: contentHeight, paddingBottom: insets.bottom },
          props.contentContainerStyle,
        ]}
      >
        {sheet.shown && content()}
      </SheetFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { overflow: 'hidden' },
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
});
