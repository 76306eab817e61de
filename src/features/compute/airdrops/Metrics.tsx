import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatNumberWithUnit, type Amount } from '@/core/formats/numbers';
import type { AirdropProjectStatistics } from '@/core/navigation/routes';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';

type Value = {
  label: string;
  /** "-" if unknown. */
  value: Amount;
  unit?: string;
};

type Props = {
  values: readonly Value[];
  /** Cells per row. */
  lineSum: 2 | 3;
  numFontSize?: number;
};

/** Windows narrower than this get smaller labels. */
const NARROW_WIDTH = 360;

/** Grid of values, each below its label. */
export function MetricsGrid({ values, lineSum, numFontSize = 12 }: Props) {
  const labelSize = useWindowDimensions().width < NARROW_WIDTH ? 11 : 12;
  return (
    <View style={styles.grid}>
      {values.map(({ label, value, unit }) => (
        <View key={label} style={[styles.cell, { width: lineSum === 2 ? '50%' : '33.33%' }]}>
          <ThemeAppText fontSize={labelSize} lineHeight={16} tone="secondary" numberOfLines={1}>
            {label}
          </ThemeAppText>
          <ThemeAppText bold fontSize={numFontSize} lineHeight={numFontSize + 6} numberOfLines={1}>
            {value === '-' ? value : formatNumberWithUnit(value)}
            {unit && <ThemeAppText fontSize={numFontSize}>{` ${unit}`}</ThemeAppText>}
          </ThemeAppText>
        </View>
      ))}
    </View>
  );
}

type Figures = Partial<
  Pick<AirdropProjectStatistics, 'estimatedQelValue' | 'totalUnlockedPow' | 'lockedPow'>
>;

/** Estimated value, unlocked amount and locked amount of airdrops. */
export const useAirdropMetrics = (figures: Figures): Value[] => {
  const { t } = useTranslation('user');
  return [
    { label: t('airdrop.heldEstimate'), value: figures.estimatedQelValue, unit: 'QEL' },
    { label: t('airdrop.historicalUnlocked'), value: figures.totalUnlockedPow, unit: 'PoW' },
    { label: t('airdrop.locked'), value: figures.lockedPow, unit: 'PoW' },
  ];
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 13 },
  cell: { gap: 6, paddingRight: 4 },
});
