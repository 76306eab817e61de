import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { log } from '@/core/log';
import { useRouteParams } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { isUnanswered } from '@/core/request/result';
import { getDefaultErrorMessage } from '@/core/request/status-texts';
import { validatePhone } from '@/core/validators';
import { getOrgByInviteCode, netCardRegisterLogin } from '@/features/login/api';
import { useLoginSuccess } from '@/features/login/shared/use-login-success';
import { Button } from '@/ui/buttons/Button';
import { Calendar } from '@/ui/calendar/Calendar';
import type { FormHandle } from '@/ui/form/Form';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import { FormPhoneInput } from '@/ui/form/FormPhoneInput';
import { FormSelect } from '@/ui/form/FormSelect';
import { FormVerifyCodeInput } from '@/ui/form/FormVerifyCodeInput';
import { EDITION_CODES } from '@/ui/inputs/PhoneInput';
import { Loading } from '@/ui/Loading';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SecretView } from '@/ui/SecretView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { isCompleteCode } from '../organisation/options';
import { dateOf } from '../record/certificate';

const EMPTY = { phone: '', phoneCode: '', inviteCode: '', birthDate: '' };

const { Form, FormField } = formOf<typeof EMPTY>();

/** Registration by network identity: asks for the remaining data of the new account. */
export function CompleteAccountInfo() {
  const { bg } = useTheme();
  const { tempToken } = useRouteParams<'CompleteAccountInfo'>();
  const { showLoading, hideLoading } = useToast();
  const { attemptLogin, onLoginSuccess } = useLoginSuccess();
  const form = useRef<FormHandle<typeof EMPTY>>(null);
  const [values, setValues] = useState(EMPTY);
  const [areaCode, setAreaCode] = useState(EDITION_CODES.firstCode);
  const [calendarVisible, setCalendarVisible] = useState(false);

  const { phone, inviteCode, birthDate } = values;
  const isComplete = isCompleteCode(inviteCode);
  const lookup = useRequest(() => getOrgByInviteCode(inviteCode), [inviteCode], {
    when: isComplete,
  });
  const organisation = isComplete ? lookup.data?.name : undefined;

  const recheck = (field: keyof typeof EMPTY) => void form.current?.validateField(field);
  // validates again once the field's rule has the response
  useEffect(() => {
    if (isComplete && !lookup.loading) recheck('inviteCode');
  }, [isComplete, lookup.loading]);
  useEffect(() => {
    if (form.current?.getValues().phone) recheck('phone');
  }, [areaCode]);

  const inviteCodeProblem = (code: string) => {
    if (!code) return '请输入邀请码';
    if (code === inviteCode && organisation !== undefined) return true;
    // without a response, the code may be correct
    const isUnknown = lookup.error && isUnanswered(lookup.error);
    return isUnknown ? getDefaultErrorMessage() : '请输入正确的邀请码';
  };

  const handleChange = (changed: Partial<typeof EMPTY>, all: typeof EMPTY) => {
    setValues(all);
    // a new calling code clears the number
    if (changed.phone === '') recheck('phone');
  };

  const chooseBirthDate = (date = '') => {
    form.current?.setValues({ birthDate: date });
    setValues(old => ({ ...old, birthDate: date }));
    recheck('birthDate');
  };

  const submit = useAction(async () => {
    Keyboard.dismiss();
    // without a retry, a failed lookup would keep refusing a valid code
    if (lookup.error) void lookup.reload();
    const checked = form.current?.validate();
    if (!checked?.valid) return log('校验未通过:', checked?.errors);
    showLoading('正在登录...');
    const [, session] = await attemptLogin(() =>
      netCardRegisterLogin({ tempToken, agreeProtocol: true, ...checked.values }),
    );
    hideLoading();
    if (session) await onLoginSuccess(session);
  });

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: '补充账号信息' }}>
      <KeyboardScrollView bottomOffset={20} contentContainerStyle={styles.content}>
        <SecretView>
          <Form ref={form} initialValues={EMPTY} onValuesChange={handleChange}>
            <FormField
              name="phone"
              label="手机号"
              required
              message="请输入正确的手机号"
              rules={{ validator: number => validatePhone(number, areaCode) }}
            >
              <FormPhoneInput
                {...EDITION_CODES}
                borderColor={bg.bgColorTertiary}
                placeholder="请输入您的手机号"
                autoComplete="tel"
                onChangeAreaCode={setAreaCode}
              />
              <Note>为保障您账户安全，请绑定手机号</Note>
            </FormField>
            <FormField
              name="phoneCode"
              label="验证码"
              required
              message="请输入验证码"
              rules={{
                validator: code => !code || /^\d{6}$/.test(code) || '验证码为6位数字，请正确输入',
              }}
            >
              <FormVerifyCodeInput
                codeType="phone"
                borderColor={bg.bgColorTertiary}
                placeholder="请输入验证码"
                phoneOrEmail={phone}
                areaCode={areaCode}
              />
            </FormField>
            <FormField
              name="inviteCode"
              label="邀请码"
              required
              rules={{ validator: inviteCodeProblem }}
            >
              <FormInput
                placeholder="请输入邀请码"
                maxLength={8}
                autoCapitalize="characters"
                autoCorrect={false}
                suffix={
                  isComplete && lookup.loading && <Loading size={30} style={styles.spinner} />
                }
              />
              {organisation && <Note>{`注册成功后您将加入【${organisation}】`}</Note>}
            </FormField>
            <FormField name="birthDate" label="出生日期" required message="请选择出生日期">
              <FormSelect
                placeholder="请选择您的出生日期"
                label={birthDate}
                onPress={() => setCalendarVisible(true)}
              />
            </FormField>
          </Form>
        </SecretView>
        <Button
          fill
          rounded
          size="large"
          loading={submit.busy}
          onPress={submit.run}
          containerStyle={styles.button}
        >
          完成
        </Button>
      </KeyboardScrollView>
      <Calendar
        show={calendarVisible}
        format="YYYY-MM-DD"
        maxDate={new Date()}
        defaultDate={dateOf(birthDate)}
        onConfirm={chooseBirthDate}
        onClose={() => setCalendarVisible(false)}
      />
    </SafeAreaViewPage>
  );
}

function Note({ children }: { children: string }) {
  return (
    <ThemeAppText fontSize={12} lineHeight={16} tone="secondary" style={styles.note}>
      {children}
    </ThemeAppText>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 20, paddingBottom: 24 },
  note: { marginTop: 6 },
  button: { marginTop: 12 },
  // offsets the empty margin of the animation
  spinner: { marginRight: -6 },
});
