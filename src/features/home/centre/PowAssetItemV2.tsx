import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatAmount } from '@/core/formats/numbers';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { PricePercent } from '@/ui/widgets/PricePercent';
import type { AssetTab, ShownAmounts } from './asset-filters';
import type { MergedAssetItem } from './merge-holdings';

type Props = { item: MergedAssetItem; tab: AssetTab; rightFilter: ShownAmounts };

export function PowAssetItemV2({ item, tab, rightFilter }: Props) {
  const { t } = useTranslation('compute');
  const { push } = useStack();
  const { assetCode, projectId } = item;
  return (
    <Touchable
      accessibilityRole={projectId ? 'link' : 'text'}
      disabled={!projectId}
      onPress={() =>
        projectId &&
        push('ProjectInfo', { projectId, currencyPair: `${assetCode}/${ASSET_CODE_QEL}` })
      }
      style={styles.item}
    >
      <MinioFile uri={item.assetIcon} width={58} height={58} containerStyle={styles.icon} />
      <View style={styles.names}>
        <ThemeAppText fontSize={16} bold numberOfLines={1}>
          {item.assetCode || t('status.unissued')}
        </ThemeAppText>
        <ThemeAppText fontSize={12} numberOfLines={1}>
          {item.assetName || '-'}
        </ThemeAppText>
      </View>
      <View style={styles.figures}>
        <Amounts {...{ item, tab, rightFilter }} />
      </View>
    </Touchable>
  );
}

function Amounts({ item, tab, rightFilter }: Props) {
  const { assetCode, hasTrading } = item;
  const main = (text: string | number) => (
    <ThemeAppText fontSize={16} bold numberOfLines={1}>
      {text}
    </ThemeAppText>
  );
  if (tab === 'preOrder') return main(item.preOrderAmount);
  if (rightFilter === 'marketValue') {
    if (!hasTrading) return <UnissuedBadge />;
    return (
      <>
        {main(
          item.valueInQel ? `${item.valueInQel} QEL` : formatAmount(item.combinedAvailableAmount),
        )}
        <PricePercent percent={item.priceChangePercent} fontSize={12} />
      </>
    );
  }
  const [first, second] =
    rightFilter === 'circulatingOriginal'
      ? [item.tradingTotalAmount, item.assetTotalAmount]
      : {
          assetsTotal: [item.combinedAvailableAmount, item.combinedTotalAmount],
          personal: [item.assetAvailableAmount, item.assetTotalAmount],
          trading: [item.tradingAvailableAmount, item.tradingTotalAmount],
        }[tab];
  return (
    <>
      {hasTrading ? main(`${formatAmount(first ?? 0)} ${assetCode}`) : <UnissuedBadge />}
      <ThemeAppText fontSize={12} tone="secondary" numberOfLines={1}>
        {`${formatAmount(second ?? 0)} ${assetCode}`}
      </ThemeAppText>
    </>
  );
}

function UnissuedBadge() {
  const { t } = useTranslation('compute');
  return (
    <View style={styles.badge}>
      <ThemeAppText fontSize={10} tone="secondary">
        {t('status.unissued')}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 16 },
  icon: { borderRadius: 8, overflow: 'hidden' },
  names: { flex: 1, gap: 6 },
  figures: { flexShrink: 1, alignItems: 'flex-end', gap: 6 },
  badge: {
    borderWidth: 1,
    borderColor: '#333333',
    borderRadius: 10,
    paddingHorizontal: 8,
    paddingVertical: 2,
  },
});
