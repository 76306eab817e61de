import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ReloadLine, RequestEmpty, type RequestOutcome } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useSize } from '@/ui/use-size';
import type { QelPoolQueueEntry } from '../api';
import { QueuePerson } from './QueuePerson';
import { QueuePopover } from './QueuePopover';
import { QueueTrack } from './QueueTrack';
import { SHOWN, TRACK_INSET } from './track';

type Props = {
  /** The whole queue. */
  queue: readonly QelPoolQueueEntry[];
  /** Request that loads `queue`. */
  request: RequestOutcome;
  projectId: string;
};

/** First recharges of the queue, as a bar with a legend. Tapping a block shows its amount. */
export function QelPoolRechargeQueue({ queue, request, projectId }: Props) {
  const { t } = useTranslation('project');
  const { push } = useStack();
  const { bg, primary } = useTheme();
  const [{ width: track }, measure] = useSize();
  const [selected, select] = useState<number>();
  return (
    <View
      style={styles.card}
      // a tap beside the blocks closes the popover
      onStartShouldSetResponder={() => selected !== undefined}
      onResponderRelease={() => select(undefined)}
    >
      <View style={styles.head}>
        <ThemeAppText accessibilityRole="header" bold fontSize={16}>
          {t('projectInfo.qelPool.rechargeQueue.title')}
        </ThemeAppText>
        {queue.length > 0 && (
          <Touchable
            accessibilityRole="link"
            touchMargin={12}
            onPress={() => push('RechargeQueue', { projectId })}
            style={styles.link}
          >
            <ThemeAppText color={primary}>
              {t('projectInfo.qelPool.rechargeQueue.allQueue')}
            </ThemeAppText>
            <SvgIcon name="right-arrow" size={12} color={primary} />
          </Touchable>
        )}
      </View>
      <ReloadLine requests={queue.length > 0 ? [request] : []} />
      {queue.length === 0 ? (
        <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
          <RequestEmpty
            request={request}
            emptyText={t('projectInfo.qelPool.rechargeQueue.empty')}
          />
        </View>
      ) : (
        <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
          <View onLayout={measure}>
            <QueueTrack data={queue} selectedIndex={selected} onSelect={select} />
          </View>
          <ThemeAppText fontSize={12} lineHeight={17} tone="secondary">
            {t('projectInfo.qelPool.rechargeQueue.consumeTip')}
          </ThemeAppText>
          <View style={styles.legend}>
            {queue.slice(0, SHOWN).map((entry, place) => (
              <QueuePerson
                key={entry.id}
                entry={entry}
                place={place}
                fontSize={12}
                style={[styles.person, queue.length > 1 && styles.half]}
              />
            ))}
          </View>
          {selected !== undefined && (
            <QueuePopover queue={queue} selected={selected} track={track} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, paddingTop: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  box: {
    gap: 12,
    paddingTop: 24,
    paddingHorizontal: TRACK_INSET,
    paddingBottom: 16,
    borderRadius: 16,
  },
  legend: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  person: { width: '100%' },
  half: { width: '50%', paddingRight: 8 },
});
