/*
 * Checks validation, initial values and resets of the form store without rendering anything. A
 * table covers `errorOf` alone; the other tests build their own store, call its methods directly
 * and read the state back. The store works synchronously, so no test has to wait between a change
 * and its check.
 */
import { createFormStore, errorOf, type FormRule } from './form-store';

/**
 * An expected `undefined` means valid. An empty string still counts as an error, just one without
 * text.
 */
const cases: readonly [what: string, rule: FormRule, value: unknown, error: string | undefined][] =
  [
    ['no rule', {}, '', undefined],
    ['required, missing', { required: true }, undefined, '该字段是必填项'],
    ['required, empty', { required: true, message: 'Enter a phone' }, '', 'Enter a phone'],
    ['required, blanks', { required: true }, '  ', undefined],
    ['required, zero', { required: true }, 0, undefined],
    ['validator refuses', { validator: () => false }, 'x', '校验失败'],
    ['validator refuses, message', { validator: () => false, message: 'Wrong' }, 'x', 'Wrong'],
    [
      'validator returns an error text',
      { validator: () => 'Too short', message: 'Wrong' },
      'x',
      'Too short',
    ],
    [
      'validator takes precedence over required',
      { required: true, validator: () => 'Too short' },
      '',
      'Too short',
    ],
    [
      'validator passes an empty value',
      { required: true, validator: () => true },
      '',
      '该字段是必填项',
    ],
    ['validator returns an empty error text', { validator: () => '' }, 'x', ''],
    ['validator receives the other values', { validator: (a, { b }) => a === b }, 'y', '校验失败'],
  ];

// The other values are fixed to `b: 'x'`, which matters only to the last row: 'y' differs from
// 'x', so its validator returns false.
test.each(cases)('%s', (_, rule, value, error) => {
  expect(errorOf(rule, value, { b: 'x' })).toBe(error);
});

test('validates the mounted fields and replaces all errors', () => {
  const form = createFormStore({ phone: '', code: '12' });
  form.registerField('phone', { required: true, message: 'Enter a phone' });
  form.registerField('code', { validator: code => code === '123456' || 'Six digits' });
  // No rule is registered for `invite`, so `validate()` doesn't produce this error again and drops
  // it when it replaces the whole error object.
  form.setError('invite', 'Used');

  expect(form.validate()).toEqual({
    valid: false,
    values: { phone: '', code: '12' },
    errors: { phone: 'Enter a phone', code: 'Six digits' },
  });
  expect(form.current().errors).toEqual({ phone: 'Enter a phone', code: 'Six digits' });

  form.unregisterField('code');
  form.setValue('phone', '1');
  // Unregistering removes the rule but not the value: '12' is still returned, yet no longer makes
  // the form invalid.
  expect(form.validate()).toEqual({ valid: true, values: { phone: '1', code: '12' }, errors: {} });
  expect(form.current().errors).toEqual({});
});

test('validation uses a value that was set right before', () => {
  const form = createFormStore({ phone: '1' });
  const onValuesChange = jest.fn();
  form.setProps({ onValuesChange });
  form.registerField('phone', { required: true });
  form.setValue('phone', '');
  expect(form.validateField('phone')).toBe(false);
  form.setValue('phone', '2');
  expect(form.validateField('phone')).toBe(true);
  expect(form.current().errors).toEqual({});
  expect(onValuesChange).toHaveBeenLastCalledWith({ phone: '2' }, { phone: '2' });
});

test('changed initial values replace typed values', () => {
  const typed = { invite: 'AB' };
  const form = createFormStore({ invite: '' });
  form.setValue('invite', 'AB');
  const before = form.current();
  form.setProps({ initialValues: typed });
  // `typed` is a different object with the same content as the current values, so the JSON
  // comparison skips the change and the state object stays identical.
  expect(form.current()).toBe(before);
  form.setProps({ initialValues: { invite: 'QX-11' } });
  expect(form.getValues()).toEqual({ invite: 'QX-11' });
});

test('resets the named fields or all of them', () => {
  const form = createFormStore({ phone: '1', code: '' });
  form.setValues({ phone: '2', code: '3' });
  form.setFieldsError({ phone: 'Wrong', code: 'Wrong' });
  // Only `phone` returns to '1' and loses its error; `code` keeps '3' and 'Wrong'.
  form.resetFields(['phone']);
  expect(form.current()).toEqual({ values: { phone: '1', code: '3' }, errors: { code: 'Wrong' } });
  form.resetFields();
  expect(form.current()).toEqual({ values: { phone: '1', code: '' }, errors: {} });
});
