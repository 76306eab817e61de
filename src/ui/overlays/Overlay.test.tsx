import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useLayoutEffect, useState } from 'react';
import { Keyboard, Text } from 'react-native';
import { AppTextInput } from '@/ui/AppText';
import { Form } from '@/ui/form/Form';
import { asText, useFormControl } from '@/ui/form/form-context';
import { Overlay, OverlayHost } from './Overlay';

jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  default: { View: jest.requireActual('react-native').View },
}));
jest.mock('@/device/back-button', () => ({ backButton: { subscribe: () => () => {} } }));
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => true }));
jest.mock('@/ui/theme/theme', () => ({
  useTheme: () => ({ text: {}, theme: {}, bg: {} }),
}));

// uses the real TextInput, because Jest's mock never writes `value` to the native field
const mockWritten: unknown[] = [];
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () =>
  jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
);
jest.mock(
  'react-native/Libraries/Components/TextInput/RCTSingelineTextInputNativeComponent',
  () => {
    const { View } = jest.requireActual('react-native');
    return {
      __esModule: true,
      default: View,
      Commands: {
        setTextAndSelection: (_: unknown, __: unknown, text: string) => mockWritten.push(text),
      },
    };
  },
);

function Field({ clean = (text: string) => text }) {
  const [value, setValue] = useState('');
  return (
    <Overlay layer="sheet">
      <AppTextInput
        accessibilityLabel="Name"
        value={value}
        onChangeText={text => setValue(clean(text))}
      />
    </Overlay>
  );
}

const type = (text: string, eventCount: number) =>
  act(async () => {
    fireEvent(screen.getByLabelText('Name'), 'change', { nativeEvent: { text, eventCount } });
  });

test('a field in a sheet keeps typed text, and shows the text that its parent changes', async () => {
  mockWritten.length = 0;
  const { rerender } = render(
    <OverlayHost>
      <Field />
    </OverlayHost>,
  );
  await type('n', 1);
  await type('ni', 2);
  expect(screen.getByLabelText('Name').props.text).toBe('ni');
  expect(mockWritten).toEqual([]);

  rerender(
    <OverlayHost>
      <Field clean={text => text.toUpperCase()} />
    </OverlayHost>,
  );
  await type('nin', 3);
  expect(mockWritten).toEqual(['NIN']);
});

function City() {
  return <Text>{asText(useFormControl({ name: 'city' }).value)}</Text>;
}

test('a field in an overlay belongs to the form around the overlay', () => {
  render(
    <OverlayHost>
      <Form initialValues={{ city: 'Shanghai' }}>
        <Overlay layer="sheet">
          <City />
        </Overlay>
      </Form>
    </OverlayHost>,
  );
  expect(screen.getByText('Shanghai')).toBeTruthy();
});

test('a dialog closes the keyboard before its own fields appear, unless it keeps the keyboard', () => {
  const events: string[] = [];
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void events.push('closed'));
  function Content({ name }: { name: string }) {
    useLayoutEffect(() => void events.push(name), [name]);
    return null;
  }
  const { rerender } = render(<OverlayHost />);
  rerender(
    <OverlayHost>
      <Overlay key="loading" layer="toast" keepsKeyboard>
        <Content name="loading" />
      </Overlay>
    </OverlayHost>,
  );
  expect(events).toEqual(['loading']);
  rerender(
    <OverlayHost>
      <Overlay key="dialog" layer="alert">
        <Content name="dialog" />
      </Overlay>
    </OverlayHost>,
  );
  expect(events).toEqual(['loading', 'closed', 'dialog']);
});
