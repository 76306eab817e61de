import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { useSheetMotion, type SheetMotion } from '@/ui/overlays/use-sheet-motion';
import { useTheme } from '@/ui/theme/theme';
import { isPayable, pressAmountKey } from './amount-keys';

/** The arrow that puts a keypad away. */
export const DOWN_ARROW_ICON =
  '<svg width="12.6667" height="7.4771" viewBox="0 0 12.6667 7.4771"><path fill="#6A6A6A" d="M.2441.2441a.8333.8333 0 0 1 1.1785 0l4.9107 4.9108L11.2441.2441a.8333.8333 0 0 1 1.1785 1.1785l-5.5 5.5a.8333.8333 0 0 1-1.1785 0l-5.5-5.5a.8333.8333 0 0 1 0-1.1785z"/></svg>';

const MOTION: SheetMotion = {
  enter: ({ position }) => {
    position.set(withSpring(1, { damping: 50, stiffness: 300, mass: 0.8 }));
  },
  leave: ({ position }, finished) => {
    position.set(withTiming(0, { duration: 500, easing: Easing.out(Easing.cubic) }, finished));
  },
};

type Props = {
  visible: boolean;
  /** The amount as text, held by the owner. */
  value: string;
  onChangeText: (amount: string) => void;
  /** The arrow asks to put the keypad away. */
  onClose?: () => void;
  /** A whole amount above nothing was confirmed. */
  onConfirm?: () => void;
  /** Most digits, the point not counted. */
  maxLength?: number;
  /** Most decimals. */
  precision?: number;
  confirmText?: string;
};

/** Types an amount, at the bottom of its parent; the screen around it stays in use. */
export function NumberKeyboard(props: Props) {
  const { visible, value, onChangeText, maxLength, precision = 2, confirmText = '确认' } = props;
  const { t } = useTranslation();
  const { bg } = useTheme();
  const { ToastFail } = useToast();
  const { height } = useWindowDimensions();
  const { shown, position } = useSheetMotion({ visible, motion: MOTION });
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - position.get()) * height }],
  }));
  if (!shown) return null;

  const collapse = () => {
    if (value.endsWith('.')) onChangeText(value.slice(0, -1));
    props.onClose?.();
  };

  return (
    <Animated.View style={[styles.panel, { backgroundColor: bg.bgColorPrimary }, slide]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('actions.close')}
        onPress={collapse}
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
      >
        <SvgIcon xml={DOWN_ARROW_ICON} size={18} />
      </Pressable>
      <DigitPad
        pad="amount"
        onKey={key =>
          onChangeText(
            key === 'delete'
              ? value.slice(0, -1)
              : pressAmountKey(value, key, { maxLength, precision }),
          )
        }
        confirm={{
          label: confirmText,
          onPress: () => (isPayable(value) ? props.onConfirm?.() : ToastFail('请正确输入')),
        }}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 100,
    paddingBottom: 36,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.3)',
  },
  header: { height: 30, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
});
