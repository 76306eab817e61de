import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RoundInvestDetail } from '../api';
import { formatInvestMoney } from '../shared/amounts';
import { FooterButtons } from './FooterButtons';
import { getInvestBreakdown } from './invest-breakdown';

type Props = { round: RoundInvestDetail; onAppeal: () => void };

/** Total spending of the round, with an appeal button for invalid rounds. */
export function RoundFooter({ round, onAppeal }: Props) {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  const isInvalid = round.invalidPlayer === true;
  return (
    <View style={[styles.footer, { borderTopColor: bg.bgColorSecondary }]}>
      <View style={styles.total}>
        <ThemeAppText lineHeight={22} tone="secondary" style={styles.name}>
          {t('participationDetail.invest.actualInvest')}
        </ThemeAppText>
        <ThemeAppText bold fontSize={18} lineHeight={24} style={styles.amount}>
          {`${formatInvestMoney(round.totalInvestAmount)} ${getInvestBreakdown(round).unit}`}
        </ThemeAppText>
      </View>
      {isInvalid && (
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t('participationDetail.invest.refundNoticeStart')}
          <ThemeAppText fontSize={12} lineHeight={18} tone="accent">
            {t('participationDetail.invest.refundNoticeEmphasis')}
          </ThemeAppText>
          {t('participationDetail.invest.refundNoticeEnd')}
        </ThemeAppText>
      )}
      {isInvalid && !round.complaint && (
        <FooterButtons onPress={onAppeal}>
          {t('participationDetail.invest.appealAndRefund')}
        </FooterButtons>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 16,
    borderTopWidth: 1,
  },
  total: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 0 },
  amount: { flexShrink: 1, textAlign: 'right' },
});
