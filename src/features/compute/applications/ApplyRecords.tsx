import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefreshReceiver } from '@/core/events';
import { useStack } from '@/core/navigation/navigation';
import { useRowReload } from '@/media/lists/use-row-reload';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ChipBar } from '@/ui/tabs/ChipBar';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { getComputeApplyRecordList } from '../api';
import { useComputeApplyStatus } from './application-status';
import { ApplyRecordCard } from './ApplyRecordCard';
import { FilterPopup, NO_FILTERS } from './FilterPopup';
import { useCancelApplication } from './use-cancel-application';

/** The user's applications, filtered by status and other criteria. */
export function ApplyRecords() {
  const { t } = useTranslation('compute');
  const { bg } = useTheme();
  const { push } = useStack();
  const { statusList } = useComputeApplyStatus();
  const [filters, setFilters] = useState(NO_FILTERS);
  const [showsFilters, setShowsFilters] = useState(false);
  const { list, reload } = useRowReload(getComputeApplyRecordList);

  useRefreshReceiver('updateComputeApplyRecord', ({ id, status }) => {
    if (status === undefined) return void reload(id);
    list.current?.setData(rows => rows.map(row => (row.id === id ? { ...row, status } : row)));
  });
  const cancel = useCancelApplication();

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('applyRecords.pageTitle') }}>
      <View style={styles.bar}>
        <View style={styles.chips}>
          <ChipBar
            items={statusList}
            value={filters.status}
            onChange={status => setFilters(old => ({ ...old, status }))}
            color={bg.bgColorTertiary}
            contentStyle={styles.content}
          />
          <LinearGradient
            colors={['rgba(20, 24, 38, 0)', COLORS.page]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            pointerEvents="none"
            style={styles.fade}
          />
        </View>
        <SvgIcon
          name="filter"
          size={20}
          color="#afafaf"
          label={t('applyRecords.filter.title')}
          onPress={() => setShowsFilters(true)}
        />
      </View>
      <PullRefreshList
        ref={list}
        api={getComputeApplyRecordList}
        params={filters}
        contentContainerStyle={styles.list}
        renderItem={record => (
          <ApplyRecordCard
            record={record}
            onPress={() => push('ApplyDetail', { id: record.id })}
            onCancel={() => cancel(record.id)}
            onViewRecords={() => push('TransferRecord', { initialTab: 'received' })}
          />
        )}
      />
      <FilterPopup
        visible={showsFilters}
        filters={filters}
        onClose={() => setShowsFilters(false)}
        onApply={setFilters}
      />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 16, paddingTop: 8 },
  chips: { flex: 1 },
  /** Lets the last chip scroll out from under the fade. */
  content: { paddingRight: 40 },
  fade: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 40 },
  list: { padding: 16, gap: 12 },
});
