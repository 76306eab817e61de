import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { VerifyCodeField } from './VerifyCodeField';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('./CodeCell', () => ({ CodeCell: () => null }));

/** iPhones ignore taps on views with this opacity or less. */
const UNTOUCHABLE_OPACITY = 0.01;

test('the invisible field can be tapped', () => {
  render(<VerifyCodeField code="" setCode={() => {}} onComplete={() => {}} />);
  const layout = { width: 300, height: 45 };
  fireEvent(screen.root, 'layout', { nativeEvent: { layout } });
  const { style } = screen.getByLabelText(/verifyCode|验证码/).props;
  expect(StyleSheet.flatten(style).opacity).toBeGreaterThan(UNTOUCHABLE_OPACITY);
});
