import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SearchRow, type SearchRowProps } from './SearchRow';

type Props = Omit<SearchRowProps, 'onCancel'> & {
  /** Called when the field opens or closes, for top bars that must make room. */
  onToggle?: (open: boolean) => void;
  /** Width reserved for the rest of the bar. Default: back button and margins. */
  besideField?: number;
};

/** Search icon in a top bar that expands to a search field. Cancelling searches for an empty text. */
export function SlidingSearchBar({ onToggle, besideField = 60, ...row }: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const [open, setOpen] = useState(false);

  const toggle = (opens: boolean) => {
    setOpen(opens);
    onToggle?.(opens);
  };
  const cancel = () => {
    toggle(false);
    row.onSearch('');
  };

  if (!open) {
    return (
      <SvgIcon name="search" size={20} label={t('actions.search')} onPress={() => toggle(true)} />
    );
  }
  return (
    <View style={[styles.row, { width: width - besideField }]}>
      <SearchRow {...row} onCancel={cancel} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
