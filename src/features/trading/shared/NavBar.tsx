import { BlurView } from 'expo-blur';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { ASSET_CODE_QEL, NAVIGATION_BAR_HEIGHT } from '@/core/constants';
import { system } from '@/device/system';
import { MinioFile } from '@/media/files/MinioFile';
import { MinioImage } from '@/media/images/MinioImage';
import { BackButton } from '@/ui/page/BackButton';
import { reachable } from '@/ui/reachable';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { FavouriteButton } from './FavouriteButton';
import { toExactDecimal } from '@/core/formats/numbers';

/** Scroll offsets between which the bar fades in. */
const FADE_START = 50;
const FADE_END = 200;

/** Size of the symbol for a missing icon. `MinioImage` calls it `imageSize`, `MinioFile` `errorImageSize`. */
const MISSING_ICON = { imageSize: 18, errorImageSize: 18 };

type Props = {
  /** Products that are not issued yet cannot be favourites. */
  isIssued?: boolean;
  /** Scroll offset of the page. */
  scrollY: SharedValue<number>;
  icon: string;
  /** Component that loads the icon. */
  Picture?: typeof MinioImage | typeof MinioFile;
  code: string;
  /** Projects of the showcase have no price and cannot be favourites. */
  price?: number;
  favorite?: boolean;
  onChangeFavorite?: () => void;
};

/** Navigation bar over a product page. All but the back button fades in as the page scrolls. */
export function NavBar(props: Props) {
  const { isIssued = true, scrollY, icon, Picture = MinioImage, code, price } = props;
  const { favorite = false, onChangeFavorite } = props;
  const { top } = useSafeAreaInsets();
  const [isShown, setShown] = useState(false);

  useAnimatedReaction(
    () => scrollY.get() > FADE_START,
    (shown, before) => {
      if (shown !== (before ?? false)) scheduleOnRN(setShown, shown);
    },
  );
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [FADE_START, FADE_END], [0, 1], Extrapolation.CLAMP),
  }));
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: withTiming(scrollY.get() > FADE_START ? 0 : 20, { duration: 300 }) }],
  }));

  return (
    <View pointerEvents="box-none" style={[styles.bar, { height: NAVIGATION_BAR_HEIGHT + top }]}>
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, fade]}>
        {system.os === 'ios' ? (
          <BlurView tint="dark" intensity={20} style={[StyleSheet.absoluteFill, styles.tinted]} />
        ) : (
          <View style={[StyleSheet.absoluteFill, styles.dark]} />
        )}
        <LinearGradient
          colors={['rgba(255,255,255,0.1)', 'rgba(255,255,255,0.05)', 'rgba(255,255,255,0.1)']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <View pointerEvents="box-none" style={styles.row}>
        <BackButton />
        <Animated.View
          {...reachable(isShown)}
          pointerEvents={isShown ? 'box-none' : 'none'}
          style={[styles.title, fade, slide]}
        >
          <Picture uri={icon} width={38} height={38} imageStyle={styles.icon} {...MISSING_ICON} />
          <View style={styles.names}>
            <ThemeAppText bold fontSize={16} lineHeight={20} numberOfLines={1}>
              {code}
            </ThemeAppText>
            {price !== undefined && (
              <ThemeAppText bold lineHeight={18} numberOfLines={1}>
                {`${toExactDecimal(price)} ${ASSET_CODE_QEL}`}
              </ThemeAppText>
            )}
          </View>
          {isIssued && onChangeFavorite && (
            <FavouriteButton favorite={favorite} onPress={onChangeFavorite} />
          )}
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, justifyContent: 'flex-end' },
  tinted: { backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  // nearly opaque: without a blur, page content would show through behind the title
  dark: { backgroundColor: `${COLORS.page}FA` },
  row: {
    height: NAVIGATION_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 20,
  },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { borderRadius: 4 },
  names: { flex: 1 },
});
