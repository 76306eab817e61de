import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { useAction } from '@/core/hooks/use-action';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { SUCCESS } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { gradientStops } from '@/ui/decorations/gradient';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { scanCodeConfirmLogin } from '../api';

/** Confirms the login of a browser after its QR code was scanned. */
export function ConfirmLogin() {
  const { t } = useTranslation('system');
  const { qrCode } = useRouteParams<'ConfirmLogin'>();
  const { replace, goBack, isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();

  const confirm = useAction(async () => {
    const { token } = useUserInfo.getState();
    if (!qrCode || !token) {
      ToastFail(t('confirmLogin.qrCodeExpired'));
      return replace('ScanCode');
    }
    showLoading(t('confirmLogin.loggingIn'));
    const [error, answer] = await scanCodeConfirmLogin(qrCode, token);
    hideLoading();
    if (!error && (answer === true || answer.code === SUCCESS)) {
      // shown even if the user has left the page, as the browser is now logged in
      if (useUserInfo.getState().token === token) ToastSuccess(t('confirmLogin.loginSuccess'));
      return goBack();
    }
    if (!isOnTop()) return undefined;
    const reason = error?.msg || t('confirmLogin.loginFail');
    return MyAlert.alert(
      t('confirmLogin.loginError'),
      reason + t('confirmLogin.separator') + t('confirmLogin.pleaseReScan'),
      [{ text: t('scanCode.reScan'), isLinearGradient: true, onPress: () => replace('ScanCode') }],
    );
  });

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('confirmLogin.navTitle') }}>
      <View style={styles.page}>
        <RadialGradientCard containerStyle={styles.panel}>
          <View style={styles.group}>
            <ScreenPicture />
            <ThemeAppText bold fontSize={20} lineHeight={28} style={styles.question}>
              {t('confirmLogin.confirmLoginTip')}
            </ThemeAppText>
          </View>
          <View style={styles.buttons}>
            <Button
              fill
              rounded
              size="large"
              textStyle={styles.bold}
              loading={confirm.busy}
              onPress={confirm.run}
            >
              {t('confirmLogin.confirmLogin')}
            </Button>
            <Button
              fill
              rounded
              size="large"
              type="default"
              textStyle={styles.bold}
              onPress={goBack}
            >
              {t('confirmLogin.cancelLogin')}
            </Button>
          </View>
        </RadialGradientCard>
      </View>
    </SafeAreaViewPage>
  );
}

/** Drawing of a computer with a check mark. */
function ScreenPicture() {
  return (
    <Svg width={96} height={96} viewBox="0 0 96 96" aria-hidden>
      <Defs>
        <LinearGradient id="login-screen" x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#C4A4FF', '#6C4DFF'])}
        </LinearGradient>
      </Defs>
      <Rect x={8} y={16} width={80} height={52} rx={8} fill="url(#login-screen)" />
      <Rect x={14} y={22} width={68} height={40} rx={4} fill="#1E2233" />
      <Path d="M38 68H58L62 80H34Z" fill="#4A5272" />
      <Rect x={26} y={79} width={44} height={5} rx={2.5} fill="#6A7396" />
      <Circle cx={48} cy={42} r={12} fill="#66D193" />
      <Path
        d="M42.5 42.5L46.5 46.5L54 38.5"
        stroke="#FFFFFF"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16 },
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 120,
    paddingBottom: 60,
  },
  group: { alignItems: 'center', gap: 24 },
  question: { textAlign: 'center' },
  buttons: { width: 200, gap: 20 },
  bold: { fontWeight: 'bold' },
});
