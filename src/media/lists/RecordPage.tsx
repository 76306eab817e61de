import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Calendar } from '@/ui/calendar/Calendar';
import { SvgIcon } from '@/ui/icons/SvgIcon';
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
  /** Closes the search when it changes: another list is on show. */
  listKey?: string;
  children: ReactNode;
};

const DATES = { zh: '选择日期', en: 'Choose dates' } as const;

/** A list of records that can be searched by an id, and narrowed to some days. */
export function RecordPage({ title, listKey, onDays, children, ...search }: Props) {
  const { language } = useTranslation();
  const [searches, setSearches] = useState(false);
  const [choosesDays, setChoosesDays] = useState(false);
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: searches ? '' : title,
        renderRight: (
          <View style={styles.icons}>
            <SlidingSearchBar
              key={listKey}
              placeholder={search.searchPlaceholder}
              cancelText={search.cancelText}
              onToggle={setSearches}
              onSearch={search.onSearch}
            />
            {!searches && (
              <SvgIcon
                name="date"
                size={20}
                label={DATES[language]}
                onPress={() => setChoosesDays(true)}
              />
            )}
          </View>
        ),
      }}
    >
      {children}
      <Calendar
        show={choosesDays}
        type="range"
        onClose={() => setChoosesDays(false)}
        onConfirm={days => {
          onDays(...(days ?? []));
          setChoosesDays(false);
        }}
      />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', alignItems: 'center', gap: 16 },
});
