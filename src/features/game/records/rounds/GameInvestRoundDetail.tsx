import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { toNumber } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { GameAvatar } from '@/features/game/GameAvatar';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { getGamePlayerRoundInvest, type RoundInvestDetail, type RoundInvestItem } from '../api';
import { formatInvestMoney } from '../shared/amounts';
import { AppealBadge } from '../shared/AppealBadge';
import { SceneryCard } from '../shared/SceneryCard';
import { formatServerTime } from '../shared/times';
import { getInvestBreakdown } from './invest-breakdown';
import { InvalidNotice } from './InvalidNotice';
import { RoundFooter } from './RoundFooter';

/** Scroll offset from which the top bar shows the game. */
const COMPACT_OFFSET = 150;

const SHADE = { colors: ['rgba(36, 42, 56, 0.5)', COLORS.box] } as const;

/** Spending of a round, with a button to appeal for a refund. */
export function GameInvestRoundDetail() {
  const { t } = useTranslation('game');
  const { push } = useStack();
  const params = useRouteParams<'GameInvestRoundDetail'>();
  const { gameIcon } = params;
  const roundId = String(params.roundId ?? '');
  const gameName = params.gameName || '-';
  const request = useRequest(() => getGamePlayerRoundInvest(roundId), [roundId], { onFocus: true });
  const round = request.data ?? undefined;
  const [isCompact, setCompact] = useState(false);

  const game = { roundId, gameName, gameIcon };
  const complaint = round?.complaint;
  const openAppeal = () =>
    push('GameInvestAppeal', {
      ...game,
      complaintStatus: complaint?.status,
      refundStatus: complaint?.refundStatus,
    });

  const label = (
    <View style={styles.label}>
      <ThemeAppText
        fontSize={12}
        lineHeight={18}
        tone="secondary"
        numberOfLines={1}
        style={styles.shrinks}
      >
        {round?.roundNo || round?.roundName || '-'}
      </ThemeAppText>
      {round?.invalidPlayer === true && (
        <Touchable disabled={!complaint} touchMargin={8} onPress={openAppeal}>
          <AppealBadge onPicture complaint={complaint} />
        </Touchable>
      )}
    </View>
  );

  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: t('participationDetail.invest.detailTitle'),
        children: isCompact && (
          <View style={styles.compact}>
            <GameAvatar uri={gameIcon} size={36} />
            <View style={styles.shrinks}>
              <ThemeAppText bold lineHeight={18} numberOfLines={1}>
                {gameName}
              </ThemeAppText>
              {label}
            </View>
          </View>
        ),
      }}
    >
      <ScrollView
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setCompact(nativeEvent.contentOffset.y > COMPACT_OFFSET)}
        contentContainerStyle={styles.content}
      >
        <SceneryCard shade={SHADE} style={styles.header}>
          <GameAvatar uri={gameIcon} size={58} />
          <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1} style={styles.game}>
            {gameName}
          </ThemeAppText>
          {label}
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {[round?.startTime, formatServerTime(round?.endTime, 'HH:mm:ss')]
              .filter(Boolean)
              .join(' - ')}
          </ThemeAppText>
        </SceneryCard>
        {round?.invalidPlayer === true && <InvalidNotice />}
        {round && <ReloadLine requests={[request]} />}
        <RequestView request={request}>{data => <Spending round={data} />}</RequestView>
      </ScrollView>
      {round && <RoundFooter round={round} onAppeal={() => push('GameInvestAppeal', game)} />}
    </SafeAreaViewPage>
  );
}

function Spending({ round }: { round: RoundInvestDetail }) {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  const { ticket, items, unit } = getInvestBreakdown(round);
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.heading}>
        <ThemeAppText
          bold
          fontSize={16}
          lineHeight={22}
          accessibilityRole="header"
          style={styles.grows}
        >
          {t('participationDetail.invest.consumptionDetails')}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t('participationDetail.invest.count', { count: toNumber(round.investCount) })}
        </ThemeAppText>
      </View>
      <Group title={t('participationDetail.recordTypes.ticket')} entries={ticket} unit={unit} />
      <Group title={t('participationDetail.recordTypes.prop')} entries={items} unit={unit} />
    </View>
  );
}

type GroupProps = { title: string; entries: readonly RoundInvestItem[]; unit: string };

function Group({ title, entries, unit }: GroupProps) {
  const { bg } = useTheme();
  if (entries.length === 0) return null;
  return (
    <View style={styles.group}>
      <ThemeAppText fontSize={12} lineHeight={18} tone="accent">
        {title}
      </ThemeAppText>
      {entries.map((entry, place) => {
        const quantity = Math.max(1, toNumber(entry.quantity));
        return (
          <View
            key={`${place}/${entry.id}`}
            style={[
              styles.entry,
              place > 0 && { borderTopWidth: 1, borderTopColor: bg.bgColorTertiary },
            ]}
          >
            <View style={styles.grows}>
              <ThemeAppText lineHeight={20}>
                {entry.itemName || entry.investTypeDesc || title}
              </ThemeAppText>
              <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
                {`${formatInvestMoney(toNumber(entry.amount) / quantity)} × ${quantity}`}
              </ThemeAppText>
            </View>
            <ThemeAppText bold lineHeight={20}>
              {`${formatInvestMoney(entry.amount)} ${entry.assetCode || unit}`}
            </ThemeAppText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 24 },
  compact: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrinks: { flexShrink: 1 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  header: { alignItems: 'center', gap: 2, paddingHorizontal: 16, paddingVertical: 20 },
  game: { marginTop: 8 },
  card: { gap: 16, padding: 16, borderRadius: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grows: { flex: 1 },
  group: { gap: 2 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
});
