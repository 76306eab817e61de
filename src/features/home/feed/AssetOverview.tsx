import { StyleSheet, View } from 'react-native';
import { toNumber } from '@/core/formats/numbers';
import type { RequestState } from '@/core/hooks/use-request';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import { ProfitChart } from './ProfitChart';

type Props = {
  assetProfitList: readonly { cumulativeProfit: number }[];
  /** Total assets in QEL; undefined until loaded. */
  amount?: number;
  /** Request that loads the amount. */
  request: RequestState<unknown>;
  isShowAmount: boolean;
};

export function AssetOverview({ assetProfitList, amount, request, isShowAmount }: Props) {
  const { text } = useTheme();
  return (
    <>
      <ProfitChart
        profits={assetProfitList.map(({ cumulativeProfit }) => toNumber(cumulativeProfit))}
      />
      <View style={styles.row}>
        {isShowAmount ? (
          <>
            <RollingNumber
              value={amount ?? '-'}
              useGrouping
              toFixed={2}
              fontSize={32}
              lineHeight={36}
              textStyle={{ fontWeight: 'bold', color: text.textColorPrimary }}
            />
            <ThemeAppText fontSize={16} bold style={styles.unit}>
              QEL
            </ThemeAppText>
          </>
        ) : (
          <ThemeAppText fontSize={32} bold lineHeight={42}>
            ***
          </ThemeAppText>
        )}
      </View>
      {isShowAmount && <ReloadLine requests={[request]} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { height: 36, flexDirection: 'row', alignItems: 'flex-end' },
  unit: { marginLeft: 4, marginBottom: 4 },
});
