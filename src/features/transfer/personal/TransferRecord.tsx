import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { DaysButton } from '@/ui/calendar/DaysButton';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SearchRow } from '@/ui/search/SearchRow';
import { ChipBar } from '@/ui/tabs/ChipBar';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { RECORD_LISTS, type Filters } from './record-lists';

type Tab = 'transfer' | 'received';
type Sender = 'wholesaler' | 'personal';

const ALL: Filters = { search: '' };

const dateOf = (time?: number) => (time === undefined ? undefined : new Date(time));

/** Sent and received transfers, with filters and a search by id. */
export function TransferRecord() {
  const { t } = useTranslation('payment');
  const { primary } = useTheme();
  const { showSelectSheet } = useActionSheet();
  const [tab, setTab] = useState<Tab>(useRouteParams<'TransferRecord'>()?.initialTab ?? 'transfer');
  const [sender, setSender] = useState<Sender>('wholesaler');
  const [filters, setFilters] = useState(ALL);
  const [isSearching, setIsSearching] = useState(false);
  const shown = tab === 'transfer' ? 'sent' : sender;
  const { List, chips, emptyText } = RECORD_LISTS[shown];

  const change = (part: Partial<Filters>) => setFilters(old => ({ ...old, ...part }));
  const chooseSender = () =>
    showSelectSheet({
      title: t('transferRecord.type.title'),
      current: sender,
      options: (['wholesaler', 'personal'] as const).map(key => ({
        key,
        name: t(`transferRecord.type.${key}`),
        callback: () => {
          setSender(key);
          setFilters(ALL);
        },
      })),
    });

  const changeDays = (start?: Date, end?: Date) =>
    change({
      startTime: start && new Date(start).setHours(0, 0, 0, 0),
      endTime: end && new Date(end).setHours(23, 59, 59, 999),
    });
  const closeSearch = () => {
    setIsSearching(false);
    change({ search: '' });
  };
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: t('transferRecord.title'),
        renderRight: (
          <View style={styles.icons}>
            <SvgIcon
              name="search"
              size={20}
              label={t('common:actions.search')}
              onPress={isSearching ? closeSearch : () => setIsSearching(true)}
            />
            <DaysButton
              days={[dateOf(filters.startTime), dateOf(filters.endTime)]}
              onDays={changeDays}
            />
          </View>
        ),
      }}
    >
      <View style={styles.head}>
        <View style={styles.bar}>
          {isSearching ? (
            <SearchRow
              placeholder={t('transferRecord.searchPlaceholder')}
              cancelText={t('transfer.userSelector.close')}
              onSearch={search => change({ search })}
              onCancel={closeSearch}
            />
          ) : (
            <NewTabs
              tabList={[
                { key: 'transfer', name: t('transferRecord.toOthersTitle') },
                { key: 'received', name: t('transferRecord.receiveTitle') },
              ]}
              value={tab}
              setValue={key => {
                setFilters(ALL);
                setTab(key);
              }}
            />
          )}
        </View>
        <View style={styles.filters}>
          {tab === 'received' && (
            <Touchable onPress={chooseSender} style={[styles.sender, { backgroundColor: primary }]}>
              <ThemeAppText fontSize={12}>{t(`transferRecord.type.${sender}`)}</ThemeAppText>
              <FillArrow direction="down" size={6} color="#FFFFFF" />
            </Touchable>
          )}
          <ChipBar
            items={[
              { label: t('transferRecord.status.all'), value: undefined },
              ...chips.map(([text, value]) => ({ label: t(`transferRecord.${text}`), value })),
            ]}
            value={filters.status}
            onChange={status => change({ status })}
            style={styles.fill}
          />
        </View>
      </View>
      <List
        key={shown}
        filters={filters}
        emptyText={t(`transferRecord.${emptyText}`)}
        contentContainerStyle={styles.list}
      />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  head: { gap: 12, paddingTop: 8 },
  bar: { height: 44, flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 16 },
  filters: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, gap: 8 },
  sender: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 14,
  },
  list: { padding: 16, gap: 12 },
  fill: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
