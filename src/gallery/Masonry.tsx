/*
 * Shows a masonry list of article cards, and the same list without records. Records from the
 * simulated server become articles, their titles are measured, and each card gets its height
 * before the list places it. The heights are computed rather than read from the drawn cards, so
 * the numbers used there must agree with the styles.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { usePreparedWaterfallData } from '@/media/lists/measuring/use-prepared-waterfall-data';
import { PullRefreshMasonryList } from '@/media/lists/PullRefreshMasonryList';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { Empty } from '@/ui/widgets/Empty';
import { serve, type Entry } from './lists/ledger';
import { States } from './lists/States';

const TITLES = [
  '算力凭证如何流通',
  'What the third quarter of training brought to the holders of the model',
  '从数据产品到兑换价值：一份写给新用户的、比较长的说明，包括常见问题与术语',
  'QEL',
  'Internationalisierungsdienstleistungsvereinbarung & more',
];

/**
 * Ids run through the titles in a circle: No. 5 gets the first one, No. 6 the second. Every third
 * article, such as No. 6, has no picture.
 */
const articles = (entries: Entry[]) =>
  entries.map(({ id, name }) => ({
    id,
    name,
    title: TITLES[Number(id) % TITLES.length] ?? '',
    picture: Number(id) % 3 > 0,
  }));

/**
 * Shared by the measuring and the drawing of titles. A font size or line height changed in just
 * one of them would make the computed card height wrong.
 */
const TITLE = { fontSize: 14, lineHeight: 20 };
const CONFIG = {
  containerPadding: 16,
  titleStyle: { ...TITLE, paddingHorizontal: 10, paddingVertical: 8 },
};

const server = serve(45);
const empty = serve(0);

const Card = ({ title, name, picture }: { title: string; name: string; picture: boolean }) => (
  <View style={styles.card}>
    {picture && <LinearGradient colors={['#3B2C77', '#885BFF']} style={styles.picture} />}
    <ThemeAppText {...TITLE} style={styles.title}>
      {title}
    </ThemeAppText>
    <ThemeAppText numberOfLines={1} fontSize={12} tone="secondary" style={styles.author}>
      {name}
    </ThemeAppText>
  </View>
);

function Cards() {
  // The preparing function and the measurer come from the same hook call, so the measurer is
  // rendered here next to the list that awaits the prepared data.
  const { prepareData, MeasurerComponent } = usePreparedWaterfallData({ config: CONFIG });
  // A title height of 56 gives a card of 56 + 26 + 120 = 202 with a picture and 82 without. The
  // item type keeps the two kinds apart, so that cells are reused for cards of the same structure.
  return (
    <>
      <MeasurerComponent />
      <PullRefreshMasonryList
        api={server}
        columnGap={8}
        rowGap={12}
        paddingLeft={12}
        paddingRight={12}
        resolveData={async data =>
          (await prepareData(articles(data.records))).map(article => ({
            ...article,
            height: article.titleHeight + 26 + (article.picture ? 120 : 0),
          }))
        }
        getItemType={({ picture }) => (picture ? 'picture' : 'text')}
        renderItem={article => <Card {...article} />}
      />
    </>
  );
}

const STATES = {
  cards: () => <Cards />,
  'no cards': () => (
    <PullRefreshMasonryList
      api={empty}
      EmptyComponent={<Empty type="article" desc="暂无数据" />}
      renderItem={() => null}
    />
  ),
};

export const Masonry = () => <States states={STATES} />;

/**
 * The picture's height of 120 is repeated in the height calculation, and the title's padding in
 * `CONFIG`. Change them together.
 */
const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 12, overflow: 'hidden', backgroundColor: COLORS.box },
  picture: { height: 120 },
  title: { paddingHorizontal: 10, paddingVertical: 8 },
  author: { paddingHorizontal: 10 },
});
