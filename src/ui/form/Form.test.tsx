import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, Profiler } from 'react';
import { AccessibilityInfo, TextInput } from 'react-native';
import { Form, type FormHandle } from './Form';
import { asText, useFormControl } from './form-context';
import { FormField } from './FormField';

jest.mock('@/ui/theme/theme', () => ({
  useTheme: () => ({ text: {} }),
}));

type Values = { phone: string; code: string };

function Field({ name: own }: { name?: keyof Values }) {
  const { name, label, value, error, write } = useFormControl({ name: own });
  return (
    <TextInput
      accessibilityLabel={label ?? name}
      aria-invalid={error}
      value={asText(value)}
      onChangeText={write}
    />
  );
}

const required = { required: true, message: 'Enter a phone' };

test('typing validates and re-renders only the changed field', () => {
  const form = createRef<FormHandle<Values>>();
  const drawn: string[] = [];
  const note = (field: string) => drawn.push(field);
  render(
    <Form ref={form} initialValues={{ phone: '', code: '' }}>
      <FormField<Values> name="phone" label="Phone" rules={required}>
        <Profiler id="phone" onRender={note}>
          <Field />
        </Profiler>
      </FormField>
      <Profiler id="code" onRender={note}>
        <Field name="code" />
      </Profiler>
    </Form>,
  );
  drawn.length = 0;
  fireEvent.changeText(screen.getByLabelText('Phone'), '1');
  fireEvent.changeText(screen.getByLabelText('Phone'), '');
  expect(screen.getByText('Enter a phone')).toBeTruthy();
  expect(new Set(drawn)).toEqual(new Set(['phone']));
  fireEvent.changeText(screen.getByLabelText('Phone'), '2');
  expect(screen.queryByText('Enter a phone')).toBeNull();
  expect(form.current?.validate()).toMatchObject({ valid: true, values: { phone: '2' } });
});

test('phones read errors out when they appear', () => {
  const form = createRef<FormHandle<Values>>();
  render(
    <Form ref={form} initialValues={{ phone: '', code: '' }}>
      <FormField<Values> name="phone" rules={required} />
    </Form>,
  );
  const { announceForAccessibility } = jest.mocked(AccessibilityInfo);
  announceForAccessibility.mockClear();
  act(() => void form.current?.validate());
  expect(announceForAccessibility.mock.calls).toEqual([['Enter a phone']]);
});

test('only rules of mounted fields are checked', () => {
  const form = createRef<FormHandle<Values>>();
  const draw = (field: 'strict' | 'free' | 'none') => (
    <Form ref={form} initialValues={{ phone: '', code: '' }}>
      {field !== 'none' && (
        <FormField<Values> key={field} name="phone" rules={field === 'strict' ? required : {}} />
      )}
    </Form>
  );
  const { rerender } = render(draw('free'));
  const valid = () => {
    act(() => void form.current?.validate());
    return screen.queryByText('Enter a phone') === null;
  };
  expect(valid()).toBe(true);
  rerender(draw('strict'));
  expect(valid()).toBe(false);
  rerender(draw('free'));
  expect(valid()).toBe(true);
  rerender(draw('strict'));
  rerender(draw('none'));
  expect(valid()).toBe(true);
});
