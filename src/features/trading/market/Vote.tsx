import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import {
  getAssetSentimentStats,
  supportAssetSentiment,
  type AssetSentimentStats,
} from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { useSize } from '@/ui/use-size';
import { fittingSize } from '@/ui/fitting-size';
import { VotePicture } from './VotePicture';

const BULLISH = 1;
const BEARISH = 2;

const HEIGHT = 36;
const RADIUS = 12;
const NOTCH = 6;
/** Widths within a label: margin to the end of the bar, picture, gap between picture and text. */
const MARGIN = 10;
const PICTURE_WIDTH = 38;
const GAP = 4;
const MOVE = { duration: 500, easing: Easing.out(Easing.cubic) };

type Stats = AssetSentimentStats | null | undefined;

const voteCount = (stats: Stats) => Number(stats?.totalCount) || 0;

/** Bar with the shares of bullish and bearish votes on a product. Tapping it casts a vote. */
export function Vote({ projectId, assetCode }: { projectId: string; assetCode: string }) {
  const { t } = useTranslation('trade');
  const { ToastSuccess, ToastFail } = useToast();
  const { showActionSheet } = useActionSheet();
  const stats = useRequest(
    () => getAssetSentimentStats({ projectId, assetCode }),
    [projectId, assetCode],
    { when: Boolean(projectId && assetCode) },
  );
  const { data } = stats;
  const share = voteCount(data) > 0 ? Number(data?.bullishRate) || 0 : 50;

  const vote = useAction(async (sentimentType: 1 | 2) => {
    if (data?.userSentimentType === sentimentType) return;
    const product = { projectId, assetCode };
    const [error] = await carryOut(
      quiet => supportAssetSentiment({ ...product, sentimentType }, quiet),
      async quiet =>
        (await getAssetSentimentStats(product, quiet))[1]?.userSentimentType === sentimentType,
    );
    if (!error) ToastSuccess(t('market.vote.success'));
    if (!error?.isUnsent) void stats.reload();
  });
  const chooseSide = () => {
    if (data?.userSentimentType) return ToastFail(t('market.vote.voted'));
    showActionSheet({
      description: t('market.vote.choose'),
      actions: [
        { name: t('market.vote.bullish'), key: BULLISH },
        { name: t('market.vote.bearish'), key: BEARISH },
      ],
      closeOnClickAction: true,
      onSelect: ({ key }) => void vote.run(key === BULLISH ? BULLISH : BEARISH),
    });
  };

  const [{ width }, measure] = useSize();
  return (
    <View style={styles.block}>
      <ThemeAppText bold fontSize={16} lineHeight={22}>
        {t('market.vote.title')}
      </ThemeAppText>
      <Touchable onPress={chooseSide} onLayout={measure} style={styles.bar}>
        <Split share={share} />
        <View style={styles.labels}>
          {share > 0 && <VoteItem type="bullish" data={data} room={(width * share) / 100} />}
          {share < 100 && (
            <VoteItem type="bearish" data={data} room={(width * (100 - share)) / 100} />
          )}
        </View>
      </Touchable>
      <ReloadLine requests={[stats]} />
    </View>
  );
}

/** The two parts of the bar, with a slanted gap between them. */
function Split({ share }: { share: number }) {
  const shown = useSharedValue(50);
  useEffect(() => shown.set(withTiming(share, MOVE)), [share, shown]);

  const bullish = useAnimatedStyle(() => {
    const end = shown.get() === 100 ? RADIUS : 0;
    const width = Math.min(Math.max(shown.get(), 0), 100);
    return { width: `${width}%`, borderTopRightRadius: end, borderBottomRightRadius: end };
  });
  const bearish = useAnimatedStyle(() => {
    const end = shown.get() === 0 ? RADIUS : 0;
    const width = Math.min(Math.max(100 - shown.get(), 0), 100);
    return { width: `${width}%`, borderTopLeftRadius: end, borderBottomLeftRadius: end };
  });
  return (
    <View style={styles.split}>
      <Animated.View style={[styles.bullish, bullish]}>
        {share < 100 && <Notch path={`M6 0V${HEIGHT}H0Z`} side="right" />}
      </Animated.View>
      <Animated.View style={[styles.bearish, bearish]}>
        {share > 0 && <Notch path={`M0 0H6L0 ${HEIGHT}Z`} side="left" />}
      </Animated.View>
    </View>
  );
}

function Notch({ path, side }: { path: string; side: 'left' | 'right' }) {
  return (
    <Svg width={NOTCH} height={HEIGHT} style={[styles.notch, { [side]: 0 }]} aria-hidden>
      <Path d={path} fill="#141826" />
    </Svg>
  );
}

/** Below this percentage, a side has no room for its picture. */
const MIN_RATE_WITH_PICTURE = 40;

type ItemProps = {
  type: 'bullish' | 'bearish';
  data: Stats;
  /** Width of this side of the bar. */
  room: number;
};

function VoteItem({ type, data, room }: ItemProps) {
  const { t } = useTranslation('trade');
  const isBull = type === 'bullish';
  const rate = (isBull ? data?.bullishRate : data?.bearishRate) ?? 0;
  const isVoted = voteCount(data) > 0;
  const word = t(isBull ? 'market.vote.bullish' : 'market.vote.bearish');
  const label = isVoted ? `${word}${rate}%` : word;
  const hasPicture = !isVoted || rate >= MIN_RATE_WITH_PICTURE;
  const reservedWidth = MARGIN + (hasPicture ? PICTURE_WIDTH + GAP : 0) + NOTCH;
  return (
    <View style={[styles.item, isBull ? styles.atLeft : styles.atRight]}>
      {hasPicture && <VotePicture type={type} />}
      <ThemeAppText
        bold
        tone="inverse"
        fontSize={room > 0 ? fittingSize(label, room - reservedWidth, 14) : 14}
        lineHeight={HEIGHT}
        numberOfLines={1}
      >
        {label}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 20, marginTop: 24, paddingHorizontal: 24 },
  bar: { height: HEIGHT },
  split: { flexDirection: 'row', height: HEIGHT },
  bullish: {
    height: HEIGHT,
    overflow: 'hidden',
    backgroundColor: COLORS.red,
    borderTopLeftRadius: RADIUS,
    borderBottomLeftRadius: RADIUS,
  },
  bearish: {
    height: HEIGHT,
    overflow: 'hidden',
    backgroundColor: '#3BA7E4',
    borderTopRightRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
  },
  notch: { position: 'absolute', top: 0 },
  labels: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  item: { position: 'absolute', bottom: 0, height: 44, alignItems: 'flex-end', gap: GAP },
  atLeft: { left: MARGIN, flexDirection: 'row' },
  atRight: { right: MARGIN, flexDirection: 'row-reverse' },
});
