import { StyleSheet, View } from 'react-native';
import { useRequest, type RequestState } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { tabTopBar } from '@/features/messages/shared/tab-top-bar';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { usePreparedWaterfallData } from '@/media/lists/measuring/use-prepared-waterfall-data';
import { PullRefreshMasonryList } from '@/media/lists/PullRefreshMasonryList';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestEmpty } from '@/ui/RequestView';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useExperienceCentre } from '../drawer/use-experience-centre';
import { getTickerList, type ProductListEntry } from '../feed/product-list';
import { ChatBanner } from './ChatBanner';

const PICTURE_HEIGHT = 174;
/** Card height including the picture, but without title and introduction. */
const CARD_HEIGHT = 208;
const INTRODUCTION_HEIGHT = 38;

const TITLE = { fontSize: 13, lineHeight: 15.6 };
const MEASURED = {
  containerPadding: 20,
  cardMargin: 8,
  titleStyle: { ...TITLE, fontWeight: 'bold', paddingHorizontal: 8, paddingVertical: 0 },
} as const;

/** Markets tab with all products. */
export function Markets() {
  const { t, language } = useTranslation('tabbar');
  const catalogue = useRequest(getTickerList, [language]);
  const chat = useExperienceCentre('primary');
  return (
    <SafeAreaViewPage
      showTopBgImg
      bottomInset={false}
      topNavBarProps={tabTopBar(t('markets.title'))}
    >
      <View style={styles.body}>
        {catalogue.data ? (
          <>
            {chat.visible && <ChatBanner onPress={chat.open} />}
            <NewTabs
              tabList={[{ key: 'all', name: t('markets.tabs.all') }]}
              value="all"
              setValue={() => {}}
            />
            <AllProducts />
          </>
        ) : (
          !catalogue.loading && <LoadingFailed request={catalogue} />
        )}
      </View>
    </SafeAreaViewPage>
  );
}

function AllProducts() {
  const { prepareData, MeasurerComponent } = usePreparedWaterfallData({ config: MEASURED });
  return (
    <View style={styles.grid}>
      <MeasurerComponent />
      <PullRefreshMasonryList
        api={getTickerList}
        pagination={false}
        columnGap={8}
        rowGap={8}
        contentContainerStyle={styles.end}
        resolveData={async products =>
          (await prepareData(products)).map(product => ({
            ...product,
            height:
              CARD_HEIGHT + product.titleHeight + (product.projectIntro ? INTRODUCTION_HEIGHT : 0),
          }))
        }
        renderItem={product => <MarketTickerItem item={product} />}
      />
    </View>
  );
}

function MarketTickerItem({ item }: { item: ProductListEntry }) {
  const { push } = useStack();
  const { bg } = useTheme();
  return (
    <Touchable
      accessibilityLabel={item.name}
      onPress={() => push('ProjectDetail', { id: item.id })}
      style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}
    >
      <MinioFile uri={item.icon} width="100%" height={PICTURE_HEIGHT} showShadow />
      <View style={styles.words}>
        <ThemeAppText bold {...TITLE}>
          {item.name}
        </ThemeAppText>
        {item.projectIntro && (
          <ThemeAppText
            fontSize={11}
            lineHeight={14}
            tone="secondary"
            numberOfLines={2}
            style={styles.intro}
          >
            {item.projectIntro}
          </ThemeAppText>
        )}
        <ThemeAppText fontSize={11} lineHeight={14} numberOfLines={1}>
          {item.assetCode}
        </ThemeAppText>
      </View>
    </Touchable>
  );
}

/** Error message with a button to the games. */
function LoadingFailed({ request }: { request: RequestState<unknown> }) {
  const { t } = useTranslation('tabbar');
  const { push } = useStack();
  const { primary } = useTheme();
  return (
    <View style={styles.failed}>
      <RequestEmpty request={request} />
      <ThemeAppText fontSize={16} lineHeight={28} style={styles.tip}>
        {t('markets.tips.text2')}
      </ThemeAppText>
      <Button
        type="primary"
        onPress={() => push('GameList')}
        style={[styles.games, { backgroundColor: primary }]}
      >
        {t('markets.tips.text3')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, paddingHorizontal: 16 },
  grid: { flex: 1, marginHorizontal: -4 },
  end: { paddingBottom: 100 },
  card: { flex: 1, borderRadius: 16, overflow: 'hidden' },
  words: { flex: 1, padding: 8, gap: 4 },
  intro: { marginBottom: 2 },
  failed: { alignItems: 'center', paddingTop: 160 },
  tip: { marginTop: 36, marginBottom: 16, textAlign: 'center' },
  games: { minWidth: 96, height: 36, borderRadius: 16 },
});
