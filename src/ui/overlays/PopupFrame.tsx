import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GlowBackground } from './GlowBackground';
import type { Layer } from './layers';
import { SheetFrame } from './SheetFrame';
import { useSheetMotion } from './use-sheet-motion';

type Props = PropsWithChildren<{
  visible: boolean;
  layer?: Layer;
  label?: string;
  dimming: string;
  onPressOutside: () => void;
  onBack?: () => void;
  onClosed?: () => void;
  /** Number of times the popup was opened, for popups that any code can open. */
  openCount?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Bottom sheet with the violet glow, shared by all popups. */
export function PopupFrame({ visible, onClosed, openCount, style, children, ...frame }: Props) {
  const insets = useSafeAreaInsets();
  const sheet = useSheetMotion({ visible, onClosed, openCount });
  return (
    <SheetFrame
      {...frame}
      sheet={sheet}
      backgroundColor="#1E1E2A"
      style={[styles.sheet, { paddingBottom: insets.bottom + 10 }, style]}
    >
      <GlowBackground />
      {children}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { minHeight: 200, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
});
