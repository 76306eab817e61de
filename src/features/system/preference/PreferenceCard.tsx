import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { Landscape } from '@/features/game/shared/Landscape';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useCardLook } from '@/ui/widgets/Carousel';
import { CARD_HEIGHT, CARD_WIDTH, pictureLook, wordsLook, type PreferenceCardData } from './cards';
import { Player, Treasure } from './pictures';

type Props = {
  data: PreferenceCardData;
  onPress: () => void;
  /** Rotation of the shake animation, in degrees. */
  shakeValue: SharedValue<number>;
};

const PICTURES = { product: Treasure, game: Player };

export function PreferenceCard({ data, onPress, shakeValue }: Props) {
  const { t, language } = useTranslation('system');
  const shaken = useAnimatedStyle(() => ({ transform: [{ rotate: `${shakeValue.get()}deg` }] }));
  const picture = useCardLook(pictureLook);
  const words = useCardLook(wordsLook);
  const Picture = PICTURES[data.id];
  const isChinese = language === 'zh';
  const text = t(data.text);
  const go = t('preference.buttonText');

  return (
    <Animated.View style={[styles.card, shaken]}>
      <View style={styles.ground}>
        <View style={styles.landscape}>
          <Landscape name={data.ground} />
          <LinearGradient colors={['#14182600', '#141826B3']} style={styles.shade} />
        </View>
        <Animated.View pointerEvents="none" style={[styles.picture, data.frame, picture]}>
          <Picture />
        </Animated.View>
        <Animated.View style={[styles.words, words]}>
          <ThemeAppText bold fontSize={16} lineHeight={22} color="#FFFFFF" style={styles.text}>
            {text}
          </ThemeAppText>
          <Touchable
            accessibilityLabel={`${go} · ${text}`}
            touchMargin={10}
            onPress={onPress}
            style={styles.pill}
          >
            <LinearGradient colors={data.pill.colours} style={styles.fill} />
            <LinearGradient colors={data.pill.shine} locations={[0.746, 1]} style={styles.fill} />
            <View style={[styles.go, isChinese && styles.apart]}>
              <ThemeAppText bold color="#FFFFFF">
                {go}
              </ThemeAppText>
              {isChinese && (
                <ThemeAppText bold color="#FFFFFF">
                  GO
                </ThemeAppText>
              )}
            </View>
          </Touchable>
        </Animated.View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: CARD_HEIGHT, paddingTop: 20 },
  ground: { flex: 1 },
  landscape: { flex: 1, borderRadius: 24, overflow: 'hidden' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 200 },
  picture: { position: 'absolute' },
  words: {
    position: 'absolute',
    left: 20,
    right: 20,
    bottom: 28,
    alignItems: 'center',
    gap: 14,
  },
  text: { textAlign: 'center' },
  pill: { width: 128, height: 34, borderRadius: 17 },
  fill: { ...StyleSheet.absoluteFill, borderRadius: 17 },
  go: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 18,
  },
  apart: { justifyContent: 'space-between' },
});
