import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatTradeValue } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { QelPoolQueueEntry } from '../api';
import type { Cascade } from './cascade';
import { colourAt } from './queue-colours';

const easing = Easing.out(Easing.cubic);

type Props = {
  item: QelPoolQueueEntry;
  index: number;
  /** Largest recharge in the queue, whose bar fills the row. */
  maxAmount: number;
  /** Marks the user's first recharge. */
  isUser: boolean;
  cascade: Cascade;
};

export function QueueItem({ item, index, maxAmount, isUser, cascade }: Props) {
  const { t } = useTranslation('project');
  const { bg } = useTheme();
  const colour = colourAt(index);
  const share = maxAmount > 0 ? Math.min((Number(item.totalAmount) || 0) / maxAmount, 1) : 0;
  return (
    <View style={[styles.row, isUser && { backgroundColor: bg.bgColorPrimary }]}>
      <View style={[styles.place, { backgroundColor: `${colour}20` }]}>
        <ThemeAppText bold color={colour} fontSize={item.seqNo > 999 ? 11 : 14}>
          {item.seqNo}
        </ThemeAppText>
      </View>
      <View style={styles.words}>
        <ThemeAppText bold fontSize={18} lineHeight={24} numberOfLines={1}>
          {formatTradeValue(item.remainingAmount ?? undefined)}
          <ThemeAppText bold>{` ${ASSET_CODE_QEL}`}</ThemeAppText>
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={17} tone="secondary" numberOfLines={1}>
          {`${item.rechargeUserId}(${item.rechargeNickname || '--'})`}
        </ThemeAppText>
        <Bar id={item.id} index={index} share={share} colour={colour} cascade={cascade} />
      </View>
      {isUser && (
        <View style={styles.badge}>
          <ThemeAppText fontSize={10} lineHeight={14} color={colour}>
            {t('rechargeQueue.myRecharge')}
          </ThemeAppText>
        </View>
      )}
    </View>
  );
}

type BarProps = { id: string; index: number; share: number; colour: string; cascade: Cascade };

/** Size of the recharge relative to the largest one in the queue. */
function Bar({ id, index, share, colour, cascade }: BarProps) {
  const length = useSharedValue(0);
  /** Id of the entry shown before: the list reuses rows for other entries. */
  const shown = useRef<string>(undefined);
  useEffect(() => {
    if (shown.current === id) {
      length.set(withTiming(share, { duration: 500, easing }));
      return;
    }
    shown.current = id;
    const delay = cascade(id, index);
    if (delay === undefined) {
      length.set(share);
      return;
    }
    length.set(0);
    length.set(withDelay(delay, withTiming(share, { duration: 800, easing })));
  }, [id, index, share, length, cascade]);
  const bar = useAnimatedStyle(() => ({ width: `${length.get() * 100}%` }));
  return <Animated.View style={[styles.bar, { backgroundColor: colour }, bar]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 12 },
  place: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  words: { flex: 1, gap: 4 },
  bar: { height: 6, marginTop: 2, borderRadius: 3 },
  badge: {
    position: 'absolute',
    top: 8,
    right: 8,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: '#885BFF4A',
  },
});
