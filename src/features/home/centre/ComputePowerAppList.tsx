import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toNumber } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { getComputeApplyEnterpriseList, type ComputeApplyEnterprise } from '@/features/compute/api';
import { EnterpriseList } from '@/features/compute/shared/EnterpriseList';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Loading } from '@/ui/Loading';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { RequestEmpty } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';

const SORTS = {
  recommend: 'applyEnterpriseList.recommend',
  rate: 'applyEnterpriseList.exchangeRate',
} as const;
type SortKey = keyof typeof SORTS;

const DEFAULT_SORT = { key: 'recommend' as SortKey, descending: false };

const sorted = (
  list: readonly ComputeApplyEnterprise[],
  { key, descending }: typeof DEFAULT_SORT,
) => {
  const sign = descending ? -1 : 1;
  if (key === 'recommend') return descending ? [...list].reverse() : list;
  return [...list].sort((a, b) => sign * (toNumber(a.exchangeRate) - toNumber(b.exchangeRate)));
};

/** Companies that accept applications for compute power. */
export function ComputePowerAppList() {
  const { t } = useTranslation('compute');
  const { push } = useStack();
  const { showSelectSheet } = useActionSheet();
  const [sort, setSort] = useState(DEFAULT_SORT);
  const request = useRequest(getComputeApplyEnterpriseList, [], { onFocus: true });
  useFocusEffect(resetWith(setSort));

  const known = Array.isArray(request.data) ? request.data.filter(Boolean) : [];
  const enterprises = sorted(known, sort);
  const isWaiting = request.loading && request.data === undefined;
  const chooseSort = () =>
    showSelectSheet({
      title: t('applyEnterpriseList.sortMethod'),
      current: sort.key,
      options: (Object.keys(SORTS) as SortKey[]).map(key => ({
        key,
        name: t(SORTS[key]),
        callback: () => setSort({ key, descending: false }),
      })),
    });

  return (
    <View style={styles.list}>
      <View style={styles.head}>
        <ThemeAppText fontSize={21} bold numberOfLines={1} style={styles.title}>
          {t('applyEnterpriseList.title')}
        </ThemeAppText>
        <Touchable disabled={isWaiting} touchMargin={8} onPress={chooseSort}>
          <ThemeAppText numberOfLines={1}>{t(SORTS[sort.key])}</ThemeAppText>
        </Touchable>
        <Touchable
          disabled={isWaiting}
          touchMargin={12}
          accessibilityLabel={t('common:actions.reverse')}
          onPress={() => setSort(old => ({ ...old, descending: !old.descending }))}
          style={styles.order}
        >
          <FillArrow direction="up" size={6} color={sort.descending ? FAINT : '#FFFFFF'} />
          <FillArrow direction="down" size={6} color={sort.descending ? '#FFFFFF' : FAINT} />
        </Touchable>
        <View style={styles.divider} />
        <SvgIcon
          name="search"
          size={16}
          label={t('applyEnterpriseList.placeholder')}
          onPress={() => push('ApplyEnterpriseList')}
        />
      </View>
      {isWaiting ? (
        <View style={styles.room}>
          <Loading />
        </View>
      ) : enterprises.length ? (
        <EnterpriseList
          enterprises={enterprises}
          onApply={({ id, name = '', exchangeRate }) =>
            push('Apply', {
              enterpriseId: id,
              enterpriseName: name,
              exchangeRate: exchangeRate ?? 0,
            })
          }
        />
      ) : (
        <View style={styles.room}>
          <RequestEmpty request={request} />
        </View>
      )}
    </View>
  );
}

/** Resets the sorting whenever the tab is focused. */
const resetWith = (setSort: (sort: typeof DEFAULT_SORT) => void) => () => setSort(DEFAULT_SORT);

const FAINT = 'rgba(255, 255, 255, 0.3)';

const styles = StyleSheet.create({
  list: { marginTop: 24, paddingBottom: 100 },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 16 },
  title: { flex: 1 },
  order: { marginLeft: 6, gap: 2 },
  divider: {
    width: 1,
    height: 14,
    marginHorizontal: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  room: { marginTop: 80 },
});
