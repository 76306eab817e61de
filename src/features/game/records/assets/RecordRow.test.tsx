import { render } from '@testing-library/react-native';
import { ThemeProvider } from '@/ui/theme/theme';
import { RecordRow } from './RecordRow';

jest.mock('@/device/storage', () => ({
  keyValueStorage: { getItem: () => null, setItem: () => {} },
}));

test('a round without appeal status has no badge', () => {
  const round = { roundId: '7', investCount: 1, invalidPlayer: false, refundStatus: 0 };
  const record = {
    id: '7',
    date: '',
    title: 'R7',
    subtitle: '',
    unit: '',
    type: 'ticket' as const,
  };
  const row = { id: '7', kind: 'record' as const, record: { ...record, round } };
  const { toJSON } = render(<RecordRow row={row} onPress={() => {}} />, { wrapper: ThemeProvider });
  // React Native crashes on a number outside of a Text
  expect(JSON.stringify(toJSON())).not.toContain('"0"');
});
