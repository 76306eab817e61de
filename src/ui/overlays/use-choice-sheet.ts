import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { IconName } from '@/ui/icons/SvgIcon';
import { useSelfClosing } from './use-self-closing';
import { timedMotion, useSheetMotion } from './use-sheet-motion';

/** Option of an action sheet or select sheet. */
export interface Choice {
  name?: string;
  /** Identifies the option for the caller. */
  key?: unknown;
  icon?: IconName;
  disabled?: boolean;
  loading?: boolean;
  callback?: (chosen: this) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Props shared by the action sheet and the select sheet. */
export type ChoiceSheetProps = {
  visible: boolean;
  /** Changes when the sheet is opened again while still open. */
  openCount?: number;
  title?: string;
  /** Adds a close icon. */
  closeable?: boolean;
  /** Duration of each animation step, in milliseconds. */
  duration?: number;
  round?: boolean;
  /** Dims the screen below. */
  overlay?: boolean;
  closeOnClickOverlay?: boolean;
  safeAreaInsetBottom?: boolean;
  /** Runs the fade and the slide one after the other. */
  sequentialAnimation?: boolean;
  /** Called after the sheet has closed, for whatever reason; the parent must clear `visible`. */
  onClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

type Look = {
  dimming: string;
  /** Horizontal padding. */
  sides: number;
  /** Padding below the content, in addition to the safe area. */
  bottom: number;
};

/**
 * State of a sheet that closes itself and then calls `onClose`. `frame` holds the props for its
 * `SheetFrame`.
 */
export function useChoiceSheet(props: ChoiceSheetProps, { dimming, sides, bottom }: Look) {
  const { duration = 300, round = true, overlay = true, safeAreaInsetBottom = true } = props;
  const insets = useSafeAreaInsets();
  const { open, close } = useSelfClosing(props.visible, props.openCount);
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
