import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GlowGround } from './GlowGround';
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
  /** Counts what is shown, where anything may show and take away. */
  turn?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** The frame of all popups with the violet glow: it springs up and slides down. */
export function PopupFrame({ visible, onClosed, turn, style, children, ...frame }: Props) {
  const insets = useSafeAreaInsets();
  const sheet = useSheetMotion({ visible, onClosed, turn });
  return (
    <SheetFrame
      {...frame}
      sheet={sheet}
      ground="#1E1E2A"
      style={[styles.sheet, { paddingBottom: insets.bottom + 10 }, style]}
    >
      <GlowGround />
      {children}
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { minHeight: 200, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
});
