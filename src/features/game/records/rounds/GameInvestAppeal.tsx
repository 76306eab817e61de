import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { isUnanswered } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getGamePlayerRoundInvest, submitGameComplaint, type RoundComplaint } from '../api';
import { formatInvestMoney } from '../shared/amounts';
import { AppealBadge } from '../shared/AppealBadge';
import { hasAppealed, isInProgress } from '../shared/appeal-state';
import { AppealAgreement } from './AppealAgreement';
import { FooterButtons } from './FooterButtons';
import { getInvestBreakdown } from './invest-breakdown';

/** Appeal form for the refund of a round, or the status of an earlier appeal. */
export function GameInvestAppeal() {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  const { goBack } = useStack();
  const { ToastSuccess, ToastFail } = useToast();
  const params = useRouteParams<'GameInvestAppeal'>();
  const roundId = String(params.roundId ?? '');
  const request = useRequest(() => getGamePlayerRoundInvest(roundId), [roundId], { onFocus: true });
  const round = request.data;
  const [agreed, setAgreed] = useState(true);

  const complaint: RoundComplaint = round
    ? (round.complaint ?? {})
    : { status: params.complaintStatus, refundStatus: params.refundStatus };
  const isAppealed = hasAppealed(complaint);
  const canAppeal = round?.invalidPlayer === true && !round.complaint && !request.error;

  const submit = useAction(async () => {
    if (!canAppeal || !agreed) return undefined;
    const reason = t('participationDetail.invest.appealReason');
    const [error] = await carryOut(
      quiet => submitGameComplaint({ roundId, reason }, quiet),
      async quiet => Boolean((await getGamePlayerRoundInvest(roundId, quiet))[1]?.complaint),
    );
    if (error) {
      // the appeal may have been submitted on another device
      void request.reload();
      if (!isUnanswered(error)) ToastFail(t('participationDetail.invest.submitFailed'));
      return undefined;
    }
    ToastSuccess(t('participationDetail.invest.submitSuccess'));
    return goBack();
  });

  const card = [styles.card, { backgroundColor: bg.bgColorSecondary }];
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: t(
          isAppealed
            ? 'participationDetail.invest.appealTitle'
            : 'participationDetail.invest.confirmTitle',
        ),
      }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <View style={card}>
          <View style={styles.heading}>
            <ThemeAppText
              bold
              fontSize={16}
              lineHeight={22}
              accessibilityRole="header"
              style={styles.grows}
            >
              {t('participationDetail.invest.appealForm')}
            </ThemeAppText>
            {isAppealed && <AppealBadge complaint={complaint} />}
          </View>
          <InfoRow label={t('participationDetail.invest.relatedGame')} value={params.gameName} />
          <InfoRow label={t('participationDetail.invest.roundId')} value={roundId} />
          <InfoRow label={t('participationDetail.invest.investTime')} value={round?.startTime} />
          <InfoRow
            label={t('participationDetail.invest.decisionReason')}
            value={complaint.reason}
          />
        </View>
        <View style={card}>
          <RequestView request={request}>
            {data => (
              <>
                <ReloadLine requests={[request]} style={styles.reload} />
                <Refund
                  roundId={roundId}
                  total={data.totalInvestAmount}
                  {...getInvestBreakdown(data)}
                />
              </>
            )}
          </RequestView>
        </View>
        {(!isAppealed || isInProgress(complaint)) && <ProcessingNotice />}
        {!isAppealed && <AppealAgreement {...{ roundId, agreed }} onAgree={setAgreed} />}
      </ScrollView>
      {!isAppealed && (
        <View style={[styles.footer, { borderTopColor: bg.bgColorSecondary }]}>
          <FooterButtons
            loading={submit.busy}
            disabled={!canAppeal || !agreed}
            onPress={submit.run}
          >
            {t('participationDetail.invest.confirmSubmit')}
          </FooterButtons>
        </View>
      )}
    </SafeAreaViewPage>
  );
}

function InfoRow({ label, value }: { label: string; value?: string | null }) {
  return (
    <View style={styles.row}>
      <ThemeAppText lineHeight={20} tone="secondary" style={styles.name}>
        {label}
      </ThemeAppText>
      <ThemeAppText lineHeight={20} numberOfLines={1} style={styles.value}>
        {value || '-'}
      </ThemeAppText>
    </View>
  );
}

type RefundProps = ReturnType<typeof getInvestBreakdown> & {
  roundId: string;
  total: Parameters<typeof formatInvestMoney>[0];
};

/** Refundable total with its parts. */
function Refund({ roundId, total, ticketAmount, itemAmount, unit }: RefundProps) {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  const line = <View style={[styles.line, { backgroundColor: bg.bgColorTertiary }]} />;
  const part = (label: string, amount: number) => (
    <ThemeAppText lineHeight={20} tone="secondary">
      {`${label} ${formatInvestMoney(amount)} ${unit}`}
    </ThemeAppText>
  );
  return (
    <>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.centred}>
        {t('participationDetail.invest.refundableTotal')}
      </ThemeAppText>
      <ThemeAppText bold fontSize={28} lineHeight={36} style={styles.centred}>
        {`${formatInvestMoney(total)} ${unit}`}
      </ThemeAppText>
      {line}
      <ThemeAppText bold lineHeight={20}>
        {t('participationDetail.invest.breakdown', { roundId })}
      </ThemeAppText>
      {part(t('participationDetail.invest.ticketExpense'), ticketAmount)}
      {part(t('participationDetail.invest.itemExpense'), itemAmount)}
      {line}
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {t('participationDetail.invest.singleRoundNote')}
      </ThemeAppText>
    </>
  );
}

function ProcessingNotice() {
  const { t } = useTranslation('game');
  return (
    <View style={styles.notice}>
      <SvgIcon name="authCenterTips" size={16} color="#FFB800" />
      <ThemeAppText fontSize={12} lineHeight={18} style={styles.grows}>
        {t('participationDetail.invest.processingNotice')}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 24 },
  card: { gap: 12, padding: 16, borderRadius: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 4 },
  grows: { flex: 1 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 0 },
  value: { flexShrink: 1, maxWidth: '66%', textAlign: 'right' },
  reload: { justifyContent: 'center' },
  centred: { textAlign: 'center' },
  line: { height: 1 },
  notice: {
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(253, 236, 124, 0.12)',
  },
  footer: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 16, borderTopWidth: 1 },
});
