import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ThemeProvider } from '@/ui/theme/theme';
import { codeOf } from './code';
import { CodeRow } from './CodeRow';

jest.mock('@/device/storage', () => ({
  keyValueStorage: { getItem: () => null, setItem: () => {} },
}));

function Form() {
  const [code, setCode] = useState('');
  return (
    <CodeRow
      code={code}
      onChangeText={text => setCode(codeOf(text))}
      onSubmit={() => {}}
      editable
    />
  );
}

/** Android's keyboards repeat letters that are replaced while typing. */
test('shows capitals without replacing the typed letters', () => {
  render(<Form />, { wrapper: ThemeProvider });
  const field = screen.getByLabelText(/./);
  fireEvent.changeText(field, 'ab');
  expect(field.props.value).toBe('ab');
  expect(screen.getByText('B', { includeHiddenElements: true })).toBeTruthy();
  fireEvent.changeText(field, 'ab-1');
  expect(field.props.value).toBe('AB1');
});
