import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { RequestState } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { FieldText } from '@/ui/inputs/FieldText';
import { SheetHeader } from '@/ui/overlays/SheetHeader';
import { RequestEmpty } from '@/ui/RequestView';
import { HighlightedText } from '@/ui/search/HighlightedText';
import { useTheme } from '@/ui/theme/theme';
import type { MarketTicker } from '../api';

type Props = {
  list: readonly MarketTicker[];
  /** Request that loads `list`. */
  request: RequestState<unknown>;
  /** Selected pair; empty for none. */
  value: string;
  onClose: () => void;
  onSelect: (ticker: MarketTicker) => void;
};

/** Searchable list for selecting a trading pair. */
export function CurrencyPairList({ list, request, value, onClose, onSelect }: Props) {
  const { t } = useTranslation('order');
  const { text } = useTheme();
  const [typed, setTyped] = useState('');
  const keyword = typed.trim();
  const found = list.filter(({ currencyPair }) => currencyPair.includes(keyword));
  return (
    <View style={styles.sheet}>
      <SheetHeader
        title={t('orderList.currencyPairDesc')}
        onClose={onClose}
        icon={{ size: 14, color: text.textColorSecondary }}
        titleStyle={{ fontWeight: '600', color: text.textColorPrimary }}
        style={styles.header}
      />
      <FieldBox style={styles.search}>
        <SvgIcon name="search" size={16} color={text.textColorSecondary} />
        <FieldText
          autoCapitalize="characters"
          autoCorrect={false}
          placeholder={t('orderList.currencyPairText')}
          value={typed}
          onChangeText={setTyped}
        />
        {keyword !== '' && (
          <SvgIcon
            name="close"
            size={10}
            color={text.textColorSecondary}
            label={t('components:calendar.clear')}
            onPress={() => setTyped('')}
          />
        )}
      </FieldBox>
      <FlatList
        data={found}
        keyExtractor={({ projectId, currencyPair }) => `${projectId}/${currencyPair}`}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        ListEmptyComponent={<RequestEmpty request={request} style={styles.empty} />}
        renderItem={({ item }) => (
          <CurrencyPairItem item={item} value={value} keyword={keyword} onPress={onSelect} />
        )}
      />
    </View>
  );
}

type ItemProps = {
  item: MarketTicker;
  value: string;
  keyword: string;
  onPress: (ticker: MarketTicker) => void;
};

function CurrencyPairItem({ item, value, keyword, onPress }: ItemProps) {
  const { theme, bg } = useTheme();
  const isChosen = item.currencyPair === value;
  return (
    <Touchable
      aria-selected={isChosen}
      onPress={() => onPress(item)}
      style={[
        styles.item,
        { backgroundColor: bg.bgColorSecondary },
        { borderColor: isChosen ? theme.lowColor : bg.bgColorSecondary },
      ]}
    >
      <HighlightedText bold fontSize={16} keyword={keyword} highlight={theme.lowColor}>
        {item.currencyPair}
      </HighlightedText>
      {isChosen && <SvgIcon name="selected" size={14} color={theme.lowColor} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, paddingHorizontal: 24 },
  header: { minHeight: 60 },
  search: { gap: 10 },
  list: { gap: 12, paddingVertical: 16 },
  empty: { paddingTop: 60 },
  item: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
  },
});
