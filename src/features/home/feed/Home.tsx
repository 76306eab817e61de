import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useStack } from '@/core/navigation/navigation';
import type { TabName } from '@/core/navigation/routes';
import { MyAlert } from '@/core/overlays/alert';
import { PostHog } from '@/core/services/analytics';
import { JPushService } from '@/core/services/push';
import { useFeatures } from '@/core/stores/features';
import { useUserInfo } from '@/core/stores/session';
import { system } from '@/device/system';
import { userDeviceSave } from '@/features/account/api';
import { ContentCard } from '@/features/identity/shared/ContentCard';
import { RightActionBar } from '@/features/messages/shared/RightActionBar';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestEmpty } from '@/ui/RequestView';
import { ScrollReveal } from '@/ui/widgets/ScrollReveal';
import { SwitchTypeIcon } from '../drawer/SwitchTypeIcon';
import { PullableHome } from '../pull/PullableHome';
import { Unfold } from '../Unfold';
import { AssetOverview } from './AssetOverview';
import { CommunityListSection } from './CommunityListSection';
import { GameProgressSection } from './GameProgressSection';
import { GAME_SECTION_HEIGHT, GameSection, homeGames } from './GameSection';
import { HomeSectionLayout } from './HomeSectionLayout';
import { HotListSection } from './HotListSection';
import { Outline } from './Outline';
import { useHomeData } from './use-home-data';

/** Delay before new users see the welcome message. */
const WELCOME_MS = 1500;

const SYSTEM_NAMES = { android: 'Android', ios: 'iOS' } as const;

/** Shows a welcome message to newly registered users. */
const useWelcome = () => {
  const { isFirstRegister, updateFirstRegister } = useUserInfo();
  useEffect(() => {
    if (!isFirstRegister) return undefined;
    const timer = setTimeout(
      () =>
        MyAlert.alert('common:welcome', 'common:tips.firstLogin', [
          {
            text: 'common:actions.ok',
            isLinearGradient: true,
            onPress: () => updateFirstRegister(false),
          },
        ]),
      WELCOME_MS,
    );
    return () => clearTimeout(timer);
  }, [isFirstRegister, updateFirstRegister]);
};

/** Registers this device with the account. */
const useDeviceRecord = (userId?: string) => {
  useEffect(() => {
    if (!userId) return;
    const { brand, model, systemVersion } = system;
    const os = SYSTEM_NAMES[system.os];
    void userDeviceSave({ userId, phoneModel: `${brand}(${model}) ${os}${systemVersion}` });
  }, [userId]);
};

/** Home tab: assets, games, products and articles. */
export function Home() {
  const { t } = useTranslation('tabbar');
  const { push } = useStack();
  const { navigate } = useNavigation<NavigationProp<Record<TabName, undefined>>>();
  const { user, isVerified } = useUserInfo();
  const home = useHomeData();
  const showsCommunity = useFeatures('community').visible;
  const showsMarkets = useFeatures('markets').visible;
  const mayPlay = useFeatures('home.game').visible;
  const [isShowAmount, setIsShowAmount] = useState(false);
  const scrollY = useSharedValue(0);
  useWelcome();
  useDeviceRecord(user?.id);
  useEffect(() => {
    JPushService.clearBadge();
  }, []);

  const { appPreference, trainData, games } = home;
  const wantsGames = mayPlay && (appPreference === 'all' || appPreference === 'game');
  const hasGames = homeGames(games.gameList).length > 0;

  const toggleAmount = () => {
    PostHog.capture('homepage_data_asset_overview', {
      event_id: 'data_asset_overview',
      event_name: '资产总览',
    });
    setIsShowAmount(!isShowAmount);
  };

  return (
    <SafeAreaViewPage
      showTopBgImg
      bottomInset={false}
      topNavBarProps={{ renderLeft: <SwitchTypeIcon />, renderRight: <RightActionBar /> }}
    >
      <PullableHome
        scrollY={scrollY}
        onRefresh={home.onRefresh}
        onOpenGameList={() => push('GameList')}
      >
        <View style={styles.content}>
          <ScrollReveal useAbsoluteMeasure scrollY={scrollY} preset="zoomIn" distance={20}>
            {isVerified ? (
              <ContentCard onPress={toggleAmount} isShowAmount={isShowAmount}>
                <AssetOverview
                  assetProfitList={home.assetProfitList}
                  amount={home.totalAssetAmount}
                  request={home.total}
                  isShowAmount={isShowAmount}
                />
              </ContentCard>
            ) : (
              <ContentCard iconType="auth" isCertified={user?.isCertified} />
            )}
          </ScrollReveal>
          <Unfold shown={wantsGames && (hasGames || !games.isKnown)}>
            <ScrollReveal useAbsoluteMeasure scrollY={scrollY} delay={100}>
              <HomeSectionLayout
                title={t('home.gameSection.title')}
                onPress={() => push('GameList')}
              >
                {hasGames ? (
                  <GameSection />
                ) : games.error && !games.loading ? (
                  <RequestEmpty
                    request={{ error: games.error, reload: games.reload }}
                    style={{ height: GAME_SECTION_HEIGHT }}
                  />
                ) : (
                  <Outline style={{ height: GAME_SECTION_HEIGHT }} />
                )}
              </HomeSectionLayout>
            </ScrollReveal>
          </Unfold>
          <Unfold shown={wantsGames && hasGames && trainData !== undefined}>
            {trainData && (
              <ScrollReveal useAbsoluteMeasure scrollY={scrollY} delay={200}>
                <HomeSectionLayout title={t('home.gameSection.progressTitle')}>
                  <GameProgressSection trainData={trainData} onComplete={home.getTrainData} />
                </HomeSectionLayout>
              </ScrollReveal>
            )}
          </Unfold>
          {home.showsProducts && (
            <ScrollReveal useAbsoluteMeasure scrollY={scrollY} delay={300}>
              <HomeSectionLayout
                title={t('home.projectSection.title')}
                onPress={showsMarkets ? () => navigate('Markets') : undefined}
              >
                <HotListSection list={home.tickerList} request={home.products} />
              </HomeSectionLayout>
            </ScrollReveal>
          )}
          {showsCommunity && (
            <ScrollReveal useAbsoluteMeasure scrollY={scrollY} delay={400}>
              <HomeSectionLayout
                title={t('home.communitySection.title')}
                onPress={() => navigate('Community')}
              >
                <CommunityListSection
                  list={home.articleList}
                  request={home.articles}
                  onRemove={home.removeArticle}
                />
              </HomeSectionLayout>
            </ScrollReveal>
          )}
        </View>
      </PullableHome>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20, paddingHorizontal: 16, paddingBottom: 100 },
});
