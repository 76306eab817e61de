import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { TopGlow } from '@/ui/page/TopGlow';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useGameStore } from '../shared/game-store';
import { useGameNavigation } from '../shared/use-game-navigation';
import { DraggableGameItem } from './DraggableGameItem';

const BAR_HEIGHT = 56;

/** Size of a game icon, in points. */
const ICON = 58;

/** Grid of all games, from the list that the home tab has loaded. */
export function GameList() {
  const { t } = useTranslation('game');
  const { gameList, loading, error, fetchGameList } = useGameStore();
  const { toGameDetail } = useGameNavigation();
  const { bottom } = useSafeAreaInsets();
  const [dragging, setDragging] = useState(false);

  return (
    <PageWrapper
      loading={loading}
      isEmpty={gameList.length === 0}
      emptyText={error && (error.msg || t('common:error.loadFailed'))}
      onRefresh={fetchGameList}
      pageInfo={{
        showTopBgImg: true,
        bottomInset: false,
        topNavBarProps: { title: t('list.pageTitle') },
      }}
    >
      <ScrollView
        scrollEnabled={!dragging}
        style={[styles.list, dragging && styles.above]}
        contentContainerStyle={{ paddingBottom: BAR_HEIGHT + bottom + 40 }}
      >
        <View style={styles.header}>
          <View style={styles.edge} />
          <ThemeAppText
            bold
            fontSize={16}
            lineHeight={22}
            accessibilityRole="header"
            style={styles.title}
          >
            {t('list.commonTools')}
          </ThemeAppText>
          <Touchable touchMargin={8} onPress={fetchGameList}>
            <ThemeAppText tone="accent" lineHeight={20}>
              {t('list.refresh')}
            </ThemeAppText>
          </Touchable>
          <View style={styles.edge} />
        </View>
        <View style={styles.grid}>
          {gameList.map(game => (
            <DraggableGameItem
              key={game.id}
              item={game}
              onPress={() => toGameDetail(game)}
              onDragStart={() => setDragging(true)}
              onDragEnd={() => setDragging(false)}
            />
          ))}
        </View>
      </ScrollView>
      <BottomBar />
    </PageWrapper>
  );
}

function BottomBar() {
  const { t } = useTranslation('game');
  const { goBack } = useStack();
  const { bg } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <View style={styles.glow} pointerEvents="none">
        <TopGlow side="left" />
      </View>
      <View style={[styles.bar, { paddingBottom: bottom, backgroundColor: bg.bgColorSecondary }]}>
        <Touchable onPress={goBack} style={styles.back}>
          <ThemeAppText bold fontSize={16} lineHeight={22}>
            {t('list.back')}
          </ThemeAppText>
        </Touchable>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  above: { zIndex: 2 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    paddingTop: 20,
    paddingBottom: 16,
  },
  // aligns the header with the outer edges of the icons, which are centred in columns of 25%
  edge: { width: '12.5%', marginHorizontal: -ICON / 4 },
  title: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 24, paddingHorizontal: 6 },
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  glow: {
    position: 'absolute',
    right: -20,
    bottom: -20,
    width: 266,
    height: 260,
    transform: [{ rotate: '240deg' }],
  },
  back: { height: BAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
