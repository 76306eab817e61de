import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/core/navigation/navigation';
import type { PageQuery, PageResult } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { RecordPage } from '@/media/lists/RecordPage';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SearchItem } from '@/ui/search/SearchItem';
import type { PoolLedgerFilters } from '../api';

type Texts =
  Extract<LabelKey, `project:qelPool.${string}`> extends `project:qelPool.${infer Text}`
    ? Text
    : never;

type Choice = {
  field: 'type' | 'rechargeType';
  hint: Texts;
  options: readonly { name: Texts; key: string | number }[];
};

type Filters = PoolLedgerFilters & Partial<Record<string, string | number>>;

type Props<Row extends object> = {
  texts: 'detailList' | 'rechargeList' | 'writeOffList' | 'withhold';
  // declared as a method, so that functions with narrower filter types are accepted
  api(query: PageQuery & Filters): Promise<ApiResult<PageResult<Row>>>;
  search: {
    field: 'userId' | 'rechargeUserId' | 'id';
    hint: 'searchPlaceholder' | 'recordIdSearchPlaceholder';
    /** Value without a search; by default the field is omitted. */
    none?: '';
  };
  choice?: Choice;
  renderItem: (item: Row) => ReactNode;
};

/** Ledger of a project's QEL pool. The props hold the differences between the ledgers. */
export function PoolLedger<Row extends object>(props: Props<Row>) {
  const { texts, api, search, choice, renderItem } = props;
  const { t } = useTranslation('project');
  const { showActionSheet } = useActionSheet();
  const { projectId } = useRouteParams<'QelPoolDetailList'>();
  const [filters, setFilters] = useState<Filters>({ projectId, [search.field]: search.none });
  const change = (part: Partial<Filters>) => setFilters(old => ({ ...old, ...part }));

  const choose = ({ field, options }: Choice) =>
    showActionSheet({
      description: t('qelPool.common.selectSearchCondition'),
      actions: options.map(({ name, key }) => ({ name: t(`qelPool.${name}`), key })),
      closeOnClickAction: true,
      onSelect: (_, place) => change({ [field]: options[place]?.key }),
    });
  const chosen = choice?.options.find(({ key }) => key === filters[choice.field]);

  return (
    <RecordPage
      title={t(`qelPool.${texts}.navTitle`)}
      searchPlaceholder={t(`qelPool.common.${search.hint}`)}
      cancelText={t('qelPool.common.cancel')}
      onSearch={keyword => change({ [search.field]: keyword || search.none })}
      onDays={(start, end) => change({ startTime: start?.getTime(), endTime: end?.getTime() })}
    >
      {choice && (
        <View style={styles.filters}>
          <SearchItem
            text={chosen ? t(`qelPool.${chosen.name}`) : ''}
            placeholderText={t(`qelPool.${choice.hint}`)}
            onPress={() => choose(choice)}
            onClear={() => change({ [choice.field]: undefined })}
          />
        </View>
      )}
      <PullRefreshList
        api={(query: PageQuery & Filters) => api(query)}
        params={filters}
        emptyText={t(`qelPool.${texts}.empty`)}
        contentContainerStyle={styles.list}
        renderItem={renderItem}
      />
    </RecordPage>
  );
}

const styles = StyleSheet.create({
  filters: { flexDirection: 'row', paddingHorizontal: 16, paddingBottom: 12 },
  list: { gap: 12, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 24 },
});
