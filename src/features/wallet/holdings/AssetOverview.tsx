import { ScrollView, StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatTradeValue } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Empty } from '@/ui/widgets/Empty';
import { getuserAssetsList, type UserAssetRecord } from '../api';
import { colourHoldings } from './colours';
import { RingChart } from './RingChart';

const MAX_NAME_LENGTH = 15;
const shorten = (name: string | null) =>
  name && name.length > MAX_NAME_LENGTH ? `${name.slice(0, MAX_NAME_LENGTH)}...` : name || '-';

/** The user's products as a ring chart and a list. */
export function AssetOverview() {
  const { t } = useTranslation('user');
  const held = useRequest(getuserAssetsList);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('assetOverview.navTitle') }}>
      <RequestView
        request={held}
        isEmpty={() => false}
        emptyText={t('assetOverview.emptyText')}
        loadingText={t('assetOverview.loading')}
      >
        {all => (
          <Holdings
            holdings={all.filter(holding => holding && holding.assetCode !== ASSET_CODE_QEL)}
          />
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

function Holdings({ holdings }: { holdings: readonly UserAssetRecord[] }) {
  const { t } = useTranslation('user');
  const { primary } = useTheme();
  const colours = colourHoldings(holdings, primary);
  const colourOf = ({ id }: UserAssetRecord) => colours.get(id) ?? primary;
  if (!holdings.length) {
    return <Empty desc={t('assetOverview.emptyText')} style={{ marginTop: 100 }} />;
  }
  return (
    <>
      <RingChart
        label={t('assetOverview.chartName')}
        slices={holdings.map(holding => ({
          id: holding.id,
          name: holding.assetCode,
          value: Math.max(0, holding.availableAmount || 0),
          colour: colourOf(holding),
        }))}
      />
      <ScrollView contentContainerStyle={styles.list}>
        {holdings.map(holding => (
          <AssetItem key={holding.id} holding={holding} colour={colourOf(holding)} />
        ))}
      </ScrollView>
    </>
  );
}

function AssetItem({ holding, colour }: { holding: UserAssetRecord; colour: string }) {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { bg } = useTheme();
  const { assetCode, assetName } = holding;
  const figures = [
    [t('assetOverview.total'), holding.totalAmount],
    [t('assetOverview.available'), holding.availableAmount],
    [t('assetOverview.frozen'), holding.frozenAmount],
  ] as const;
  return (
    <Touchable
      onPress={() => push('AssetDetailList', { assetCode })}
      style={[styles.item, { backgroundColor: bg.bgColorSecondary }]}
    >
      <View style={styles.head}>
        <View style={[styles.square, { backgroundColor: colour }]} />
        <ThemeAppText fontSize={16} bold style={styles.name}>
          {assetName ? `${shorten(assetCode)}（${shorten(assetName)}）` : shorten(assetCode)}
        </ThemeAppText>
      </View>
      <View style={styles.figures}>
        {figures.map(([label, value]) => (
          <ThemeAppText key={label} fontSize={13} tone="secondary" style={styles.figure}>
            {`${label}：${formatTradeValue(value ?? 0)}`}
          </ThemeAppText>
        ))}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16, gap: 12 },
  item: { padding: 16, gap: 10, borderRadius: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  square: { width: 20, height: 20, borderRadius: 5 },
  name: { flexShrink: 1 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  figure: { width: '50%' },
});
