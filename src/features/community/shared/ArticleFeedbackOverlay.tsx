import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useBackButton } from '@/core/navigation/back-button';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { usePresence } from '@/ui/overlays/use-presence';
import { ThemeAppText } from '@/ui/theme/components';

/** `dislike` and `reduce` both ask for fewer articles like this one. */
export type ArticleFeedbackOption = 'dislike' | 'reduce' | 'report';

const OPTIONS = [
  { option: 'dislike', icon: 'unlike', text: 'community.feedback.dislike' },
  { option: 'reduce', icon: 'un-recommend', text: 'community.feedback.unrecommend' },
  { option: 'report', icon: 'report', text: 'community.feedback.report' },
] as const;

/** Time after which the long press that opened the menu has ended. */
const LONG_PRESS_END_MS = 2000;

/** Distance that the menu slides up, in points. */
const RISE = 50;

type Props = {
  visible: boolean;
  onSelect: (option: ArticleFeedbackOption) => void;
  onClose: () => void;
};

/** Feedback menu that covers an article's card. */
export function ArticleFeedbackOverlay({ visible, onSelect, onClose }: Props) {
  const { t } = useTranslation('tabbar');
  const shade = useSharedValue(0);
  const rise = useSharedValue(RISE);
  const touched = useRef(false);
  const openedAt = useRef(0);
  const onTouch = () => {
    touched.current = true;
    return false;
  };
  /**
   * Ignores presses on a closing menu. Browsers also report the end of the long press as a press on the menu,
   * which has opened under the finger.
   */
  const acceptsPress = () =>
    visible && (touched.current || Date.now() - openedAt.current > LONG_PRESS_END_MS);

  const shown = usePresence({
    visible,
    enter: () => {
      touched.current = false;
      openedAt.current = Date.now();
      shade.set(withTiming(1, { duration: 300 }));
      rise.set(withTiming(0, { duration: 300, easing: Easing.out(Easing.back(1.5)) }));
    },
    leave: finished => {
      rise.set(withTiming(RISE, { duration: 250, easing: Easing.in(Easing.cubic) }));
      shade.set(withTiming(0, { duration: 250 }, finished));
    },
  });
  const faded = useAnimatedStyle(() => ({ opacity: shade.get() }));
  const risen = useAnimatedStyle(() => ({ transform: [{ translateY: rise.get() }] }));

  useBackButton(visible, onClose);

  if (!shown) return null;
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, styles.shade, faded]}
      // both are needed: when a browser replaces the image under a finger, the responder system misses the end
      // of that touch and ignores the next one
      onTouchStart={onTouch}
      onStartShouldSetResponderCapture={onTouch}
    >
      <Pressable
        accessible={false}
        style={StyleSheet.absoluteFill}
        onPress={() => acceptsPress() && onClose()}
      />
      <Animated.View style={[styles.menu, risen]}>
        {OPTIONS.map(({ option, icon, text }) => (
          <Touchable
            key={option}
            onPress={() => acceptsPress() && onSelect(option)}
            style={styles.row}
          >
            <SvgIcon name={icon} size={16} color="#FFFFFF" />
            <ThemeAppText color="#FFFFFF">{t(text)}</ThemeAppText>
          </Touchable>
        ))}
        <View style={styles.close}>
          <SvgIcon
            name="close2"
            size={20}
            color="#FFFFFF"
            label={t('common:actions.close')}
            onPress={() => acceptsPress() && onClose()}
          />
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shade: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(20, 24, 38, 0.85)',
  },
  menu: { gap: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  close: { alignItems: 'center', marginTop: 4 },
});
