import { StyleSheet, View } from 'react-native';
import { isSingapore } from '@/core/environments';
import { useFeatures } from '@/core/stores/features';
import { useTranslation } from '@/localisation/i18n';
import { LoginKindButton } from '../page/LoginKindButton';
import { EXTERNAL_LOGINS, type ExternalLoginKind } from './kinds';

/** Row of buttons for the external logins. */
export function ThirdPartyLogin({ onPress }: { onPress: (kind: ExternalLoginKind) => void }) {
  const { t } = useTranslation('login');
  const certification = useFeatures('login.certificationVisible');
  const kinds: readonly ExternalLoginKind[] =
    !isSingapore && certification.visible ? ['wAuth', 'wechat'] : ['wechat'];

  return (
    <View style={styles.row}>
      {kinds.map(kind => {
        const { name, icon } = EXTERNAL_LOGINS[kind];
        return (
          <LoginKindButton key={kind} name={t(name)} icon={icon} onPress={() => onPress(kind)} />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // at the bottom if the page has spare height
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 24,
    marginTop: 'auto',
    paddingTop: 24,
  },
});
