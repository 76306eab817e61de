import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { toNumber, toPlainDecimal } from '@/core/formats/numbers';
import { getPowAssetDetailList, type PowLedgerRecord } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Divider } from '@/ui/decorations/Divider';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { SlidingSearchBar } from '@/ui/search/SlidingSearchBar';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { FilterChip } from '../FilterChip';
import { TextRow } from '../TextRow';
import { HeaderBackground } from './HeaderBackground';
import { typeName } from './RecordItem';
import { ValuePair } from './ValuePair';

const ALL = 'all';

/** Ledger of the user's data products. */
export function PowDetails() {
  const { t } = useTranslation('user');
  const { bg } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { showSelectSheet } = useActionSheet();
  const { dict, failed } = useSystemDict('POW_BUSINESS_TYPE');
  const [assetCode, setAssetCode] = useState('');
  const [businessType, setBusinessType] = useState<number>();
  const [isSearching, setSearching] = useState(false);

  const chooseType = () => {
    const option = (key: string, name: string, value?: number) => ({
      key,
      name,
      callback: () => setBusinessType(value),
    });
    showSelectSheet({
      title: t('pow.selectBusinessType'),
      current: String(businessType ?? ALL),
      options: [
        option(ALL, t('pow.all')),
        ...dict.map(({ label, value }) => option(String(value), label, value)),
      ],
    });
  };

  return (
    <View style={[styles.page, { backgroundColor: bg.bgColorPrimary }]}>
      <View style={{ height: top + 96 }}>
        <HeaderBackground />
        <TopNavBar
          showTopNavBar
          backgroundColor="transparent"
          title={isSearching ? '' : t('pow.detailsTitle')}
          renderRight={
            <SlidingSearchBar
              placeholder={t('pow.searchPlaceholder')}
              onToggle={setSearching}
              onSearch={setAssetCode}
              returnKeyOnly
            />
          }
        />
        <View style={styles.filters}>
          <FilterChip primary onPress={chooseType}>
            {typeName(dict, businessType ?? null) ?? t('pow.businessType')}
          </FilterChip>
        </View>
      </View>
      <PullRefreshList
        api={getPowAssetDetailList}
        params={{ assetCode, businessType }}
        contentContainerStyle={[styles.list, { paddingBottom: bottom + 16 }]}
        requests={[failed]}
        renderItem={entry => (
          <PowAssetCard item={entry} typeLabel={typeName(dict, entry.businessType) ?? '-'} />
        )}
      />
    </View>
  );
}

function PowAssetCard({ item, typeLabel }: { item: PowLedgerRecord; typeLabel: string }) {
  const { t } = useTranslation('user');
  const { bg } = useTheme();
  const change = toNumber(item.changeAmount);
  const rows = [
    ['pow.balancePow', toPlainDecimal(toNumber(item.remainingAmount))],
    ['pow.businessId', item.businessId],
    ['pow.businessDesc', item.businessDesc],
    ['pow.time', item.createTime],
  ] as const;
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <ThemeAppText bold fontSize={20} lineHeight={26}>
        {`${change > 0 ? '+' : ''}${toPlainDecimal(change)}`}
      </ThemeAppText>
      <ValuePair
        items={[
          { label: t('pow.projectName'), value: item.assetsCode || '-' },
          { label: t('pow.businessType'), value: typeLabel },
        ]}
      />
      <Divider />
      {rows.map(([label, value]) => (
        <TextRow key={label} fontSize={12} label={t(label)} value={value || '-'} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  filters: { flexDirection: 'row', paddingHorizontal: 16, paddingTop: 8 },
  list: { padding: 16, gap: 12 },
  card: { padding: 16, gap: 10, borderRadius: 16 },
});
