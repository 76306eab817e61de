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
import { RoadMapModules } from '@/features/roadmaps/shared/RoadMapModules';
import { ImageBox } from '@/features/trading/shared/ImageBox';
import { NavBar } from '@/features/trading/shared/NavBar';
import { useTranslation } from '@/localisation/i18n';
import { Space } from '@/ui/buttons/Space';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ScrollReveal } from '@/ui/widgets/ScrollReveal';
import { QelPoolModules } from '../pool/QelPoolModules';
import { usePool } from '../pool/use-pool';
import { RechargeButton } from '../recharge/RechargeButton';
import { RechargePopup } from '../recharge/RechargePopup';
import { OverviewModules } from './OverviewModules';
import { ProductBaseInfo } from './ProductBaseInfo';
import { TabPages } from './TabPages';
import { useProject, type Project } from './use-project';

type Tab = 'overview' | 'pool' | 'roadmap';

/** Page of a project, with tabs for its overview, its QEL pool and its roadmaps. */
export function ProjectInfo() {
  const { t } = useTranslation('project');
  const { currencyPair = '', projectId = '', initialTab } = useRouteParams<'ProjectInfo'>();
  const { goBack } = useStack();
  const project = useProject(currencyPair, projectId);
  return (
    <PageWrapper
      pageInfo={{ showTopBgImg: true, topInset: false, bottomInset: false }}
      loading={project.loading}
      loadingText={t('projectInfo.loading')}
      isEmpty={!project.detail}
      emptyText={t('trade:market.nav.loadFailed')}
      onCancel={goBack}
      onRefresh={project.reload}
    >
      <Content
        project={project}
        projectId={projectId}
        initialTab={initialTab === 'roadmap' ? 'roadmap' : 'overview'}
      />
    </PageWrapper>
  );
}

type ContentProps = { project: Project; projectId: string; initialTab: Tab };

function Content({ project, projectId, initialTab }: ContentProps) {
  const { t } = useTranslation('project');
  const { bottom } = useSafeAreaInsets();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const scrollY = useSharedValue(0);
  useScrollOffset(scroller, scrollY);
  const pagesTop = useRef(0);
  const [tab, setTab] = useState<Tab>(initialTab);
  const [isRecharging, setRecharging] = useState(false);
  const pool = usePool(projectId, tab === 'pool');
  const { detail, assetCode, isIssued, ticker24h } = project;

  const scrollToOffset = (offset: number) => {
    const target = Math.max(0, pagesTop.current + offset);
    scheduleOnUI(() => {
      'worklet';
      scrollTo(scroller, 0, target, true);
    });
  };

  const openRecharge = () => {
    setRecharging(true);
    void project.assets.reload();
  };

  return (
    <View style={styles.page}>
      <Animated.ScrollView
        ref={scroller}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
      >
        <ScrollReveal scrollY={scrollY} preset="zoomIn">
          <ImageBox imageUri={detail?.icon ?? ''} />
        </ScrollReveal>
        <ScrollReveal scrollY={scrollY} delay={100}>
          <ProductBaseInfo project={project} />
        </ScrollReveal>
        <Space height={8} />
        <ScrollReveal scrollY={scrollY} delay={120}>
          <NewTabs
            scrollEnabled
            fontSize={16}
            tabList={[
              { key: 'overview', name: t('projectInfo.tabs.overview') },
              { key: 'pool', name: t('projectInfo.tabs.pool') },
              { key: 'roadmap', name: 'RoadMap' },
            ]}
            value={tab}
            setValue={setTab}
            containerStyle={styles.tabs}
          />
        </ScrollReveal>
        <ScrollReveal
          scrollY={scrollY}
          // small phones show only the top of this block before scrolling
          visibleOffset={0}
          delay={140}
          onLayout={({ nativeEvent }) => {
            pagesTop.current = nativeEvent.layout.y;
          }}
        >
          <TabPages
            selected={tab}
            pages={{
              overview: <OverviewModules project={project} onScrollRequest={scrollToOffset} />,
              pool: <QelPoolModules pool={pool} projectId={projectId} />,
              roadmap: <RoadMapModules />,
            }}
          />
        </ScrollReveal>
        <Space height={bottom + (tab === 'pool' ? 90 : 0)} />
      </Animated.ScrollView>
      <NavBar
        isIssued={isIssued}
        scrollY={scrollY}
        icon={detail?.icon ?? ''}
        code={assetCode}
        price={ticker24h === undefined ? undefined : (ticker24h?.currentPrice ?? 0)}
        favorite={project.favorite}
        onChangeFavorite={project.changeFavorite}
      />
      {tab === 'pool' && <RechargeButton onPress={openRecharge} />}
      {detail && (
        <RechargePopup
          visible={isRecharging}
          assetCode={assetCode}
          detail={detail}
          assets={project.assets}
          ticker24h={ticker24h}
          onClose={() => setRecharging(false)}
          onChange={() => {
            pool.reload();
            void project.assets.reload();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tabs: { marginHorizontal: 24 },
});
