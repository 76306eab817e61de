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
  /** Comments per page. */
  size?: number;
};

/** Loads an article and its comments. Closes the screen if the article fails to load. */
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
  // `goBack` does nothing while another screen is on top
  const close = useEffectEvent(goBack);
  useEffect(() => {
    if (error) close();
  }, [error]);
  const retry = useEffectEvent(() => {
    if (error && !data) void reload();
  });
  useEffect(() => {
    if (focused) retry();
  }, [focused]);
  return { article: data, refresh: reload };
};

/** Distance at which the end counts as reached, in points. Needed because offsets are rounded. */
const END_TOLERANCE = 1;

const useComments = (articleId: string, size: number) => {
  const [total, setTotal] = useState<number | '-'>('-');
  const list = usePaging<ArticleComment>(
    sourceOf(
      {
        api: async (query: PageQuery & { articleId: string }) => {
          const response = await getArticleComments(query);
          const [, data] = response;
          if (data) setTotal(data.total);
          return response;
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
    /** Loads the next page at the end of the list. */
    handleScroll: ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      // same offset: only the loading indicator has appeared or disappeared
      if (contentOffset.y === offset.current) return;
      const isDown = contentOffset.y > offset.current;
      offset.current = contentOffset.y;
      const rest = contentSize.height - layoutMeasurement.height - contentOffset.y;
      const isLong = contentSize.height > layoutMeasurement.height;
      isAtEnd.current = isLong && rest <= END_TOLERANCE;
      if (isDown && isAtEnd.current) list.loadMore();
    },
    /** Retries a failed page on touch, as a list that is already at its end sends no scroll events. */
    handleTouch: () => {
      if (isAtEnd.current) list.loadMore();
    },
  };
};
