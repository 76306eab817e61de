import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { isSingapore } from '@/core/environments';
import { versionUpdate } from '@/core/version/version-update';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { WelcomePicture } from './WelcomePicture';
import { PrivacyModal } from './PrivacyModal';
import { useStart } from './use-start';

export function Welcome() {
  const { asksConsent, agree, isWaiting } = useStart();
  const { visible: offersUpdate } = useSyncExternalStore(
    versionUpdate.subscribe,
    versionUpdate.current,
  );
  return (
    <SafeAreaViewPage>
      <View style={styles.page}>
        <WelcomePicture overseas={isSingapore} covered={asksConsent || offersUpdate} />
        {isWaiting && (
          <Animated.View entering={FadeIn.delay(1000)} style={styles.waiting}>
            <WaveLoading size={24} />
          </Animated.View>
        )}
        {asksConsent && <PrivacyModal onAgree={agree} />}
      </View>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  waiting: { position: 'absolute', bottom: 96, left: 0, right: 0, alignItems: 'center' },
});
