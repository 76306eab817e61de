import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatWithThousands, toFixedTrim } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { QelPoolQueueEntry } from '../api';
import { QueuePerson } from './QueuePerson';
import { blocksOf, MORE_WIDTH, popoverPlace, SHOWN } from './track';

const WIDTH = 140;
const FADE_MS = 200;

const amountOf = ({ remainingAmount }: QelPoolQueueEntry) => {
  const amount = Number(remainingAmount ?? NaN);
  return Number.isFinite(amount) ? formatWithThousands(toFixedTrim(amount, 3)) : '-';
};

type Props = {
  queue: readonly QelPoolQueueEntry[];
  selected: number;
  /** Width of the track. */
  track: number;
};

/** Popover above the selected block, with the remaining amount and the user. */
export function QueuePopover({ queue, selected, track }: Props) {
  const { bg } = useTheme();
  const { width: window } = useWindowDimensions();
  const shown = queue.slice(0, SHOWN).map(({ remainingAmount }) => remainingAmount);
  const blocks = blocksOf(shown, queue.length > SHOWN ? track - MORE_WIDTH : track);
  const [entry, block] = [queue[selected], blocks[selected]];
  if (!entry || !block || track <= 0) return null;
  const { left, arrow } = popoverPlace(block, { track, popover: WIDTH, window });
  return (
    <Animated.View
      pointerEvents="none"
      entering={FadeIn.duration(FADE_MS)}
      exiting={FadeOut.duration(FADE_MS)}
      style={[styles.place, { left }]}
    >
      <View style={[styles.body, { backgroundColor: bg.bgColorTertiary }]}>
        <ThemeAppText bold lineHeight={18} numberOfLines={1} adjustsFontSizeToFit>
          {amountOf(entry)}
          <ThemeAppText fontSize={10}>{` ${ASSET_CODE_QEL}`}</ThemeAppText>
        </ThemeAppText>
        <QueuePerson entry={entry} place={selected} fontSize={10} />
      </View>
      <Svg width={12} height={6} style={{ marginLeft: arrow }} aria-hidden>
        <Path d="M0 0H12L6 6Z" fill={bg.bgColorTertiary} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: -44, width: WIDTH, zIndex: 2 },
  body: {
    height: 54,
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 10,
    borderRadius: 8,
    boxShadow: '0 6px 16px rgba(0, 0, 0, 0.4)',
  },
});
