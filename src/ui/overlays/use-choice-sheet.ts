import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { IconName } from '@/ui/icons/SvgIcon';
import { useSelfClosing } from './use-self-closing';
import { timedMotion, useSheetMotion } from './use-sheet-motion';

/** What can be chosen in the action sheet and in the select sheet. */
export interface Choice {
  name?: string;
  /** The caller's own mark. */
  key?: unknown;
  icon?: IconName;
  disabled?: boolean;
  loading?: boolean;
  callback?: (chosen: this) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** What both sheets can be told. */
export type ChoiceSheetProps = {
  visible: boolean;
  /** Changes when the sheet is shown again while it is still up. */
  turn?: number;
  title?: string;
  /** Draws the icon that closes the sheet. */
  closeable?: boolean;
  /** Milliseconds of each step of the motion. */
  duration?: number;
  round?: boolean;
  /** Dims the screen below. */
  overlay?: boolean;
  closeOnClickOverlay?: boolean;
  safeAreaInsetBottom?: boolean;
  /** Fades and slides one after the other. */
  sequentialAnimation?: boolean;
  /** The sheet has closed, however it was closed. The owner clears `visible` here. */
  onClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

type Look = {
  dimming: string;
  /** Space at both sides of the content. */
  sides: number;
  /** Space under the content, beside the device's own. */
  bottom: number;
};

/** A sheet that closes by itself and then tells its owner. `frame` is for its `SheetFrame`. */
export function useChoiceSheet(props: ChoiceSheetProps, { dimming, sides, bottom }: Look) {
  const { duration = 300, round = true, overlay = true, safeAreaInsetBottom = true } = props;
  const insets = useSafeAreaInsets();
  const { open, close } = useSelfClosing(props.visible, props.turn);
  const sheet = useSheetMotion({
    visible: open,
    motion: timedMotion(duration, props.sequentialAnimation),
    onClosed: props.onClose,
  });
  const frame = {
    sheet,
    dimming: overlay ? dimming : undefined,
    onPressOutside: overlay && props.closeOnClickOverlay ? close : undefined,
    onBack: close,
    style: [
      round && { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
      {
        paddingHorizontal: sides,
        paddingBottom: bottom + (safeAreaInsetBottom ? insets.bottom : 0),
      },
      props.containerStyle,
    ],
  };
  return { sheet, open, close, frame };
}
