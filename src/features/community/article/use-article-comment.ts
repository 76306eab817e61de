import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import type { PageQuery } from '@/core/request/pages';
import { captureAct } from '@/core/services/analytics';
import { sourceOf } from '@/media/lists/paging/source';
import { usePaging } from '@/media/lists/paging/use-paging';
import { getArticleComments, getArticleDetail, type ArticleComment } from '../api';

type Options = {
  articleId: string;
  /** Comments of a page. */
  size?: number;
};

/** An article with its comments. One that cannot be read closes its screen. */
export const useArticleComment = ({ articleId, size = 5 }: Options) => {
  const article = useArticleDetail(articleId);
  const comments = useComments(articleId, size);
  useEffect(() => {
    captureAct('community_article_detail', '文章详情', { article_id: articleId });
  }, [articleId]);
  return { ...article, ...comments };
};

const useArticleDetail = (articleId: string) => {
  const { data, error, reload } = useRequest(() => getArticleDetail(articleId), [articleId]);
  const { goBack } = useStack();
  const focused = useScreenFocus();
  // only where the reader still is: what lies on top of it stays open
  const close = useEffectEvent(goBack);
  useEffect(() => {
    if (error) close();
  }, [error]);
  const comeBack = useEffectEvent(() => {
    if (error && !data) void reload();
  });
  useEffect(() => {
    if (focused) comeBack();
  }, [focused]);
  return { article: data, refresh: reload };
};

/** Points from the end at which it counts as reached: offsets are rounded. */
const END = 1;

const useComments = (articleId: string, size: number) => {
  const [total, setTotal] = useState(0);
  const list = usePaging<ArticleComment>(
    sourceOf(
      {
        api: async (query: PageQuery & { articleId: string }) => {
          const answer = await getArticleComments(query);
          const [, data] = answer;
          if (data) setTotal(data.total);
          return answer;
        },
        params: { articleId },
        pageSize: size,
      },
      { distinct: true, counted: true },
    ),
  );
  const offset = useRef(0);
  const isAtEnd = useRef(false);
  return {
    commentList: list.items.map(({ row }) => row),
    totalComment: total,
    isLast: list.noMore,
    isLoadingMore: list.loadingMore,
    request: { error: list.failure, loading: list.initialLoading, reload: list.reload },
    /** Asks for the next page when the reader arrives at the end. */
    handleScroll: ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      // where nothing moved, only what says that a page is being loaded has come or gone
      if (contentOffset.y === offset.current) return;
      const isDown = contentOffset.y > offset.current;
      offset.current = contentOffset.y;
      const rest = contentSize.height - layoutMeasurement.height - contentOffset.y;
      const isLong = contentSize.height > layoutMeasurement.height;
      isAtEnd.current = isLong && rest <= END;
      if (isDown && isAtEnd.current) list.loadMore();
    },
    /** At the end there is no scrolling on: a finger asks once more for a page that did not come. */
    handleTouch: () => {
      if (isAtEnd.current) list.loadMore();
    },
  };
};
