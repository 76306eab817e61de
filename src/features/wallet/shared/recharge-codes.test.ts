import { changeLanguage } from '@/localisation/i18n';
import { RECHARGE_STATUS_TEXT_MAP } from './recharge-codes';

jest.mock('@/device/storage', () => ({ keyValueStorage: { setItem: () => {} } }));

test('recharge statuses follow the language, except three that are always Chinese', async () => {
  await changeLanguage('zh');
  const chinese = { ...RECHARGE_STATUS_TEXT_MAP };
  await changeLanguage('en');
  const english = { ...RECHARGE_STATUS_TEXT_MAP };

  const same = Object.keys(chinese).filter(code => chinese[Number(code)] === english[Number(code)]);
  expect(same).toEqual(['6', '8', '9']);
  expect(english).toMatchObject({ 2: 'Transfer successful', 10: 'Transfer Timed Out' });
  expect(Object.values(english).filter(text => text?.includes(':'))).toEqual([]);
});
