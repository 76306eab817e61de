import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStack } from '@/core/navigation/navigation';
import { useUserSettings, type AppPreference as Choice } from '@/core/stores/settings';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useSize } from '@/ui/use-size';
import { Carousel, SLOW_SETTLE } from '@/ui/widgets/Carousel';
import { AppPreferenceTips } from './AppPreferenceTips';
import { CARD_HEIGHT, CARD_WIDTH, CARDS, deckLook } from './cards';
import { PreferenceCard } from './PreferenceCard';
import { PreferenceGround } from './PreferenceGround';

/** Height of the cards including protruding parts. Screens with less space scale them down. */
const DECK_HEIGHT = CARD_HEIGHT + 110;

/** Shakes the cards once after the page has opened, as a hint that they can be swiped. */
const useShake = () => {
  const shake = useSharedValue(0);
  useEffect(() => {
    const back = withSpring(0, { damping: 5, stiffness: 120, mass: 1 });
    shake.set(withDelay(350, withSequence(withTiming(-5, { duration: 80 }), back)));
  }, [shake]);
  return shake;
};

/** Asks after the first login what the home tab should focus on. */
export function Preference() {
  return (
    <SafeAreaViewPage bottomInset={false}>
      <AppPreference />
    </SafeAreaViewPage>
  );
}

function AppPreference() {
  const { t } = useTranslation('system');
  const { top, bottom } = useSafeAreaInsets();
  const { replace, isOnTop } = useStack();
  const [front, setFront] = useState(0);
  const [available, measure] = useSize();
  const shake = useShake();
  const scale = Math.min(1, (available.height || DECK_HEIGHT) / DECK_HEIGHT);

  const choose = (preference: Choice) => {
    // ignores a second tap
    if (!isOnTop()) return;
    useUserSettings.getState().setAppPreference(preference, () => replace('Tabbar'));
  };

  return (
    <>
      {CARDS.map(({ id, ground }, place) => (
        <PreferenceGround key={id} name={ground} shown={place === front} />
      ))}
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.header}>
          <Touchable touchMargin={20} onPress={() => choose('all')}>
            <ThemeAppText lineHeight={20}>{t('preference.Skip')}</ThemeAppText>
          </Touchable>
        </View>
        <AppPreferenceTips />
        <View style={styles.room} onLayout={measure}>
          <Carousel
            loop
            items={CARDS}
            keyOf={({ id }) => id}
            step={CARD_WIDTH * scale}
            before={1}
            index={front}
            onChange={setFront}
            settle={SLOW_SETTLE}
            look={away => {
              'worklet';
              return deckLook(away, scale);
            }}
            style={styles.deck}
            renderItem={card => (
              <PreferenceCard data={card} shakeValue={shake} onPress={() => choose(card.id)} />
            )}
          />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 20,
  },
  room: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  deck: { height: CARD_HEIGHT * 1.6, alignItems: 'center', justifyContent: 'center' },
});
