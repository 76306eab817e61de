import { ROUTES } from '@/core/navigation/route-names';
import { screens } from './screens';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));

test('every route has exactly one screen', () => {
  expect(screens.map(({ name }) => name).sort()).toEqual(Object.keys(ROUTES).sort());
});
