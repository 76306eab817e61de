import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { browserStyle } from '@/device/browser-style';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { SecretView } from '@/ui/SecretView';
import { COLORS } from '@/ui/theme/tokens';
import type { TotpBinding } from '../api';

/** The secret that an authenticator app shares with the platform: to scan, or to type. */
export function TotpSecret({ qrCodeUrl, secretKey }: TotpBinding) {
  const { t } = useTranslation('user');
  return (
    <SecretView style={styles.column}>
      <AppText style={styles.text}>{t('accountSecurity.bindTotpDesc')}</AppText>
      <Image
        source={qrCodeUrl}
        // nothing of it stays on the phone
        cachePolicy="none"
        style={styles.picture}
      />
      <AppText selectable style={styles.key}>
        {t('accountSecurity.secretKey', { key: secretKey })}
      </AppText>
      <AppText style={styles.warning}>{t('accountSecurity.bindTotpWarning')}</AppText>
    </SecretView>
  );
}

const styles = StyleSheet.create({
  // on the smallest phones the whole key still stands above the fold
  column: { alignSelf: 'stretch', gap: 10 },
  text: { fontSize: 14, lineHeight: 20, color: '#666666' },
  picture: { width: 140, height: 140, alignSelf: 'center' },
  key: {
    fontSize: 12,
    lineHeight: 18,
    color: '#666666',
    textAlign: 'center',
    // phones break a long key by themselves
    ...browserStyle({ wordBreak: 'break-word' }),
  },
  warning: { fontSize: 13, lineHeight: 20, color: COLORS.red },
});
