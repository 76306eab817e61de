import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { scrollIntoSight } from '@/ui/page/reveal';
import { SheetScrollView } from './SheetScrollView';

jest.mock('@/ui/page/reveal', () => ({ scrollIntoSight: jest.fn() }));

test('the focused field stays visible, whether the keyboard is reported after the sheet has shrunk or before', () => {
  render(<SheetScrollView testID="fields" />);
  const shrink = () => fireEvent(screen.getByTestId('fields'), 'layout');
  shrink();
  expect(scrollIntoSight).not.toHaveBeenCalled();
  act(() => DeviceEventEmitter.emit('keyboardDidShow', {}));
  expect(scrollIntoSight).toHaveBeenCalledTimes(1);
  shrink();
  expect(scrollIntoSight).toHaveBeenCalledTimes(2);
});
