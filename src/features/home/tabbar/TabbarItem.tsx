import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { TabName } from '@/core/navigation/routes';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { TabbarIcon } from './TabbarIcon';

const COLORS = { focused: 'rgba(255, 255, 255, 1)', other: 'rgba(191, 191, 191, 1)' };

type Props = {
  name: TabName;
  label: LabelKey;
  shown: boolean;
  focused: boolean;
  onPress: () => void;
};

/** One tab of the bar. It makes room for itself when it joins the others, and gives it back. */
export function TabbarItem({ name, label, shown, focused, onPress }: Props) {
  const { t } = useTranslation('tabbar');
  const share = useSharedValue(shown ? 1 : 0);
  useEffect(() => {
    share.set(withTiming(shown ? 1 : 0, { duration: 300 }));
  }, [shown, share]);
  const room = useAnimatedStyle(() => ({
    flexGrow: share.get(),
    opacity: share.get(),
    display: share.get() > 0 ? 'flex' : 'none',
  }));

  const color = focused ? COLORS.focused : COLORS.other;
  return (
    <Animated.View style={[styles.room, room]} pointerEvents={shown ? 'auto' : 'none'}>
      <Pressable
        accessibilityRole="tab"
        aria-selected={focused}
        onPress={onPress}
        style={({ pressed }) => [styles.item, pressed && styles.pressed]}
      >
        <TabbarIcon name={name} size={17} color={color} />
        <AppText numberOfLines={1} style={[styles.label, { color }]}>
          {t(label)}
        </AppText>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  room: { flexBasis: 0, minWidth: 0 },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  label: { marginTop: 6, fontSize: 12 },
});
