import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { recordsOf, type PageResult } from '@/core/request/pages';
import { getUserPage, type FoundUser } from '@/features/account/api';
import { UserFollowStatus } from '@/features/account/shared/UserFollowStatus';
import { useTranslation } from '@/localisation/i18n';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { Touchable } from '@/ui/buttons/Touchable';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Empty } from '@/ui/widgets/Empty';
import { LoadMoreStatus } from './LoadMoreFooter';
import { RefreshFlatList } from './RefreshFlatList';

/** `RefreshFlatList` has Chinese texts by default. */
const FOOTER = {
  zh: {},
  en: {
    loadingText: 'Loading more',
    noMoreText: 'No more data',
    errorText: 'Loading failed, please try again',
  },
};

/** Users found by a keyword. */
export function UserList({ keyword }: { keyword: string }) {
  const { t, language } = useTranslation('system');
  const { request, users, hasMore, status, loadMore } = useFoundUsers(keyword);
  return (
    <RequestView request={request} loadingText={t('search.list.loading')}>
      {() =>
        users.length > 0 ? (
          <RefreshFlatList
            data={users}
            keyExtractor={({ userId }) => userId}
            renderItem={({ item }) => <UserItem user={item} />}
            onRefresh={request.reload}
            hasMore={hasMore}
            loadMoreStatus={status}
            onLoadMore={loadMore}
            {...FOOTER[language]}
            contentContainerStyle={styles.users}
          />
        ) : (
          <Empty desc={t('search.list.noData')} style={styles.empty} />
        )
      }
    </RequestView>
  );
}

const PAGE_SIZE = 10;

/** All users loaded so far. Discarded as soon as the first page is loaded again. */
type LoadedUsers = {
  first: PageResult<FoundUser> | undefined;
  current: number;
  users: readonly FoundUser[];
  hasMore: boolean;
  status: LoadMoreStatus;
};

const useFoundUsers = (nickname: string) => {
  const find = (current: number) => getUserPage({ current, size: PAGE_SIZE, nickname });
  const request = useRequest(() => find(1), [nickname]);
  const first = request.data;

  const add = (users: readonly FoundUser[], current: number, page = first): LoadedUsers => {
    const hasMore = current < Number(page?.pages);
    // new registrations shift users of the previous page into this one
    const known = new Set(users.map(({ userId }) => userId));
    return {
      first,
      current,
      users: [...users, ...recordsOf(page).filter(({ userId }) => !known.has(userId))],
      hasMore,
      status: hasMore ? LoadMoreStatus.IDLE : LoadMoreStatus.NO_MORE_DATA,
    };
  };
  const [loaded, setLoaded] = useState(() => add([], 1));
  const found = loaded.first === first ? loaded : add([], 1);

  const loadMore = async () => {
    const next = found.current + 1;
    setLoaded({ ...found, status: LoadMoreStatus.LOADING });
    const [error, page] = await find(next);
    const result = error
      ? { ...found, status: LoadMoreStatus.ERROR }
      : add(found.users, next, page);
    setLoaded(latest => (latest.first === first ? result : latest));
  };
  return { request, loadMore, ...found };
};

function UserItem({ user: { userId, nickname, avatar, follow } }: { user: FoundUser }) {
  const { bg } = useTheme();
  const { push } = useStack();
  return (
    <View style={styles.user}>
      <Touchable
        accessibilityLabel={nickname || '-'}
        onPress={() => push('OtherPeoplesHomepage', { userId })}
        style={StyleSheet.absoluteFill}
      />
      <View pointerEvents="none">
        <UserAvatar url={avatar} size={50} backgroundColor={bg.bgColorTertiary} />
      </View>
      <View
        pointerEvents="box-none"
        style={[styles.person, { borderBottomColor: bg.bgColorTertiary }]}
      >
        <View pointerEvents="none" style={styles.name}>
          <ThemeAppText fontSize={16} lineHeight={22} numberOfLines={1}>
            {nickname || '-'}
          </ThemeAppText>
        </View>
        <UserFollowStatus userId={userId} followStatus={follow} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  users: { paddingHorizontal: 16, paddingBottom: 32 },
  empty: { flex: 1 },
  user: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  person: {
    flex: 1,
    height: 74,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
  },
  name: { flex: 1 },
});
