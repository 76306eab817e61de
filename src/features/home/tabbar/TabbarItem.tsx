/*
 * Renders one tab and animates it in and out. The shared value `progress` runs between 0 and 1 and
 * drives width, opacity and display together, while touches are switched by `shown` at once,
 * without waiting for the animation. Focus affects the colour and the accessibility state, not the
 * layout.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { TabName } from '@/core/navigation/routes';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { TabbarIcon } from './TabbarIcon';

const COLORS = { focused: 'rgba(255, 255, 255, 1)', other: 'rgba(191, 191, 191, 1)' };

type Props = {
  name: TabName;
  label: LabelKey;
  shown: boolean;
  focused: boolean;
  onPress: () => void;
};

/** Tab of the tab bar. Its width is animated when the tab is shown or hidden. */
export function TabbarItem({ name, label, shown, focused, onPress }: Props) {
  const { t } = useTranslation('tabbar');
  // Starts at the final value, so a tab that is shown from the beginning does not grow in.
  const progress = useSharedValue(shown ? 1 : 0);
  useEffect(() => {
    progress.set(withTiming(shown ? 1 : 0, { duration: 300 }));
  }, [shown, progress]);
  // Tabs share the row by `flexGrow`: in 300 points, two full tabs and one at 0.5 get 120, 120 and
  // 60. The opacity is still 0 at that point and reaches 0.5 at a progress of 0.75.
  const widthStyle = useAnimatedStyle(() => ({
    flexGrow: progress.get(),
    // fades in once there is room for the label
    opacity: Math.max(0, 2 * progress.get() - 1),
    display: progress.get() > 0 ? 'flex' : 'none',
  }));

  const color = focused ? COLORS.focused : COLORS.other;
  return (
    <Animated.View style={[styles.room, widthStyle]} pointerEvents={shown ? 'auto' : 'none'}>
      <Touchable
        accessibilityRole="tab"
        aria-selected={focused}
        onPress={onPress}
        style={styles.item}
      >
        <TabbarIcon name={name} size={17} color={color} />
        <AppText numberOfLines={1} style={[styles.label, { color }]}>
          {t(label)}
        </AppText>
      </Touchable>
    </Animated.View>
  );
}

/**
 * The basis of 0 keeps label lengths out of the division, so fully shown tabs are equally wide, as
 * `placePill` assumes.
 */
const styles = StyleSheet.create({
  room: { flexBasis: 0, minWidth: 0 },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { marginTop: 6, fontSize: 12, lineHeight: 16 },
});
