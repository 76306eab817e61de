import { StyleSheet } from 'react-native';
import { getAgreementUrl } from '@/core/environments';
import { MessageBox } from '@/core/overlays/message-box';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = { onOpen: (page: { title: string; uri: string }) => void };

/** What the person agrees to before the network identity is asked. The agreement opens from here. */
export function NetworkIdentityAgreement({ onOpen }: Props) {
  const { t, language } = useTranslation('login');
  const { secondary } = useTheme();
  const title = t('nnia.agreementTitle');
  const open = () => {
    MessageBox.hide();
    onOpen({ title, uri: getAgreementUrl('net-id-auth-agreement', language) });
  };
  return (
    <ThemeAppText lineHeight={22} style={styles.text}>
      {t('nnia.agreementPrefix')}
      <ThemeAppText accessibilityRole="link" lineHeight={22} color={secondary} onPress={open}>
        {`《${title}》`}
      </ThemeAppText>
    </ThemeAppText>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
