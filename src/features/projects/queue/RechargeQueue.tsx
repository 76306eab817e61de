import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import type { ApiResult } from '@/core/request/result';
import { isDefined } from '@/core/type-guards';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { qelPoolRechargeQueue, type QelPoolQueueEntry } from '../api';
import { createCascade } from './cascade';
import { QueueHeader } from './QueueHeader';
import { QueueItem } from './QueueItem';

/** A response without entries is an empty queue. */
const readQueue = async (projectId: string): Promise<ApiResult<QelPoolQueueEntry[]>> => {
  const [failure, entries] = await qelPoolRechargeQueue(projectId);
  if (failure) return [failure, undefined];
  return [null, Array.isArray(entries) ? entries.filter(isDefined) : []];
};

/** All recharges of a pool, in the order in which they are used. */
export function RechargeQueue() {
  const { t } = useTranslation('project');
  const { projectId = '' } = useRouteParams<'RechargeQueue'>();
  const queue = useRequest(() => readQueue(projectId), [projectId], { when: projectId !== '' });
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('rechargeQueue.navTitle') }}>
      <RequestView request={queue} isEmpty={() => false}>
        {entries => <Queue queue={entries} />}
      </RequestView>
    </SafeAreaViewPage>
  );
}

function Queue({ queue }: { queue: readonly QelPoolQueueEntry[] }) {
  const { t } = useTranslation('project');
  const { bg } = useTheme();
  const userId = useUserInfo(state => state.user?.id);
  const [cascade] = useState(createCascade);
  const isOwn = ({ rechargeUserId }: QelPoolQueueEntry) =>
    userId !== undefined && rechargeUserId === userId;
  const earliest = queue.findIndex(isOwn);
  const maxAmount = Math.max(0, ...queue.map(({ totalAmount }) => Number(totalAmount) || 0));
  return (
    <View style={styles.page}>
      <QueueHeader count={queue.filter(isOwn).length} earliest={earliest} />
      <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
        <FlashList
          data={queue}
          keyExtractor={({ id }) => id}
          extraData={userId}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.rows}
          renderItem={({ item, index }) => (
            <QueueItem
              item={item}
              index={index}
              maxAmount={maxAmount}
              isUser={index === earliest}
              cascade={cascade}
            />
          )}
        />
      </View>
      <ThemeAppText fontSize={12} lineHeight={17} tone="tertiary" style={styles.tip}>
        {t('rechargeQueue.footerTip')}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 12, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 12 },
  card: { flex: 1, borderRadius: 16, overflow: 'hidden' },
  rows: { padding: 8 },
  tip: { textAlign: 'center' },
});
