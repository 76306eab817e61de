import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { captureAct } from '@/core/services/analytics';
import type { GameListItem } from '@/features/game/api';
import { useGameStore } from '@/features/game/shared/game-store';
import { useGameNavigation } from '@/features/game/shared/use-game-navigation';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { Carousel, SLOW_SETTLE } from '@/ui/widgets/Carousel';
import { Dog, LuckyStar, Sprout } from '@/features/game/shared/GameFigures';
import { Landscape } from '@/features/game/shared/Landscape';

export const GAME_SECTION_HEIGHT = 266;
/** Card width relative to the section. */
const CARD_SHARE = 0.88;

const GAMES = [
  {
    gameCode: 'VURL',
    name: 'home.gameSection.gameName',
    text: 'home.gameSection.gameDesc',
    ground: 'violet',
    Figure: Dog,
    size: { width: 203, height: 241 },
    place: { left: -60, bottom: -18 },
    colour: COLORS.secondary,
  },
  {
    gameCode: 'ZFY',
    name: '逐风芽',
    text: '休闲娱乐小游戏',
    ground: 'green',
    Figure: Sprout,
    size: { width: 158, height: 229 },
    place: { left: -110, bottom: -48 },
    colour: '#D0F4EA',
  },
  {
    gameCode: 'YQF',
    name: '云栖福星',
    text: '收集云朵，点亮你的福星',
    ground: 'amber',
    Figure: LuckyStar,
    size: { width: 203, height: 241 },
    place: { left: -105, bottom: -23 },
    colour: '#F2D09D',
  },
] as const;

type HomeGame = (typeof GAMES)[number];

/** Games shown on the home tab, in fixed order, as far as the platform offers them. */
export const homeGames = (gameList: readonly GameListItem[]) =>
  GAMES.flatMap(game => {
    const offered = gameList.find(({ gameCode }) => gameCode === game.gameCode);
    return offered ? [{ ...game, resources: offered.resources }] : [];
  });

/** Scale of the figure, which leaves room for the text. */
const FIGURE_SCALE = 0.86;

const PARALLAX = { scale: 0.9, offset: 50 };

/** Carousel of the games. */
export function GameSection() {
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width - 32);
  const games = homeGames(useGameStore(state => state.gameList));
  const { toGameDetail } = useGameNavigation();
  const card = width * CARD_SHARE;
  const alone = games.length < 2;

  const look = (away: number) => {
    'worklet';
    const far = Math.min(Math.abs(away), 1);
    const scale = alone ? 1 : 1 - far * (1 - PARALLAX.scale);
    return {
      width: card,
      height: GAME_SECTION_HEIGHT,
      // neighbouring cards are behind the current one
      zIndex: Math.round(20 - 10 * Math.abs(away)),
      transform: [{ translateX: away * (card - PARALLAX.offset * far) }, { scale }],
    };
  };

  if (!games.length) return null;
  return (
    <View
      style={styles.frame}
      onLayout={({ nativeEvent: { layout } }) => {
        if (layout.width) setWidth(layout.width);
      }}
    >
      <Carousel
        key={games.length}
        items={games}
        keyOf={({ gameCode }) => gameCode}
        step={card}
        loop={!alone}
        look={look}
        slop={20}
        settle={SLOW_SETTLE}
        style={styles.frame}
        renderItem={game => (
          <GameCard
            game={game}
            onPlay={() => {
              captureAct('homepage_game_click', '点击游戏');
              void toGameDetail(game);
            }}
          />
        )}
      />
    </View>
  );
}

function GameCard({ game, onPlay }: { game: HomeGame; onPlay: () => void }) {
  const { t } = useTranslation('tabbar');
  const { bg } = useTheme();
  const { Figure, size, place } = game;
  const isOwn = game.gameCode === 'VURL';
  const name = isOwn ? t(game.name) : game.name;
  return (
    <View style={styles.card}>
      <Landscape name={game.ground} />
      <View style={styles.layer}>
        <View
          style={{ transform: [{ translateX: place.left / 2 }, { translateY: -place.bottom }] }}
        >
          <Figure width={size.width * FIGURE_SCALE} height={size.height * FIGURE_SCALE} />
        </View>
      </View>
      <LinearGradient colors={['#14182600', '#14182699']} style={styles.shade} />
      <View style={styles.words}>
        <ThemeAppText fontSize={16} bold color="#fff" style={styles.over}>
          {name}
        </ThemeAppText>
        <ThemeAppText style={[styles.text, styles.over]}>
          {isOwn ? t(game.text) : game.text}
        </ThemeAppText>
        <Touchable
          accessibilityLabel={`${t('home.gameSection.buttonText')} · ${name}`}
          onPress={onPlay}
          style={[styles.play, { backgroundColor: game.colour }]}
        >
          <AppText style={[styles.go, { color: bg.bgColorPrimary }]}>
            {t('home.gameSection.buttonText')}
          </AppText>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', height: GAME_SECTION_HEIGHT },
  card: { flex: 1, borderRadius: 16, overflow: 'hidden' },
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 224,
    height: GAME_SECTION_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 150 },
  words: { position: 'absolute', right: 16, bottom: 24, alignItems: 'flex-end' },
  /** The text overlaps the figure on small phones. */
  over: {
    textShadowColor: 'rgba(20, 24, 38, 0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  text: { marginTop: 6, marginBottom: 16 },
  play: { width: 107, height: 34, borderRadius: 16, alignItems: 'center' },
  go: { fontSize: 16, fontWeight: 'bold', lineHeight: 34 },
});
