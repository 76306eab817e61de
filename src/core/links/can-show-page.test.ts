import { canShowPage } from './can-show-page';

jest.mock('@/core/environments', () => ({ BASE_URL: 'http://localhost:9999/apiv2' }));

test.each([
  ['https://varnel.example/transfer-agreement', true],
  ['http://localhost:9999/ex-h5/#/transfer-agreement', true],
  ['http://varnel.example/transfer-agreement', false],
  ['http://localhost:9999@varnel.example/', false],
  ['javascript:alert(1)', false],
  ['', false],
])('"%s" opens in the app: %s', (address, shown) => {
  expect(canShowPage(address)).toBe(shown);
});
