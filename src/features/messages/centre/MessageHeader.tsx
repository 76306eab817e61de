import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { GlowBackground } from '@/ui/overlays/GlowBackground';
import { ThemeAppText } from '@/ui/theme/components';

/** Includes the top safe area. */
const HEIGHT = 230;
/** Height below the top safe area in windows lower than `SHORT_WINDOW`, to leave more room for the messages. */
const LOW_HEIGHT = 170;
const SHORT_WINDOW = 700;

const TILES = [
  { route: 'Likes', icon: 'like2', colour: '#FD5749', name: 'messageCenter.type.likes' },
  { route: 'Follows', icon: 'user2', colour: '#885BFF', name: 'messageCenter.type.follows' },
  { route: 'Comments', icon: 'comment', colour: '#3BA7E4', name: 'messageCenter.type.comments' },
] as const;

/** Links to likes, follows and comments, on a panel that extends behind the top bar. */
export function MessageHeader() {
  const { t } = useTranslation('message');
  const { push } = useStack();
  const { top } = useSafeAreaInsets();
  const isShort = useWindowDimensions().height < SHORT_WINDOW;
  return (
    <View style={[styles.panel, { height: isShort ? top + LOW_HEIGHT : HEIGHT }]}>
      <GlowBackground />
      {TILES.map(({ route, icon, colour, name }) => (
        <Touchable key={route} onPress={() => push(route)} style={styles.tile}>
          <View style={[styles.disc, { backgroundColor: `${colour}33` }]}>
            <SvgIcon name={icon} size={24} color={colour} />
          </View>
          <ThemeAppText>{t(name)}</ThemeAppText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-around',
    paddingHorizontal: 24,
    paddingBottom: 20,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
    overflow: 'hidden',
  },
  tile: { alignItems: 'center', gap: 8, minWidth: 80 },
  disc: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
  },
});
