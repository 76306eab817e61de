import { StyleSheet } from 'react-native';
import { getAgreementUrl } from '@/core/environments';
import { MessageBox } from '@/core/overlays/message-box';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { AgreementLink } from '../page/AgreementLink';

type Props = { onOpen: (page: { title: string; uri: string }) => void };

/** What the person agrees to before the network identity is asked. The agreement opens from here. */
export function NetworkIdentityAgreement({ onOpen }: Props) {
  const { t, language } = useTranslation('login');
  const title = t('nnia.agreementTitle');
  const open = () => {
    MessageBox.hide();
    onOpen({ title, uri: getAgreementUrl('net-id-auth-agreement', language) });
  };
  return (
    <ThemeAppText lineHeight={22} style={styles.text}>
      {t('nnia.agreementPrefix')}
      <AgreementLink lineHeight={22} title={title} onPress={open} />
    </ThemeAppText>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
