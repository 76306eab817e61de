import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { SearchField } from './SearchField';

export type SearchRowProps = {
  placeholder: string;
  /** Called with the trimmed text when the field loses focus, even if it is empty. */
  onSearch: (keyword: string) => void;
  /** Searches on the return key only, not when the field loses focus. */
  returnKeyOnly?: boolean;
  onCancel: () => void;
  cancelText?: string;
};

/**
 * Slides in from the right. An `entering` animation would hide the field at first, and browsers can't
 * focus hidden elements.
 */
const APPEAR = {
  animationName: {
    from: { opacity: 0, transform: [{ translateX: 25 }] },
    to: { opacity: 1, transform: [{ translateX: 0 }] },
  },
  animationDuration: 250,
} as const;

/** Search field with a cancel link. Slides in from the right and takes the focus. */
export function SearchRow(props: SearchRowProps) {
  const { placeholder, onSearch, returnKeyOnly, onCancel, cancelText } = props;
  const { t } = useTranslation();
  const [keyword, setKeyword] = useState('');
  /**
   * Set while the clear icon or the cancel link is pressed: browsers blur the field first, which must not
   * start a search.
   */
  const ignoresBlur = useRef(false);
  const ignoreBlur = () => {
    ignoresBlur.current = true;
  };
  return (
    <Animated.View accessibilityRole="search" style={[styles.row, APPEAR]}>
      <SearchField
        autoFocus
        value={keyword}
        onChangeText={setKeyword}
        placeholder={placeholder}
        onSubmitEditing={() => {
          if (returnKeyOnly) onSearch(keyword.trim());
        }}
        // browsers have no `onEndEditing`; the return key blurs the field, too
        onBlur={() => {
          if (!returnKeyOnly && !ignoresBlur.current) onSearch(keyword.trim());
        }}
        onFocus={() => {
          ignoresBlur.current = false;
        }}
        onClearStart={ignoreBlur}
        onClear={() => onSearch('')}
        style={styles.field}
      />
      <View onPointerDown={ignoreBlur}>
        <TextLink onPress={onCancel}>{cancelText ?? t('actions.cancel')}</TextLink>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { flex: 1, height: 36, paddingHorizontal: 12 },
});
