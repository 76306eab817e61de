import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAction } from '@/core/hooks/use-action';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, isGone } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { sourceOf } from '@/media/lists/paging/source';
import { usePaging } from '@/media/lists/paging/use-paging';
import { WaterfallList } from '@/media/lists/WaterfallList';
import { Loading } from '@/ui/Loading';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { RequestEmpty } from '@/ui/RequestView';
import { NewTabs } from '@/ui/tabs/NewTabs';
import {
  deleteArticle,
  getArticleDetail,
  getUserArticleList,
  PUBLISHED,
  type Article,
} from '../api';
import { CommunityCard } from '../shared/CommunityCard';

const PADDING = 16;
const GAP = 10;

type Props = { userId: string; isAnotherUser?: boolean };

/** Articles of a user. Users can delete their own. */
export function UserContents({ userId, isAnotherUser = false }: Props) {
  const { t } = useTranslation('user');
  const { bottom } = useSafeAreaInsets();
  const list = usePaging<Article>(
    sourceOf(
      {
        api: getUserArticleList,
        // other users see only published articles
        params: { userId, status: isAnotherUser ? PUBLISHED : undefined },
        pageSize: 10,
      },
      { distinct: true, counted: true },
    ),
  );
  const askForDeletion = useDeletion(id => list.handle.removeItem(article => article.id === id));
  const articles = list.items.map(({ row }) => row);
  return (
    <LinearGradient colors={['#242A38', '#141826']} locations={[0, 0.4]} style={styles.block}>
      <NewTabs
        tabList={[
          {
            key: 'articles',
            name: t(`homepage.${isAnotherUser ? 'theirArticles' : 'myArticles'}`),
          },
        ]}
        value="articles"
        setValue={() => {}}
        fontSize={16}
        containerStyle={styles.tabs}
      />
      {articles.length > 0 ? (
        <View style={styles.list}>
          <WaterfallList
            data={articles}
            columnGap={GAP}
            rowGap={GAP}
            paddingLeft={PADDING}
            paddingRight={PADDING}
            contentContainerStyle={{ paddingTop: 8, paddingBottom: bottom + 16 }}
            onLoadMore={list.loadMore}
            renderItem={(article, index) => (
              <CommunityCard
                item={article}
                index={index}
                onMorePress={isAnotherUser ? undefined : () => askForDeletion(article.id)}
              />
            )}
          />
        </View>
      ) : list.initialLoading ? (
        <Loading text={t('common:loading.loading')} style={styles.state} />
      ) : (
        <RequestEmpty request={{ error: list.failure, reload: list.reload }} style={styles.state} />
      )}
    </LinearGradient>
  );
}

const useDeletion = (onDeleted: (id: string) => void) => {
  const { t } = useTranslation('user');
  const { showActionSheet } = useActionSheet();
  const { ToastSuccess } = useToast();
  const remove = useAction(async (id: string) => {
    const [error] = await carryOut(
      quiet => deleteArticle(id, quiet),
      async quiet => isGone(await getArticleDetail(id, quiet)),
    );
    if (error) return;
    ToastSuccess(t('homepage.deleteSuccessful'));
    onDeleted(id);
  });
  const ask = (id: string) =>
    MyAlert.alert(t('common:title.notice'), t('homepage.deleteTips'), [
      { text: t('common:actions.cancel') },
      {
        text: t('common:actions.delete'),
        isLinearGradient: true,
        onPress: () => remove.run(id),
      },
    ]);
  return (id: string) =>
    showActionSheet({
      actions: [{ key: 'delete', name: t('common:actions.delete') }],
      closeOnClickAction: true,
      onSelect: () => ask(id),
    });
};

const styles = StyleSheet.create({
  block: { flex: 1, borderTopLeftRadius: 24, borderTopRightRadius: 24, overflow: 'hidden' },
  tabs: { marginBottom: 0, paddingHorizontal: PADDING, paddingTop: 8, paddingBottom: 8 },
  list: { flex: 1, paddingLeft: PADDING },
  state: { marginTop: 48 },
});
