import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldText } from '@/ui/inputs/FieldText';
import { useTheme } from '@/ui/theme/theme';

export type SearchRowProps = {
  placeholder: string;
  /** Takes the trimmed text when the typing ends, also an empty one. */
  onSearch: (keyword: string) => void;
  onCancel: () => void;
  cancelText?: string;
};

/** From the right. An `entering` animation would hide the field at first, and a browser focuses nothing hidden. */
const APPEAR = {
  animationName: {
    from: { opacity: 0, transform: [{ translateX: 25 }] },
    to: { opacity: 1, transform: [{ translateX: 0 }] },
  },
  animationDuration: 250,
} as const;

/** A search field with a way out, which comes in from the right with the keyboard. */
export function SearchRow({ placeholder, onSearch, onCancel, cancelText }: SearchRowProps) {
  const { t } = useTranslation();
  const { bg } = useTheme();
  const [keyword, setKeyword] = useState('');
  /** In browsers a press beside the field ends the typing first: that is no search of its own. */
  const isLeaving = useRef(false);
  const leave = { onPointerDown: () => (isLeaving.current = true) };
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
          // the return key leaves the field, too; browsers tell of no other end
          onBlur={() => {
            if (!isLeaving.current) onSearch(keyword.trim());
          }}
          onFocus={() => {
            isLeaving.current = false;
          }}
          style={styles.input}
        />
        {keyword.trim() !== '' && (
          <View {...leave}>
            <SvgIcon
              name="close"
              size={10}
              label={t('components:calendar.clear')}
              onPress={() => {
                setKeyword('');
                onSearch('');
              }}
            />
          </View>
        )}
      </View>
      <View {...leave}>
        <TextLink onPress={onCancel}>{cancelText ?? t('actions.cancel')}</TextLink>
      </View>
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
