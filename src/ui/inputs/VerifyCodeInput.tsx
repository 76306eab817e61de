import { Keyboard, View } from 'react-native';
import { sendPhoneVerifyCode, sendRegisterEmailCaptcha } from '@/core/api/codes';
import { RESEND_PAUSE_S } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useToast } from '@/core/overlays/use-toast';
import { validateEmail, validatePhone } from '@/core/validators';
import { useTranslation } from '@/localisation/i18n';
import { useTheme } from '@/ui/theme/theme';
import { cleanCode } from './code-cells';
import { FieldLabel } from './FieldLabel';
import { FieldSuffix } from './FieldSuffix';
import { TextField, type TextFieldProps } from './TextField';

type FieldProps = Omit<
  TextFieldProps,
  'value' | 'onChangeText' | 'suffix' | 'editable' | 'keyboardType'
>;

export type VerifyCodeInputProps = FieldProps & {
  /** Border colour while there is no error. */
  borderColor?: string;
  /** Whether the code is sent by text message or by e-mail. */
  codeType?: 'phone' | 'email';
  /** Recipient of the code. Without one, the field is disabled. */
  phoneOrEmail: string;
  /** Calling code used to validate the phone number. */
  areaCode?: number;
  /** Runs before a code is sent. Resolves to false to cancel, after telling the user why. */
  beforeGetCode?: () => Promise<boolean>;
};

type Props = VerifyCodeInputProps & {
  label?: string;
  labelColor?: string;
  code: string;
  setCode: (code: string) => void;
  /** Called after a new code has been sent, to clear the old one. Default: `setCode('')`. */
  onClear?: () => void;
  error?: boolean;
};

/** Field for a verification code, with a link that sends one. `style` applies to the box. */
export function VerifyCodeInput(props: Props) {
  const { label, labelColor, code, setCode, onClear = () => setCode(''), ...rest } = props;
  const { codeType, phoneOrEmail, areaCode, beforeGetCode, maxLength = 6, ...input } = rest;
  const { t } = useTranslation('register');
  const { secondary, text } = useTheme();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { countdown, setCountdown } = useCountdown();
  const target = phoneOrEmail.trim();
  const isWaiting = countdown > 0;

  const send = useAction(async () => {
    Keyboard.dismiss();
    if (isWaiting) return;
    if (beforeGetCode && !(await beforeGetCode())) return;
    const isPhone = codeType === 'phone';
    if (isPhone && !validatePhone(target, areaCode)) return ToastFail(t('errors.phone'));
    if (!isPhone && !validateEmail(target)) return ToastFail(t('errors.email'));

    showLoading(t('getVerifyCodeLoading'));
    const [failure] = await (isPhone ? sendPhoneVerifyCode : sendRegisterEmailCaptcha)(target);
    hideLoading();
    if (failure) return;
    onClear();
    ToastSuccess(t('success.verifyCode'));
    setCountdown(RESEND_PAUSE_S);
  });

  return (
    <View>
      <FieldLabel color={labelColor}>{label}</FieldLabel>
      <TextField
        accessibilityLabel={label}
        textContentType="oneTimeCode"
        autoComplete={codeType === 'phone' ? 'sms-otp' : 'one-time-code'}
        {...input}
        value={code}
        keyboardType="number-pad"
        editable={target !== ''}
        onChangeText={typed => setCode(cleanCode(typed, maxLength))}
        suffix={
          <FieldSuffix
            disabled={isWaiting}
            style={{ color: isWaiting ? text.textColorSecondary : secondary }}
            onPress={send.run}
          >
            {isWaiting ? `${countdown}s ${t('resend')}` : t('getCode')}
          </FieldSuffix>
        }
      />
    </View>
  );
}
