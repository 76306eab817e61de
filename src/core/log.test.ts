import { log } from './log';

const logged = (details: unknown) => {
  const output = jest.spyOn(console, 'log').mockImplementation();
  log('title', details);
  const [, shown] = output.mock.calls[0] ?? [];
  output.mockRestore();
  return shown;
};

const ID_CARD = '11010519491231002X';

test.each<[place: string, details: unknown, shown: unknown]>([
  [
    'headers',
    { headers: { Authorization: 'Bearer abc', 'X-Api-Secret-AES': 'abc', 'X-Lang': 'zh-CN' } },
    { headers: { Authorization: '***', 'X-Api-Secret-AES': '***', 'X-Lang': 'zh-CN' } },
  ],
  [
    'a body',
    { phone: '13800138000', code: '123456', oldPassword: 'abc', totpCode: '1', inviteCode: 'INV' },
    { phone: '13800138000', code: '***', oldPassword: '***', totpCode: '***', inviteCode: 'INV' },
  ],
  [
    'a response, except for its numeric code',
    { code: 200, data: { accessToken: 'abc', userInfo: { id: '7', idCardNumber: ID_CARD } } },
    { code: 200, data: { accessToken: '***', userInfo: { id: '7', idCardNumber: '***' } } },
  ],
  [
    'identity checks',
    { certifyId: 'a', tempToken: 'b', idCardAuthData: 'c', bizSeq: 'd', identityType: '01' },
    {
      certifyId: '***',
      tempToken: '***',
      idCardAuthData: '***',
      bizSeq: '***',
      identityType: '01',
    },
  ],
  [
    'arrays and objects of secrets',
    { tokens: ['a'], stsToken: { id: 'a' } },
    { tokens: '***', stsToken: '***' },
  ],
  ['an identity number under any name', [{ id: ID_CARD }], [{ id: '***' }]],
  [
    'JSON text',
    '{"data":[{"secretKey":"abc","name":"x"}]}',
    '{"data":[{"secretKey":"***","name":"x"}]}',
  ],
  [
    'a URL',
    'https://a.test/system/auth/validateUser?code=abc&token=abc&page=2#top',
    'https://a.test/system/auth/validateUser?code=***&token=***&page=2#top',
  ],
  [
    'the fragment of a URL',
    'https://a.test/#/paypal?token=abc',
    'https://a.test/#/paypal?token=***',
  ],
  ['an error', new Error('refused: Bearer abc'), 'Error: refused: Bearer ***'],
  ['plain text that starts like JSON', '{not JSON} 12%', '{not JSON} 12%'],
  [
    'class instances, which are logged by name',
    { file: new FormData(), none: null },
    { file: '[FormData]', none: null },
  ],
])('secrets are masked in %s', (_, details, shown) => {
  expect(logged(details)).toEqual(shown);
});
