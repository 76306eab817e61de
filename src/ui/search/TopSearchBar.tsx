import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldText } from '@/ui/inputs/FieldText';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  /** Called with the keyword as typed, never with an empty one. */
  search: (keyword: string) => void;
  /** Called after the field has been cleared. */
  clear?: () => void;
  placeholder?: string;
  autoFocus?: boolean;
};

/** Slides in from the right on mount. */
const useEntrance = () => {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withDelay(200, withSpring(1, { duration: 800, dampingRatio: 1 })));
  }, [progress]);
  return useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateX: (1 - progress.get()) * 25 }],
  }));
};

/** Search bar at the top of the search pages. */
export function TopSearchBar({ search, clear, placeholder, autoFocus }: Props) {
  const { t } = useTranslation('system');
  const { ToastFail } = useToast();
  const [keyword, setKeyword] = useState('');
  const entrance = useEntrance();

  const submit = () => {
    if (!keyword) return ToastFail(t('search.topSearchBar.enterKeyword'));
    Keyboard.dismiss();
    search(keyword);
  };
  const empty = () => {
    setKeyword('');
    clear?.();
  };

  return (
    <Animated.View accessibilityRole="search" style={[styles.row, entrance]}>
      <View style={styles.field}>
        <SvgIcon name="search" size={14} />
        <FieldText
          value={keyword}
          onChangeText={setKeyword}
          onSubmitEditing={submit}
          placeholder={placeholder ?? t('search.topSearchBar.placeholder')}
          autoFocus={autoFocus}
          returnKeyType="search"
          multiline={false}
          scrollEnabled={false}
          style={styles.input}
        />
        <SvgIcon name="close" size={10} label={t('components:calendar.clear')} onPress={empty} />
      </View>
      <Touchable touchMargin={10} onPress={submit}>
        <ThemeAppText fontSize={14}>{t('search.topSearchBar.search')}</ThemeAppText>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', height: 36, flexDirection: 'row', alignItems: 'center', gap: 16 },
  field: {
    flex: 1,
    height: 36,
    borderRadius: 18,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: 'rgba(233, 232, 235, 0.1)',
  },
  input: { height: 36, marginHorizontal: 12 },
});
