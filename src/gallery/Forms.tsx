/*
 * Shows a registration form with most of its field kinds, and a button that validates it through
 * the form's ref. The form holds the values. The phone number and the calling code are also kept
 * in state, because the code input and the phone rule need them while rendering. Each validator
 * returns true for a good value and the message to show for a bad one. Pressing the button writes
 * a line under the form when all fields pass.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { validateEmail, validatePhone } from '@/core/validators';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import type { FormHandle } from '@/ui/form/Form';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import { FormPhoneInput } from '@/ui/form/FormPhoneInput';
import { FormSelect } from '@/ui/form/FormSelect';
import { FormTextarea } from '@/ui/form/FormTextarea';
import { FormVerifyCodeInput } from '@/ui/form/FormVerifyCodeInput';
import { ThemeAppText } from '@/ui/theme/components';

/**
 * Each key is a field name that `FormField` can take. The enterprise is a number, the key of an
 * entry in `ENTERPRISES`, and is optional because nothing is selected at the start.
 */
type Application = {
  phone: string;
  code: string;
  email: string;
  password: string;
  repeated: string;
  enterprise?: number;
  amount: string;
  remark: string;
};

/**
 * Called once, outside the component. Calling it during a render could give new component types
 * each time, and React would then unmount the fields and lose their state.
 */
const { Form, FormField } = formOf<Application>();

const EMPTY: Application = {
  phone: '',
  code: '',
  email: 'li.wei@example.com',
  password: '',
  repeated: '',
  amount: '',
  remark: '',
};

const ENTERPRISES = [
  { key: 1, name: 'Northern Light Computing' },
  { key: 2, name: '一家名称很长的数据与算力服务有限责任公司（上海自由贸易试验区分公司）' },
];

export function Forms() {
  const form = useRef<FormHandle<Application>>(null);
  const { t } = useTranslation('register');
  const [phone, setPhone] = useState('');
  // The phone rule closes over this value, so a new calling code takes effect with the render that
  // follows the change.
  const [areaCode, setAreaCode] = useState(86);
  const [sent, setSent] = useState('');

  // A failed validation, or a ref that isn't attached yet, clears the line of an earlier success.
  // Amount "5" with the second enterprise gives "Sent: 5 to 2".
  const send = () => {
    const checked = form.current?.validate();
    setSent(checked?.valid ? `Sent: ${checked.values.amount} to ${checked.values.enterprise}` : '');
  };

  return (
    <View>
      <Form ref={form} initialValues={EMPTY} onValuesChange={(_, all) => setPhone(all.phone)}>
        <FormField
          name="phone"
          label="手机号"
          required
          rules={{ validator: number => validatePhone(number, areaCode) || t('errors.phone') }}
        >
          <FormPhoneInput placeholder={t('placeholder.phone')} onChangeAreaCode={setAreaCode} />
        </FormField>
        <FormField
          name="code"
          label={t('labels.phoneVerifyCode')}
          required
          message={t('errors.verifyCode')}
        >
          <FormVerifyCodeInput
            codeType="phone"
            phoneOrEmail={phone}
            areaCode={areaCode}
            placeholder={t('placeholder.phoneVerifyCode')}
          />
        </FormField>
        <FormField
          name="email"
          label="E-mail"
          rules={{ validator: address => validateEmail(address) || t('errors.email') }}
        >
          <FormInput placeholder="E-mail" keyboardType="email-address" />
        </FormField>
        <FormField
          name="password"
          label="Password"
          desc="8 to 20 characters"
          required
          rules={{ validator: text => text.length >= 8 || 'At least 8 characters' }}
        >
          <FormInput placeholder="Password" isSecureTextEntry />
        </FormField>
        <FormField
          name="repeated"
          label="Repeat the password"
          rules={{
            // The second argument holds the values of the whole form, so the rule compares with
            // the current password. Two empty strings are equal and pass this rule.
            validator: (text, all) =>
              text === all.password ||
              'The two passwords are different. Please type the same password again, to the letter.',
          }}
        >
          <FormInput placeholder="Password" isSecureTextEntry />
        </FormField>
        <FormField name="enterprise" label="申请企业" required message="请选择企业">
          <FormSelect options={ENTERPRISES} placeholder="请选择企业" />
        </FormField>
        <FormField label="Loading">
          <FormSelect loading />
        </FormField>
        <FormField name="amount" label="申请数量" required message="请输入数量">
          <FormInput
            placeholder="请输入数量"
            keyboardType="decimal-pad"
            formatter={text => text.replace(/[^\d.]/g, '')}
            suffix="全部"
            onPressSuffix={() => form.current?.setValues({ amount: '1204.5' })}
          />
        </FormField>
        <FormField name="remark" label="备注" layout="horizontal">
          <FormTextarea placeholder="请输入备注" />
        </FormField>
      </Form>
      <Button size="large" fill rounded onPress={send}>
        提交
      </Button>
      <ThemeAppText>{sent}</ThemeAppText>
    </View>
  );
}
