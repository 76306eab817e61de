import { StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { IdentityPicture } from '../entry/IdentityPicture';

/** Label and colour of each face verification status. */
const CERTIFY_STATUS_MAP = {
  0: { label: 'user:startingAuth.status.notStarted', color: undefined },
  1: { label: 'user:startingAuth.status.failed', color: '#f56c6c' },
  2: { label: 'user:startingAuth.status.passed', color: '#67c23a' },
} as const;

type Props = { status: keyof typeof CERTIFY_STATUS_MAP; onPress: () => void };

/** Face verification step: shows the status and opens the face page on a press. */
export function FaceVerifySection({ status, onPress }: Props) {
  const { t } = useTranslation();
  const { label, color } = CERTIFY_STATUS_MAP[status];
  return (
    <Touchable onPress={onPress} style={styles.section}>
      <IdentityPicture />
      <ThemeAppText bold fontSize={16} lineHeight={24} color={color} style={styles.text}>
        {t(label)}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: 28, paddingTop: 64, paddingHorizontal: 24 },
  text: { textAlign: 'center' },
});
