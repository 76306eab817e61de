import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { useStack } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { LinearGradientDivider } from '@/ui/decorations/LinearGradientDivider';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

const ENTRIES = [
  {
    route: 'ComputeCardActivation',
    title: 'card.entryActivation',
    text: 'card.entryActivationDesc',
    label: 'card.entryActivationA11y',
    mark: 'M27 13L18 24H25L23 32L33 20H26Z',
  },
  {
    route: 'ComputeCardUsage',
    title: 'card.entryUsage',
    text: 'card.entryUsageDesc',
    label: 'card.entryUsageA11y',
    mark: 'M15 28V20H19V28ZM23 28V14H27V28ZM31 28V23H35V28Z',
  },
] as const;

/** Windows narrower than this have smaller pictures and two lines of text, so that no word is cut off. */
const NARROW = 390;

/** Links to the activation and usage of compute cards, for verified users. */
export function ComputeCardEntries() {
  const { t } = useTranslation('compute');
  const { push } = useStack();
  const isNarrow = useWindowDimensions().width < NARROW;
  const isVerified = useUserInfo(state => state.isVerified);
  if (!isVerified) return null;
  return (
    <View style={styles.box}>
      {ENTRIES.map(({ route, title, text, label, mark }, place) => (
        <View key={route} style={styles.half}>
          {place > 0 && <LinearGradientDivider direction="vertical" thickness={1} length={36} />}
          <Touchable
            activeOpacity={0.72}
            accessibilityLabel={t(label)}
            onPress={() => push(route)}
            style={styles.tile}
          >
            <Svg
              width={isNarrow ? 32 : 50}
              height={isNarrow ? 26 : 40}
              viewBox="0 0 50 40"
              aria-hidden
            >
              <Rect x="3" y="5" width="44" height="31" rx="6" fill="#5B3FC4" />
              <Rect x="3" y="5" width="44" height="31" rx="6" fill="#FFFFFF" fillOpacity={0.12} />
              <Path d={mark} fill="#E6D8FF" />
            </Svg>
            <View style={styles.words}>
              <ThemeAppText lineHeight={24} numberOfLines={1} style={styles.title}>
                {t(title)}
              </ThemeAppText>
              <ThemeAppText
                fontSize={isNarrow ? 11 : 12}
                lineHeight={16}
                color={COLORS.textSecondary}
                numberOfLines={isNarrow ? 2 : 1}
                adjustsFontSizeToFit
                minimumFontScale={0.8}
              >
                {t(text)}
              </ThemeAppText>
            </View>
          </Touchable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 72,
    flexDirection: 'row',
    marginBottom: 20,
    borderRadius: 14,
    backgroundColor: COLORS.box,
  },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  tile: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 8 },
  words: { flex: 1 },
  title: { fontWeight: '600' },
});
