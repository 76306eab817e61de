import { Keyboard } from 'react-native';
import { sendPhoneVerifyCode, sendRegisterEmailCaptcha } from '@/core/api/codes';
import { validateEmail, validatePhone } from '@/core/validators';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { cleanCode } from '@/ui/inputs/code-cells';
import { FieldSuffix } from '@/ui/inputs/FieldSuffix';
import { TextField, type TextFieldProps } from '@/ui/inputs/TextField';
import { useTheme } from '@/ui/theme/theme';
import { useTextControl, type FormControlProps } from './form-context';

const RESEND_PAUSE_S = 60;

type Props = FormControlProps &
  Omit<TextFieldProps, 'value' | 'suffix' | 'editable' | 'keyboardType'> & {
    /** Sends the code by message, or else by e-mail. */
    codeType?: 'phone' | 'email';
    /** Where the code goes; without it nothing can be typed. */
    phoneOrEmail: string;
    /** Calling code by which a phone number is checked. */
    areaCode?: number;
  };

/** A verification code, with the button that sends it. */
export function FormVerifyCodeInput({ name, error, onChangeText, ...props }: Props) {
  const { codeType, phoneOrEmail, areaCode, maxLength = 6, ...input } = props;
  const { field, write, setValue } = useTextControl({ name, error });
  const { t } = useTranslation('register');
  const { secondary, text } = useTheme();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { countdown, setCountdown } = useCountdown();
  const target = phoneOrEmail.trim();

  const send = useAction(async () => {
    Keyboard.dismiss();
    if (countdown > 0) return;
    const isPhone = codeType === 'phone';
    if (isPhone && !validatePhone(target, areaCode)) return ToastFail(t('errors.phone'));
    if (!isPhone && !validateEmail(target)) return ToastFail(t('errors.email'));

    showLoading(t('getVerifyCodeLoading'));
    const [failure] = await (isPhone ? sendPhoneVerifyCode : sendRegisterEmailCaptcha)(target);
    hideLoading();
    if (failure) return;
    setValue('');
    ToastSuccess(t('success.verifyCode'));
    setCountdown(RESEND_PAUSE_S);
  });

  return (
    <TextField
      textContentType="oneTimeCode"
      autoComplete="sms-otp"
      {...field}
      {...input}
      keyboardType="number-pad"
      editable={target !== ''}
      onChangeText={typed => {
        const digits = cleanCode(typed, maxLength);
        write(digits);
        onChangeText?.(digits);
      }}
      suffix={
        <FieldSuffix
          disabled={countdown > 0}
          style={{ color: countdown > 0 ? text.textColorSecondary : secondary }}
          onPress={send.run}
        >
          {countdown > 0 ? `${countdown}s ${t('resend')}` : t('getCode')}
        </FieldSuffix>
      }
    />
  );
}
