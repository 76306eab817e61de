import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldText } from '@/ui/inputs/FieldText';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  placeholder: string;
  /** Takes the trimmed text when the typing ends, also an empty one. */
  onSearch: (keyword: string) => void;
  cancelText?: string;
  /** Tells that the field has come or gone, for a bar that makes room. */
  onToggle?: (open: boolean) => void;
};

/** From the right. An `entering` animation would hide the field at first, and a browser focuses nothing hidden. */
const APPEAR = {
  animationName: {
    from: { opacity: 0, transform: [{ translateX: 25 }] },
    to: { opacity: 1, transform: [{ translateX: 0 }] },
  },
  animationDuration: 250,
} as const;

/** An icon in a top bar that gives way to a search field. Cancelling searches for nothing again. */
export function SlidingSearchBar({ placeholder, onSearch, cancelText, onToggle }: Props) {
  const { t } = useTranslation();
  const { bg } = useTheme();
  const [open, setOpen] = useState(false);
  const [keyword, setKeyword] = useState('');

  const toggle = (opens: boolean) => {
    setOpen(opens);
    setKeyword('');
    onToggle?.(opens);
  };
  const cancel = () => {
    toggle(false);
    onSearch('');
  };

  if (!open) {
    return (
      <SvgIcon name="search" size={20} label={t('actions.search')} onPress={() => toggle(true)} />
    );
  }
  return (
    <Animated.View accessibilityRole="search" style={[styles.row, APPEAR]}>
      <View style={[styles.field, { backgroundColor: bg.bgColorSecondary }]}>
        <SvgIcon name="search" size={14} />
        <FieldText
          autoFocus
          value={keyword}
          onChangeText={setKeyword}
          placeholder={placeholder}
          returnKeyType="search"
          // the return key leaves the field, too
          onBlur={() => onSearch(keyword.trim())}
          style={styles.input}
        />
        {keyword.trim() !== '' && (
          <SvgIcon
            name="close"
            size={10}
            label={t('components:calendar.clear')}
            onPress={() => setKeyword('')}
          />
        )}
      </View>
      <TextLink onPress={cancel}>{cancelText ?? t('actions.cancel')}</TextLink>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderRadius: 18,
  },
  input: { height: 36, marginHorizontal: 8 },
});
