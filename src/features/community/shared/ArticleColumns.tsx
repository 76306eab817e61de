import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordsOf, type PageResult } from '@/core/request/pages';
import { isVideo } from '@/media/files/kinds';
import { usePreparedWaterfallData } from '@/media/lists/measuring/use-prepared-waterfall-data';
import { PullRefreshMasonryList } from '@/media/lists/PullRefreshMasonryList';
import { getAllArticleList, PUBLISHED, type Article, type ArticlePageQuery } from '../api';
import {
  CommunityCard,
  FOOTER_HEIGHT,
  MAIN_CONTENT_PADDING_VERTICAL,
  MIN_HEIGHT,
  PROJECT_INFO_HEIGHT,
  VIDEO_MARK_HEIGHT,
} from './CommunityCard';

export const COLUMN_GAP = 8;

const TITLE_LAYOUT = {
  columnNum: 2,
  cardMargin: COLUMN_GAP,
  containerPadding: 16,
  titleStyle: {
    fontSize: 14,
    lineHeight: 20,
    fontWeight: 'normal',
    paddingHorizontal: 10,
    paddingVertical: 0,
  },
} as const;

/** The card cuts off longer titles. */
const MAX_TITLE_HEIGHT = 2 * TITLE_LAYOUT.titleStyle.lineHeight;

/** Cards with a cover have their text below it. Without a cover, the text fits in the minimum height. */
const cardHeight = (article: Article, fullTitleHeight: number) => {
  const files = article.images ?? [];
  const titleHeight = Math.min(fullTitleHeight, MAX_TITLE_HEIGHT);
  const textHeight = titleHeight + FOOTER_HEIGHT + 2 * MAIN_CONTENT_PADDING_VERTICAL;
  const markHeight = files.some(isVideo) ? VIDEO_MARK_HEIGHT : 0;
  return (
    MIN_HEIGHT +
    (files.every(isVideo) ? 0 : textHeight + markHeight) +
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
    /** Search term for titles. Empty for all articles. */
    title?: string;
  };

/** Published articles in two columns, page by page. Titles are measured first, so that card heights are known. */
export function ArticleColumns({ title = '', onActionPress, ...list }: Props) {
  const { prepareData, MeasurerComponent } = usePreparedWaterfallData({ config: TITLE_LAYOUT });

  const resolveData = async (page: PageResult<Article> | null) => {
    const articles = await prepareData(recordsOf(page));
    const cells = new Map(
      articles.map(one => [one.id, { ...one, height: cardHeight(one, one.titleHeight) }]),
    );
    // keep invalid records as empty entries: the list treats a short page as the last one
    return (page?.records ?? []).map(record => cells.get(record?.id)) as ArticleCell[];
  };
  return (
    <View style={styles.frame}>
      <MeasurerComponent />
      <PullRefreshMasonryList
        {...list}
        api={getAllArticleList}
        params={{ title, status: PUBLISHED }}
        columnGap={COLUMN_GAP}
        rowGap={12}
        paddingLeft={16 - COLUMN_GAP / 2}
        paddingRight={16 - COLUMN_GAP / 2}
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
