import { ScrollView, StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import type { Amount } from '@/core/formats/numbers';
import type { RequestState } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { pressAmountKey } from '@/ui/inputs/amount-keys';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { ReloadLine, type RequestOutcome } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { ActionButton, DISABLED_COLOR } from '../parts/ActionBar';
import { SolidBasePopup } from '../parts/SolidBasePopup';
import { AMOUNT_LIMITS, hasLimit, missingText } from './amount';
import { ParticipationNoticePopup } from './ParticipationNoticePopup';
import { useInvestment } from './use-investment';

type Props = {
  visible: boolean;
  color?: string;
  onClose: () => void;
  title?: string;
  /** Name of the roadmap or task. */
  displayName?: string | null;
  fundraisingEndTime?: string | null;
  remainingText?: string | null;
  /** Percent. */
  progressRate?: Amount;
  /** Request for the QEL that the user can invest. */
  balance: RequestState<number>;
  /** Request for the roadmap, with the progress of its fundraising. */
  roadmap: RequestOutcome;
  roadmapId: string;
  /** Set for an investment in a task of the roadmap. */
  subTaskId?: string;
  onSuccess: () => void;
  onFailure: () => void;
};

/** Sheet for investing QEL in a roadmap or in one of its tasks. */
export function InvestedPopup(props: Props) {
  const { visible, color = '#885BFF', balance, onClose } = props;
  const { t, text, language } = useTranslation('project');
  const { bg } = useTheme();
  const investment = useInvestment({ ...props, availableBalance: balance.data ?? 0 });
  const { amount, setAmount, limit, enabled, confirm } = investment;
  const close = () => {
    investment.leave();
    onClose();
  };
  return (
    <>
      <SolidBasePopup
        visible={visible}
        onClose={close}
        title={props.title ?? t('projectInfo.investment.title')}
      >
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          <ThemeAppText bold fontSize={16} lineHeight={22}>
            {props.displayName}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {t('projectInfo.investment.endTime', { time: props.fundraisingEndTime ?? '-' })}{' '}
            <ThemeAppText fontSize={12} lineHeight={18} color={color}>
              {props.remainingText}
            </ThemeAppText>
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {t('projectInfo.investment.remaining')}
            <ThemeAppText fontSize={12} lineHeight={18} color={color}>
              {missingText(props.progressRate)}
            </ThemeAppText>
          </ThemeAppText>
          <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
            <ThemeAppText tone="secondary">{t('projectInfo.rechargePopup.total')}</ThemeAppText>
            <ThemeAppText
              bold={amount !== ''}
              fontSize={amount ? 20 : 14}
              color={amount ? undefined : 'rgba(233, 232, 235, 0.3)'}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.amount}
            >
              {amount || t('projectInfo.rechargePopup.inputPlaceholder')}
            </ThemeAppText>
            <ThemeAppText>{ASSET_CODE_QEL}</ThemeAppText>
          </View>
          <View style={styles.limits}>
            <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
              {text('payment:rechargeIAP.availableBalance')}
              {language === 'en' && ' '}
              {balance.data ?? '-'}
            </ThemeAppText>
            {hasLimit(limit) && (
              <ThemeAppText fontSize={12} lineHeight={18} color="#FF8A00" style={styles.quota}>
                {t('projectInfo.investment.availableQuota', { quota: limit })}
              </ThemeAppText>
            )}
          </View>
          <ReloadLine requests={[props.roadmap, balance, ...investment.terms]} />
          <View style={styles.row}>
            <ActionButton
              color={enabled ? color : DISABLED_COLOR}
              disabled={!enabled}
              onPress={confirm}
            >
              {t('projectInfo.investment.confirmInvestmentButton')}
            </ActionButton>
          </View>
        </ScrollView>
        <DigitPad
          pad="amountInSheet"
          onKey={key => setAmount(old => pressAmountKey(old, key, AMOUNT_LIMITS))}
          confirm={{
            label: t('projectInfo.investment.confirm'),
            color,
            disabled: !enabled,
            onPress: confirm,
          }}
        />
      </SolidBasePopup>
      <ParticipationNoticePopup
        visible={investment.noticeVisible}
        color={color}
        submitting={investment.submitting}
        onClose={investment.refuse}
        onConfirm={investment.accept}
      />
    </>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 52,
    paddingHorizontal: 16,
    borderRadius: 12,
  },
  amount: { flex: 1, textAlign: 'right' },
  limits: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  quota: { flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
  row: { flexDirection: 'row', marginTop: 4 },
});
