import { ROUTES } from '@/core/navigation/route-names';
import { screens } from './screens';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));

test('no route has two screens, and none is unknown', () => {
  expect(screens.map(({ name }) => name).sort()).toEqual(Object.keys(ROUTES).sort());
});
