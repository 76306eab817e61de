import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Touchable } from '@/ui/buttons/Touchable';
import { Calendar } from '@/ui/calendar/Calendar';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SearchRow } from '@/ui/search/SearchRow';
import { ChipBar } from '@/ui/tabs/ChipBar';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getReceiveTransferRecords, getSendTransferRecords, wholesalerTransferPage } from '../api';
import { TransferRecordItem, WholesalerTransferRecordItem } from './RecordCard';
import { INSTITUTIONAL } from './TransferStatus';

type Tab = 'transfer' | 'received';
type Sender = 'wholesaler' | 'personal';

type Filters = { status?: number; search: string; startTime?: number; endTime?: number };
const ALL: Filters = { search: '' };

const PERSONAL_CHIPS = [
  ['pending', 0],
  ['waitingConfirm', 4],
  ['tradeSuccess', 2],
  ['rejected', 5],
] as const;

/** Statuses of institutions that can be chosen; the others show under "all". */
const CHOSEN = 6;

const DATES = { zh: '选择日期', en: 'Choose dates' } as const;

const LIST = { contentContainerStyle: { padding: 16, gap: 12 } };

/** What the user has sent, and what came in from people and institutions. */
export function TransferRecord() {
  const { t, language } = useTranslation('payment');
  const { primary } = useTheme();
  const { showSelectSheet } = useActionSheet();
  const [tab, setTab] = useState<Tab>(useRouteParams<'TransferRecord'>()?.initialTab ?? 'transfer');
  const [sender, setSender] = useState<Sender>('wholesaler');
  const [filters, setFilters] = useState(ALL);
  const [searches, setSearches] = useState(false);
  const [choosesDays, setChoosesDays] = useState(false);
  const isInstitutional = tab === 'received' && sender === 'wholesaler';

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

  const { search, ...rest } = filters;
  const personal = { ...rest, transferId: search, id: '' as const };
  const chips = isInstitutional
    ? INSTITUTIONAL.slice(0, CHOSEN).map(([key], value) => ({
        label: t(`transferRecord.wholesalerStatus.${key}`),
        value: value as number | undefined,
      }))
    : PERSONAL_CHIPS.map(([key, value]) => ({
        label: t(`transferRecord.status.${key}`),
        value: value as number | undefined,
      }));

  const closeSearch = () => {
    setSearches(false);
    change({ search: '' });
  };
  return (
    <SafeAreaViewPage
      showTopBgImg
      bottomInset
      topNavBarProps={{
        title: t('transferRecord.title'),
        renderRight: (
          <View style={styles.icons}>
            <SvgIcon
              name="search"
              size={20}
              label={t('common:actions.search')}
              onPress={searches ? closeSearch : () => setSearches(true)}
            />
            <SvgIcon
              name="date"
              size={20}
              label={DATES[language]}
              onPress={() => setChoosesDays(true)}
            />
          </View>
        ),
      }}
    >
      <View style={styles.head}>
        <View style={styles.bar}>
          {searches ? (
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
            items={[{ label: t('transferRecord.status.all'), value: undefined }, ...chips]}
            value={filters.status}
            onChange={status => change({ status })}
            style={styles.fill}
          />
        </View>
      </View>
      {tab === 'transfer' ? (
        <PullRefreshList
          key="sent"
          {...LIST}
          api={getSendTransferRecords}
          params={personal}
          emptyText={t('transferRecord.emptyTransfer')}
          renderItem={item => <TransferRecordItem item={item} />}
        />
      ) : isInstitutional ? (
        <PullRefreshList
          key="institutional"
          {...LIST}
          api={wholesalerTransferPage}
          params={{ ...rest, id: search, transferId: '' as const }}
          emptyText={t('transferRecord.emptyReceived')}
          renderItem={item => <WholesalerTransferRecordItem item={item} />}
        />
      ) : (
        <PullRefreshList
          key="received"
          {...LIST}
          api={getReceiveTransferRecords}
          params={personal}
          emptyText={t('transferRecord.emptyReceived')}
          renderItem={item => <TransferRecordItem type="received" item={item} />}
        />
      )}
      <Calendar
        show={choosesDays}
        type="range"
        onClose={() => setChoosesDays(false)}
        onConfirm={days => {
          const [start, end] = days ?? [];
          change({
            startTime: start && new Date(start).setHours(0, 0, 0, 0),
            endTime: end && new Date(end).setHours(23, 59, 59, 999),
          });
          setChoosesDays(false);
        }}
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
  fill: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
