import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldText } from '@/ui/inputs/FieldText';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

const BUTTON_WIDTH = 60;

/** Search field for titles. The search button slides in on focus, and stays while there is text. */
export function ArticleSearchBar({ search }: { search: (title: string) => void }) {
  const { t } = useTranslation('components');
  const { bg } = useTheme();
  const [title, setTitle] = useState('');
  const shown = useSharedValue(0);
  const room = useAnimatedStyle(() => ({
    width: BUTTON_WIDTH * shown.get(),
    opacity: shown.get(),
  }));
  const toggle = (isShown: boolean) =>
    shown.set(withTiming(isShown ? 1 : 0, { duration: isShown ? 280 : 240 }));
  const submit = () => {
    Keyboard.dismiss();
    search(title);
  };
  const clear = () => {
    setTitle('');
    search('');
  };
  return (
    <View accessibilityRole="search" style={styles.row}>
      <View style={[styles.field, { backgroundColor: bg.bgColorSecondary }]}>
        <SvgIcon name="search" size={12} />
        <FieldText
          value={title}
          onChangeText={setTitle}
          placeholder="搜索"
          returnKeyType="search"
          onSubmitEditing={submit}
          onFocus={() => toggle(true)}
          onBlur={() => toggle(title !== '')}
          style={styles.input}
        />
        {title !== '' && (
          <SvgIcon name="close2" size={14} label={t('calendar.clear')} onPress={clear} />
        )}
      </View>
      <Animated.View style={[styles.room, room]}>
        <Touchable touchMargin={6} onPress={submit} style={styles.button}>
          <ThemeAppText numberOfLines={1}>搜索</ThemeAppText>
        </Touchable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  field: {
    flex: 1,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 16,
  },
  input: { height: 32 },
  room: { overflow: 'hidden' },
  button: { width: BUTTON_WIDTH, alignItems: 'center' },
});
