import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { browserStyle } from '@/device/browser-style';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { SecretView } from '@/ui/SecretView';
import { COLORS } from '@/ui/theme/tokens';
import type { TotpBinding } from '../api';

/** Secret for an authenticator app, as QR code and as text. */
export function TotpSecret({ qrCodeUrl, secretKey }: TotpBinding) {
  const { t } = useTranslation('user');
  return (
    <SecretView style={styles.column}>
      <AppText style={styles.text}>{t('accountSecurity.bindTotpDesc')}</AppText>
      <Image
        source={qrCodeUrl}
        // keeps the secret out of the image cache
        cachePolicy="none"
        style={styles.picture}
      />
      {/* separate, as iOS copies the whole text of an element */}
      <View>
        <AppText style={styles.key}>{t('accountSecurity.secretKey', { key: '' })}</AppText>
        <AppText selectable style={styles.key}>
          {secretKey}
        </AppText>
      </View>
      <AppText style={styles.warning}>{t('accountSecurity.bindTotpWarning')}</AppText>
    </SecretView>
  );
}

const styles = StyleSheet.create({
  // compact, so that the whole key is visible on the smallest phones
  column: { alignSelf: 'stretch', gap: 10 },
  text: { fontSize: 14, lineHeight: 20, color: '#666666' },
  picture: { width: 140, height: 140, alignSelf: 'center' },
  key: {
    fontSize: 12,
    lineHeight: 18,
    color: '#666666',
    textAlign: 'center',
    // breaks the long key, which phones do by default
    ...browserStyle({ wordBreak: 'break-word' }),
  },
  warning: { fontSize: 13, lineHeight: 20, color: COLORS.red },
});
