import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import type { RequestState } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import { TokenPicture, useIsNarrow } from './TokenPicture';

/** Large balances use a smaller font, so that they don't overlap the coin. */
const fontSizeOf = (total = 0) => (total < 1_000_000 ? 32 : total < 1_000_000_000 ? 24 : 18);

type Props = {
  total?: number;
  available?: number;
  /** Request that loads the balance. */
  request: RequestState<unknown>;
};

export function AccountBalance({ total, available, request }: Props) {
  const isNarrow = useIsNarrow();
  const { t } = useTranslation('payment');
  const { text } = useTheme();
  const textStyle = { color: text.textColorPrimary, fontWeight: 'bold' } as const;
  return (
    <RadialGradientCard containerStyle={styles.card}>
      <TokenPicture size={isNarrow ? 56 : 84} style={styles.coin} />
      <ThemeAppText fontSize={18} bold>
        {t('rechargeIAP.accountBalance')}
      </ThemeAppText>
      <View style={styles.row}>
        <RollingNumber
          value={total ?? '-'}
          useGrouping
          toFixed={2}
          fontSize={fontSizeOf(total)}
          textStyle={textStyle}
        />
        <ThemeAppText fontSize={16} bold>
          {ASSET_CODE_QEL}
        </ThemeAppText>
      </View>
      {available === undefined || request.error ? (
        <ReloadLine requests={[request]} />
      ) : (
        <View style={styles.row}>
          <ThemeAppText fontSize={12} bold>
            {t('rechargeIAP.availableBalance')}
          </ThemeAppText>
          <RollingNumber
            value={available}
            useGrouping
            toFixed={2}
            fontSize={14}
            textStyle={textStyle}
          />
        </View>
      )}
    </RadialGradientCard>
  );
}

const styles = StyleSheet.create({
  card: { height: 170, padding: 20, gap: 12, borderRadius: 16 },
  coin: { position: 'absolute', top: 10, right: 14 },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
});
