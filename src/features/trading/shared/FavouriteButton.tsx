/*
 * Draws a heart whose size is driven by one shared value. Pressing shrinks it to 0.8 and releasing
 * springs it back to 1, while becoming a favourite plays a bounce up to 1.2. The component does
 * not store the favourite state: it reports the press and waits for a new `favorite` from its
 * parent.
 */
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  favorite: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

const SPRING = { damping: 10, stiffness: 100 };

/** Heart that marks a product as favourite, with a short bounce when it is added. */
export function FavouriteButton({ favorite, onPress, style }: Props) {
  const { t } = useTranslation('tabbar');
  const { primary } = useTheme();
  const scale = useSharedValue(1);
  const scaled = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  // Also runs on mount, so a product that is already a favourite bounces once when the button
  // appears. Removing a favourite starts no bounce.
  useEffect(() => {
    if (favorite) {
      scale.set(withSequence(withTiming(1.2, { duration: 150 }), withSpring(1, SPRING)));
    }
  }, [favorite, scale]);

  return (
    <Touchable
      accessibilityLabel={t('markets.tabs.favorite')}
      aria-selected={favorite}
      touchMargin={10}
      activeOpacity={1}
      onPress={onPress}
      onPressIn={() => scale.set(withTiming(0.8, { duration: 100 }))}
      onPressOut={() => scale.set(withSpring(1, SPRING))}
      style={style}
    >
      <Animated.View style={scaled}>
        <SvgIcon
          name={favorite ? 'enjoy2' : 'enjoy'}
          color={favorite ? primary : undefined}
          size={20}
        />
      </Animated.View>
    </Touchable>
  );
}
