import { createFormStore, refusal, type FormRule } from './form-store';

const cases: readonly [
  what: string,
  rule: FormRule,
  value: unknown,
  refused: string | undefined,
][] = [
  ['no rule', {}, '', undefined],
  ['required, missing', { required: true }, undefined, '该字段是必填项'],
  ['required, empty', { required: true, message: 'Enter a phone' }, '', 'Enter a phone'],
  ['required, blanks', { required: true }, '  ', undefined],
  ['required, zero', { required: true }, 0, undefined],
  ['validator refuses', { validator: () => false }, 'x', '校验失败'],
  ['validator refuses, message', { validator: () => false, message: 'Wrong' }, 'x', 'Wrong'],
  ['validator says why', { validator: () => 'Too short', message: 'Wrong' }, 'x', 'Too short'],
  ['validator comes first', { required: true, validator: () => 'Too short' }, '', 'Too short'],
  [
    'validator passes an empty value',
    { required: true, validator: () => true },
    '',
    '该字段是必填项',
  ],
  ['validator refuses without a word', { validator: () => '' }, 'x', ''],
  ['validator sees the other values', { validator: (a, { b }) => a === b }, 'y', '校验失败'],
];

test.each(cases)('%s', (_, rule, value, refused) => {
  expect(refusal(rule, value, { b: 'x' })).toBe(refused);
});

test('checks the fields that are shown, and replaces every error', () => {
  const form = createFormStore({ phone: '', code: '12' });
  form.registerField('phone', { required: true, message: 'Enter a phone' });
  form.registerField('code', { validator: code => code === '123456' || 'Six digits' });
  form.setError('invite', 'Used');

  expect(form.validate()).toEqual({
    valid: false,
    values: { phone: '', code: '12' },
    errors: { phone: 'Enter a phone', code: 'Six digits' },
  });
  expect(form.current().errors).toEqual({ phone: 'Enter a phone', code: 'Six digits' });

  form.unregisterField('code');
  form.setValue('phone', '1');
  expect(form.validate()).toEqual({ valid: true, values: { phone: '1', code: '12' }, errors: {} });
  expect(form.current().errors).toEqual({});
});

test('a value that was just written is the one that is checked', () => {
  const form = createFormStore({ phone: '1' });
  const heard = jest.fn();
  form.follow({ onValuesChange: heard });
  form.registerField('phone', { required: true });
  form.setValue('phone', '');
  expect(form.validateField('phone')).toBe(false);
  form.setValue('phone', '2');
  expect(form.validateField('phone')).toBe(true);
  expect(form.current().errors).toEqual({});
  expect(heard).toHaveBeenLastCalledWith({ phone: '2' }, { phone: '2' });
});

test('initial values that the screen changes win over what was typed', () => {
  const typed = { invite: 'AB' };
  const form = createFormStore({ invite: '' });
  form.setValue('invite', 'AB');
  const before = form.current();
  form.follow({ initialValues: typed });
  expect(form.current()).toBe(before);
  form.follow({ initialValues: { invite: 'QX-11' } });
  expect(form.getValues()).toEqual({ invite: 'QX-11' });
});

test('resets the named fields or all of them', () => {
  const form = createFormStore({ phone: '1', code: '' });
  form.setValues({ phone: '2', code: '3' });
  form.setFieldsError({ phone: 'Wrong', code: 'Wrong' });
  form.resetFields(['phone']);
  expect(form.current()).toEqual({ values: { phone: '1', code: '3' }, errors: { code: 'Wrong' } });
  form.resetFields();
  expect(form.current()).toEqual({ values: { phone: '1', code: '' }, errors: {} });
});
