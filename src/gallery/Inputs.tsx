/*
 * Shows the text inputs in their variants: plain, with an error line, for phone numbers, and a
 * check line for consent. The inputs are controlled, so small wrappers hold the text in state and
 * pass it back with its setter.
 */
import { useState } from 'react';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { Input, type InputProps } from '@/ui/inputs/Input';
import { InputWithError } from '@/ui/inputs/InputWithError';
import { PhoneInput } from '@/ui/inputs/PhoneInput';
import { ThemeAppText } from '@/ui/theme/components';

const LONG = 'a.very.long.name.of.a.person@department.of.a.company.example';

/**
 * The label serves as the React key, so it must be present and unique within this list.
 */
const FIELDS: readonly (Partial<InputProps> & { error?: string })[] = [
  { label: '邮箱', placeholder: '请输入邮箱' },
  { label: 'E-mail', value: LONG },
  { label: '登录密码', value: 'secret words', isSecureTextEntry: true },
  { label: 'Code', value: '482913', suffix: '获取验证码', onPressSuffix: () => {} },
  { label: 'Read only', value: 'QEL 1,204.5', editable: false, suffix: <SvgIcon name="lock" /> },
];

/**
 * The given value is only the initial text. A later change of the prop doesn't reach the state.
 */
function Typed({ value, ...field }: Partial<InputProps> & { error?: string; checked?: boolean }) {
  const [text, setText] = useState(value ?? '');
  // `checked` only selects the component and is taken out here, so it isn't passed on to either
  // input.
  const { checked, ...rest } = field;
  if (!checked) return <Input {...rest} value={text} setValue={setText} />;
  return <InputWithError {...rest} value={text} setValue={setText} />;
}

function Phone({ value, ...field }: { value: string; editable?: boolean; label?: string }) {
  const [phone, setPhone] = useState(value);
  return <PhoneInput {...field} value={phone} setValue={setPhone} style={{ borderRadius: 21 }} />;
}

function Consent() {
  const [checked, setChecked] = useState(false);
  // The same words are the label of the line and its visible text, so both stay equal.
  const words = 'I have read the terms of use and the privacy policy, and agree to them';
  return (
    <CheckLine checked={checked} onCheck={setChecked} label={words} lineHeight={20}>
      <ThemeAppText lineHeight={20} style={{ flex: 1 }}>
        {words}
      </ThemeAppText>
    </CheckLine>
  );
}

/**
 * The list is rendered twice, plain and with errors. The keys repeat without a clash because each
 * `map` makes its own array of children.
 */
export function Inputs() {
  return (
    <>
      <Consent />
      <Phone label="手机号" value="" />
      <Phone label="Calling code selected from the number" value="98887777" />
      <Phone value="13800138000" editable={false} />
      {FIELDS.map(field => (
        <Typed key={field.label} {...field} />
      ))}
      {FIELDS.map(field => (
        <Typed key={field.label} {...field} checked />
      ))}
      <Typed checked label="旧密码" value="12" isSecureTextEntry error="密码长度应为 8 到 20 位" />
      <Typed
        checked
        label="Invite code"
        value="QX-11"
        error="This invite code has been used by somebody else or has expired. Ask for a new one."
      />
    </>
  );
}
