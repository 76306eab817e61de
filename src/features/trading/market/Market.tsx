import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  scrollTo,
  useAnimatedRef,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnUI } from 'react-native-worklets';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { RequestEmpty } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { ScrollReveal } from '@/ui/widgets/ScrollReveal';
import type { OrderDirection } from '../api';
import { TradePopupModal } from '../entry/TradePopupModal';
import { ImageBox } from '../shared/ImageBox';
import { NavBar } from '../shared/NavBar';
import { TradeOverview } from '../shared/TradeOverview';
import { Trade24hData } from './Trade24hData';
import { TradeButtons } from './TradeButtons';
import { useMarket } from './use-market';
import { Vote } from './Vote';

/** Page of a trading pair: its prices and key data, a vote on its trend, and the order sheet. */
export function Market() {
  const { t } = useTranslation('trade');
  const { goBack } = useStack();
  const { currencyPair = '', projectId = '' } = useRouteParams<'Market'>();
  const market = useMarket(currencyPair, projectId);
  return (
    <PageWrapper
      pageInfo={{ showTopBgImg: true, topInset: false, bottomInset: false }}
      loading={market.loading}
      isEmpty={!market.data?.project}
      emptyText={t('market.nav.loadFailed')}
      onCancel={goBack}
      onRefresh={market.reload}
    >
      <Content market={market} currencyPair={currencyPair} projectId={projectId} />
    </PageWrapper>
  );
}

type ContentProps = {
  market: ReturnType<typeof useMarket>;
  currencyPair: string;
  projectId: string;
};

function Content({ market, currencyPair, projectId }: ContentProps) {
  const { push } = useStack();
  const { bottom } = useSafeAreaInsets();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const scrollY = useSharedValue(0);
  useScrollOffset(scroller, scrollY);
  const overviewTop = useRef(0);
  const [side, setSide] = useState<OrderDirection>(0);
  const [isOrdering, setOrdering] = useState(false);
  const { data, assetCode, favorite, changeFavorite, assets } = market;
  const openOrder = (pressed: OrderDirection) => {
    setSide(pressed);
    setOrdering(true);
    void assets.reload();
  };
  if (!data) return null;
  const { ticker24h, overview, project } = data;
  const failed = { error: {}, reload: market.reload };

  const scrollToOverview = (offset: number) => {
    const target = overviewTop.current + offset;
    scheduleOnUI(() => {
      'worklet';
      scrollTo(scroller, 0, target, true);
    });
  };

  return (
    <View style={styles.page}>
      <Animated.ScrollView
        ref={scroller}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + 90 }}
      >
        <ScrollReveal scrollY={scrollY} preset="zoomIn">
          <ImageBox imageUri={project?.icon ?? ''} />
        </ScrollReveal>
        <ScrollReveal scrollY={scrollY} delay={100}>
          <Trade24hData
            ticker24h={ticker24h}
            failed={failed}
            detail={project}
            favorite={favorite}
            onPress={() => push('ProductIntro', { projectId })}
            onChangeFavorite={changeFavorite}
          />
        </ScrollReveal>
        <ScrollReveal
          scrollY={scrollY}
          style={styles.block}
          onLayout={({ nativeEvent }) => {
            overviewTop.current = nativeEvent.layout.y;
          }}
        >
          {overview ? (
            <TradeOverview overview={overview} onScrollRequest={scrollToOverview} />
          ) : (
            <RequestEmpty request={failed} />
          )}
          <Vote projectId={projectId} assetCode={assetCode} />
        </ScrollReveal>
        <ScrollReveal scrollY={scrollY} style={styles.block}>
          <ArticleList />
        </ScrollReveal>
      </Animated.ScrollView>
      <NavBar
        scrollY={scrollY}
        icon={project?.icon ?? ''}
        code={assetCode}
        price={ticker24h === undefined ? undefined : (ticker24h?.currentPrice ?? 0)}
        favorite={favorite}
        onChangeFavorite={changeFavorite}
      />
      <TradeButtons currencyPair={currencyPair} onClick={openOrder} />
      <TradePopupModal
        visible={isOrdering}
        type={side}
        onClose={() => setOrdering(false)}
        currencyPair={currencyPair}
        ticker24h={ticker24h}
        assets={assets}
        detail={project}
      />
    </View>
  );
}

/** Always empty: there are no discussions of products yet. */
function ArticleList() {
  const { t } = useTranslation('trade');
  return (
    <View style={styles.articles}>
      <ThemeAppText bold fontSize={16} lineHeight={22}>
        {t('market.article.title')}
      </ThemeAppText>
      <LottieEmpty text={t('market.article.noData')} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  block: { marginTop: 8, paddingTop: 16 },
  articles: { gap: 20, paddingHorizontal: 24 },
});
