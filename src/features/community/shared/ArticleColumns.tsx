import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordsOf, type PageResult } from '@/core/request/pages';
import { isVideo } from '@/media/files/kinds';
import { usePreparedWaterfallData } from '@/media/lists/measuring/use-prepared-waterfall-data';
import { PullRefreshMasonryList } from '@/media/lists/PullRefreshMasonryList';
import { getAllArticleList, type Article, type ArticlePageQuery } from '../api';
import {
  CommunityCard,
  FOOTER_HEIGHT,
  MAIN_CONTENT_PADDING_VERTICAL,
  MIN_HEIGHT,
  PROJECT_INFO_HEIGHT,
  VIDEO_MARK_HEIGHT,
} from './CommunityCard';

const PUBLISHED = 2;

const TITLES = {
  columnNum: 2,
  cardMargin: 16,
  containerPadding: 16,
  titleStyle: {
    fontSize: 14,
    lineHeight: 20,
    fontWeight: 'normal',
    paddingHorizontal: 10,
    paddingVertical: 0,
  },
} as const;

export const GAP = 8;

/** How high the card of an article becomes: a cover with words below it, or words alone. */
const cardHeight = (article: Article, titleHeight: number) => {
  const files = article.images ?? [];
  const words = titleHeight + FOOTER_HEIGHT + 2 * MAIN_CONTENT_PADDING_VERTICAL;
  const mark = files.some(isVideo) ? VIDEO_MARK_HEIGHT : 0;
  return (
    MIN_HEIGHT +
    (files.every(isVideo) ? 0 : words + mark) +
    (article.relationProjectId ? PROJECT_INFO_HEIGHT : 0)
  );
};

export type ArticleCell = Article & { height: number };

type List = ComponentProps<
  typeof PullRefreshMasonryList<ArticlePageQuery, PageResult<Article>, ArticleCell>
>;

type Props = Pick<
  List,
  | 'ref'
  | 'loading'
  | 'onRefresh'
  | 'EmptyComponent'
  | 'ListHeaderComponent'
  | 'contentContainerStyle'
> &
  Pick<ComponentProps<typeof CommunityCard>, 'onActionPress'> & {
    /** Searched for in the titles; empty for all. */
    title?: string;
  };

/** The published articles in two columns without end. Each card knows its height before it is shown. */
export function ArticleColumns({ title = '', onActionPress, ...list }: Props) {
  const { prepareData, MeasurerComponent } = usePreparedWaterfallData({ config: TITLES });

  const resolveData = async (page: PageResult<Article> | null) => {
    const articles = await prepareData(recordsOf(page));
    const cells = new Map(
      articles.map(one => [one.id, { ...one, height: cardHeight(one, one.titleHeight) }]),
    );
    // an odd record keeps its place, since a short page would end the list
    return (page?.records ?? []).map(record => cells.get(record?.id)) as ArticleCell[];
  };
  return (
    <View style={styles.frame}>
      <MeasurerComponent />
      <PullRefreshMasonryList
        {...list}
        api={getAllArticleList}
        params={{ title, status: PUBLISHED }}
        columnGap={GAP}
        rowGap={12}
        paddingLeft={16 - GAP / 2}
        paddingRight={16 - GAP / 2}
        resolveData={resolveData}
        getItemType={({ images }) => (images?.length ? 'image' : 'text')}
        renderItem={(article, index) => (
          <CommunityCard item={article} index={index} onActionPress={onActionPress} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
