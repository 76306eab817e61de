import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DaysButton } from '@/ui/calendar/DaysButton';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SlidingSearchBar } from '@/ui/search/SlidingSearchBar';

type Props = {
  title?: string;
  searchPlaceholder: string;
  /** The trimmed text; empty when the search is closed. */
  onSearch: (keyword: string) => void;
  /** The first and the last day; none when the choice was cleared. */
  onDays: (start?: Date, end?: Date) => void;
  cancelText?: string;
  children: ReactNode;
};

/** The back button, the calendar, and the margins. */
const BESIDE_SEARCH = 96;

/** A list of records that can be searched by an id, and narrowed to some days. */
export function RecordPage({ title, onDays, children, ...search }: Props) {
  const [searches, setSearches] = useState(false);
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: searches ? '' : title,
        renderRight: (
          <View style={styles.icons}>
            <SlidingSearchBar
              besideField={BESIDE_SEARCH}
              placeholder={search.searchPlaceholder}
              cancelText={search.cancelText}
              onToggle={setSearches}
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
