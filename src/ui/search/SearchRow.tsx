import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { SearchField } from './SearchField';

export type SearchRowProps = {
  placeholder: string;
  /** Takes the trimmed text when the typing ends, also an empty one. */
  onSearch: (keyword: string) => void;
  /** Searches on the return key only, not when the field is left. */
  returnKeyOnly?: boolean;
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
export function SearchRow(props: SearchRowProps) {
  const { placeholder, onSearch, returnKeyOnly, onCancel, cancelText } = props;
  const { t } = useTranslation();
  const [keyword, setKeyword] = useState('');
  /** In browsers a press beside the field ends the typing first: that is no search of its own. */
  const isLeaving = useRef(false);
  const leave = () => {
    isLeaving.current = true;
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
        // the return key leaves the field, too; browsers tell of no other end
        onBlur={() => {
          if (!returnKeyOnly && !isLeaving.current) onSearch(keyword.trim());
        }}
        onFocus={() => {
          isLeaving.current = false;
        }}
        onClearStart={leave}
        onClear={() => onSearch('')}
        style={styles.field}
      />
      <View onPointerDown={leave}>
        <TextLink onPress={onCancel}>{cancelText ?? t('actions.cancel')}</TextLink>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { flex: 1, height: 36, paddingHorizontal: 12 },
});
