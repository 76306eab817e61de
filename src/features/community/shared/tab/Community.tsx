import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { recordsOf } from '@/core/request/pages';
import { useUserInfo } from '@/core/stores/session';
import { ContentCard } from '@/features/identity/shared/ContentCard';
import { useLatestUserInfo } from '@/features/identity/shared/use-latest-user-info';
import { tabTopBar } from '@/features/messages/shared/tab-top-bar';
import { useTranslation } from '@/localisation/i18n';
import type { RowsHandle } from '@/media/lists/paging/use-paging';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useTheme } from '@/ui/theme/theme';
import { Empty } from '@/ui/widgets/Empty';
import { getCommunityOfficialArticleList, getHotArticles, type Article } from '../../api';
import { ArticleColumns, COLUMN_GAP, type ArticleCell } from '../ArticleColumns';
import { HotTopicItem } from '../HotTopicItem';
import { useReport } from '../use-report';
import { NoticeBanner } from './NoticeBanner';

/** Community tab: official notices, the most liked articles, and below them all articles. */
export function Community() {
  const { t } = useTranslation('tabbar');
  const feed = useRef<RowsHandle<ArticleCell>>(null);
  const topics = useRequest(getHotArticles);
  const notices = useRequest(getCommunityOfficialArticleList);
  const [isOpening, setIsOpening] = useState(true);
  if (isOpening && !topics.loading) setIsOpening(false);
  /** Hot topics that the user has disliked or reported. Hidden until the server returns a new list. */
  const [hidden, setHidden] = useState<readonly { id: string; response: unknown }[]>([]);
  const remove = ({ id }: Article) => {
    setHidden(old => [...old, { id, response: topics.data }]);
    feed.current?.removeItem(article => article.id === id);
  };
  const report = useReport({
    successText: t('community.actions.reportSuccessful'),
    onReported: remove,
  });

  const hot = recordsOf(topics.data).filter(
    ({ id }) => !hidden.some(one => one.id === id && one.response === topics.data),
  );
  return (
    <SafeAreaViewPage
      showTopBgImg
      bottomInset={false}
      topNavBarProps={tabTopBar(t('community.title'))}
    >
      <ArticleColumns
        ref={feed}
        loading={isOpening}
        onRefresh={() => {
          void topics.reload();
          if (notices.error) void notices.reload();
        }}
        onActionPress={(option, article) => (option === 'report' ? report : remove)(article)}
        ListHeaderComponent={
          <View style={styles.head}>
            <NoticeBanner notices={(notices.data ?? []).filter(Boolean)} />
            {hot.length > 0 && (
              <ContentCard iconType="topic">
                <View style={styles.topics}>
                  {hot.map(article => (
                    <HotTopicItem key={article.id} article={article} />
                  ))}
                </View>
              </ContentCard>
            )}
          </View>
        }
        EmptyComponent={<Empty type="article" desc={t('community.empty')} style={styles.empty} />}
        contentContainerStyle={styles.end}
      />
      <PublishButton />
    </SafeAreaViewPage>
  );
}

/** Only verified users can write articles. Others are asked to verify their identity. */
function PublishButton() {
  const { t } = useTranslation('tabbar');
  const { primary } = useTheme();
  const { push } = useStack();
  const { checkUserCertifyStatus } = useLatestUserInfo();
  const isVerified = useUserInfo(session => session.isVerified);
  const write = () => {
    if (isVerified) return push('CommunityPublish');
    return MyAlert.alert('common:title.tips', t('community.authTips'), [
      { text: 'common:actions.close' },
      { text: 'common:actions.auth', isLinearGradient: true, onPress: checkUserCertifyStatus },
    ]);
  };
  return (
    <Touchable
      accessibilityLabel={t('community:publish.publish')}
      onPress={write}
      style={[styles.publish, { backgroundColor: primary }]}
    >
      <SvgIcon name="publish" size={24} color="#FFFFFF" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  head: { paddingTop: 12, paddingHorizontal: COLUMN_GAP / 2 },
  topics: { gap: 8 },
  empty: { paddingHorizontal: 24 },
  end: { paddingBottom: 100 },
  publish: {
    position: 'absolute',
    right: 16,
    bottom: 116,
    width: 58,
    height: 58,
    borderRadius: 29,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 6px 20px rgba(8, 8, 10, 0.45)',
  },
});
