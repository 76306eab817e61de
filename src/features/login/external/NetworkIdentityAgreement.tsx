import { StyleSheet, View } from 'react-native';
import { getAgreementUrl } from '@/core/environments';
import { MessageBox } from '@/core/overlays/message-box';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { AgreementLink } from '../page/AgreementLink';

type Props = { onOpen: (page: { title: string; uri: string }) => void };

/** Consent text before a login by network identity, with a link to the agreement. */
export function NetworkIdentityAgreement({ onOpen }: Props) {
  const { t, language } = useTranslation('login');
  const title = t('nnia.agreementTitle');
  const open = () => {
    MessageBox.hide();
    onOpen({ title, uri: getAgreementUrl('net-id-auth-agreement', language) });
  };
  return (
    <View style={styles.words}>
      <ThemeAppText lineHeight={22}>{t('nnia.agreementPrefix')}</ThemeAppText>
      <AgreementLink lineHeight={22} title={title} onPress={open} />
    </View>
  );
}

const styles = StyleSheet.create({
  words: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
