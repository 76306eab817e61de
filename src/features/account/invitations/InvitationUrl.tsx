import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { CONSOLE_URL } from '@/core/environments';
import { hexToRgba } from '@/core/formats/colours';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import { useUserInfo } from '@/core/stores/session';
import { clipboard } from '@/device/clipboard';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { LinkMark } from './pictures';

/** Registration link with the user's invite code. */
export function InvitationUrl() {
  const { t } = useTranslation('user');
  const { bgColorTertiary } = useTheme().bg;
  const { ToastSuccess } = useToast();
  const code = useUserInfo(({ user }) => user?.userCode ?? '');
  const link = `${CONSOLE_URL}#/auth/register?inviteCode=${code}`;

  const copy = async () => {
    await clipboard.copy(link);
    captureAct('copy_invitation_url', '复制邀请链接', { invitation_url: link });
    ToastSuccess(t('inviteCode.copyTips'));
  };
  return (
    <View style={styles.block}>
      <View style={styles.title}>
        <LinkMark />
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {t('inviteCode.inviteLink')}
        </ThemeAppText>
      </View>
      <View style={[styles.box, { backgroundColor: bgColorTertiary }]}>
        <ThemeAppText numberOfLines={1} lineHeight={20}>
          {link}
        </ThemeAppText>
        <LinearGradient
          pointerEvents="none"
          colors={[hexToRgba(bgColorTertiary, 0), bgColorTertiary, bgColorTertiary]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.fade}
        />
        <Button rounded containerStyle={styles.copy} onPress={copy}>
          {t('common:actions.copy')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // overlaps the lower part of the light
  block: { gap: 12, marginTop: -44, marginBottom: 24, zIndex: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: {
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 24,
    overflow: 'hidden',
  },
  fade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: 180 },
  copy: { position: 'absolute', right: 8, minWidth: 72 },
});
