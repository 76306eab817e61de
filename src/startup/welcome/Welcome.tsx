import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { isSingapore } from '@/core/environments';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { useVersionDialog } from '@/ui/overlays/VersionUpdateProvider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { WelcomePicture } from './WelcomePicture';
import { PrivacyModal } from './PrivacyModal';
import { useStart } from './use-start';

export function Welcome() {
  const { asksConsent, agree, isWaiting } = useStart();
  const { visible: offersUpdate } = useVersionDialog();
  return (
    <SafeAreaViewPage bottomInset={false}>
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
