import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { NumericKeyboard } from '@/ui/inputs/NumericKeyboard';
import { Overlay } from '@/ui/overlays/Overlay';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { AnswerBox } from './AnswerBox';
import { CaptchaPicture } from './CaptchaPicture';
import { SlideCheck } from './SlideCheck';

type Props = {
  /** Key of the picture. The captcha is open while it is not empty. */
  captchaKey: string;
  /** Answer that the user typed. */
  captchaValue: string;
  setCaptchaValue: (value: string) => void;
  onClose: () => void;
  /** Requests a new picture. The parent must pass a new key and an empty value. */
  onRefresh: () => void;
  /** Called when the handle was dragged to the end. The parent must have the answer checked. */
  onSuccess: () => void;
};

/** Captcha dialog: the user types the answer to a picture, then drags a handle to the end of its track. */
export function ImageCaptcha(props: Props) {
  const { captchaKey, onClose } = props;
  if (!captchaKey) return null;
  return (
    <Overlay layer="sheet" onBack={onClose}>
      <Captcha {...props} />
    </Overlay>
  );
}

const KEYPAD_HEIGHT = 280;

function Captcha(props: Props) {
  const { captchaKey, captchaValue, setCaptchaValue, onClose, onRefresh, onSuccess } = props;
  const { t } = useTranslation('login');
  const { text } = useTheme();
  const { ToastFail } = useToast();
  const { top, bottom } = useSafeAreaInsets();
  const [isSuccess, setIsSuccess] = useState(false);
  const [isTyping, setIsTyping] = useState(true);

  const [shownKey, setShownKey] = useState(captchaKey);
  if (shownKey !== captchaKey) {
    setShownKey(captchaKey);
    setIsSuccess(false);
    setIsTyping(true);
  }

  const showInputError = () => ToastFail(t('captcha.pleaseInputCaptcha'));
  const handleVerifySuccess = () => {
    setIsSuccess(true);
    onSuccess();
  };

  return (
    <>
      <Animated.View entering={FadeIn.duration(200)} style={styles.dimming} />
      <View
        style={[styles.container, { top, bottom: KEYPAD_HEIGHT + bottom }]}
        pointerEvents="box-none"
      >
        <Animated.View
          entering={FadeInUp.duration(250)}
          role="dialog"
          aria-label={t('captcha.safetyVerify')}
          style={styles.card}
        >
          <View style={styles.header}>
            <AppText accessibilityRole="header" style={styles.title}>
              {t('captcha.safetyVerify')}
            </AppText>
            <SvgIcon
              name="close"
              size={14}
              color={text.textColorSecondary}
              label={t('common:actions.close')}
              onPress={onClose}
            />
          </View>
          <CaptchaPicture captchaKey={captchaKey} onRefresh={onRefresh} style={styles.picture}>
            <View style={styles.another}>
              <SvgIcon name="refresh" size={16} color={text.textColorTertiary} />
            </View>
          </CaptchaPicture>
          <AnswerBox
            value={captchaValue}
            isTyping={isTyping && !isSuccess}
            disabled={isSuccess}
            onPress={() => setIsTyping(true)}
          />
          <SlideCheck
            isSuccess={isSuccess}
            hasAnswer={captchaValue !== ''}
            onBlocked={showInputError}
            onSuccess={handleVerifySuccess}
          />
        </Animated.View>
      </View>
      <NumericKeyboard
        visible={isTyping}
        value={captchaValue}
        onChange={value => {
          // a changed answer needs a new drag of the handle
          setIsSuccess(false);
          setCaptchaValue(value);
        }}
        onClose={() => setIsTyping(false)}
        maxLength={2}
      />
    </>
  );
}

const styles = StyleSheet.create({
  dimming: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 24, 38, 0.60)' },
  container: { position: 'absolute', left: 20, right: 20, justifyContent: 'center' },
  card: { gap: 16, padding: 20, borderRadius: 24, backgroundColor: '#FFFFFF' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  picture: { width: '100%' },
  another: { position: 'absolute', right: 16 },
  title: { flexShrink: 1, fontSize: 18, lineHeight: 24, fontWeight: '600', color: COLORS.page },
});
