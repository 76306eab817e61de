import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import type { FormHandle } from '@/ui/form/Form';
import { formOf } from '@/ui/form/form-of';
import { FormInput } from '@/ui/form/FormInput';
import { FormTextarea } from '@/ui/form/FormTextarea';
import { ThemeAppText } from '@/ui/theme/components';

type Application = { amount: string; password: string; repeated: string; remark: string };

const { Form, FormField } = formOf<Application>();

const EMPTY: Application = { amount: '', password: '', repeated: '', remark: '' };

export function Forms() {
  const form = useRef<FormHandle<Application>>(null);
  const [sent, setSent] = useState('');

  const send = () => {
    const checked = form.current?.validate();
    setSent(checked?.valid ? `Sent: ${checked.values.amount}` : '');
  };

  return (
    <View>
      <Form ref={form} initialValues={EMPTY}>
        <FormField name="amount" label="申请数量" required message="请输入数量">
          <FormInput
            placeholder="请输入数量"
            keyboardType="decimal-pad"
            formatter={text => text.replace(/[^\d.]/g, '')}
            suffix="全部"
            onPressSuffix={() => form.current?.setValues({ amount: '1204.5' })}
          />
        </FormField>
        <FormField
          name="password"
          label="Password"
          desc="8 to 20 characters"
          required
          rules={{ validator: text => text.length >= 8 || '密码长度应为 8 到 20 位' }}
        >
          <FormInput placeholder="Password" isSecureTextEntry />
        </FormField>
        <FormField
          name="repeated"
          label="Repeat the password"
          rules={{
            validator: (text, all) =>
              text === all.password ||
              'The two passwords are different. Please type the same password again, to the letter.',
          }}
        >
          <FormInput placeholder="Password" isSecureTextEntry />
        </FormField>
        <FormField name="remark" label="备注" layout="horizontal" required>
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
