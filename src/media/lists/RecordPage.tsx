import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DaysButton } from '@/ui/calendar/DaysButton';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SlidingSearchBar } from '@/ui/search/SlidingSearchBar';

type Props = {
  title?: string;
  searchPlaceholder: string;
  /** Called with the trimmed text, or with an empty one when the search is closed. */
  onSearch: (keyword: string) => void;
  /** Called with the first and the last day, or without any when the filter is cleared. */
  onDays: (start?: Date, end?: Date) => void;
  cancelText?: string;
  children: ReactNode;
};

/** Width of the back button, the calendar button and the margins. */
const BESIDE_SEARCH = 96;

/** Page for a list of records, with a search field and a date filter in its top bar. */
export function RecordPage({ title, onDays, children, ...search }: Props) {
  const [isSearching, setIsSearching] = useState(false);
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: isSearching ? '' : title,
        renderRight: (
          <View style={styles.icons}>
            <SlidingSearchBar
              besideField={BESIDE_SEARCH}
              placeholder={search.searchPlaceholder}
              cancelText={search.cancelText}
              onToggle={setIsSearching}
              onSearch={search.onSearch}
            />
            <DaysButton onDays={onDays} />
          </View>
        ),
      }}
    >
      {children}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', alignItems: 'center', gap: 16 },
});
