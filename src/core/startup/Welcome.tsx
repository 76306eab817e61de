import { StyleSheet, View } from 'react-native';
import { isSingapore } from '@/core/environments';
import { useUserSettings } from '@/core/stores/settings';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { WelcomePicture } from '@/ui/pictures/WelcomePicture';
import { PrivacyModal } from './PrivacyModal';
import { useStart } from './use-start';

export function Welcome() {
  const { asksConsent } = useStart();
  return (
    <SafeAreaViewPage>
      <View style={styles.page}>
        <WelcomePicture overseas={isSingapore} />
        {asksConsent && (
          <PrivacyModal onAgree={() => useUserSettings.getState().setIsAgreePrivacy(true)} />
        )}
      </View>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
