import { log } from './log';

const logged = (details: unknown) => {
  const output = jest.spyOn(console, 'log').mockImplementation();
  log('title', details);
  const [, shown] = output.mock.calls[0] ?? [];
  output.mockRestore();
  return shown;
};

const ID_CARD = '11010519491231002X';

test.each<[where: string, details: unknown, shown: unknown]>([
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
    'an answer, whose own code stays',
    { code: 200, data: { accessToken: 'abc', userInfo: { id: '7', idCardNumber: ID_CARD } } },
    { code: 200, data: { accessToken: '***', userInfo: { id: '7', idCardNumber: '***' } } },
  ],
  [
    'what proves a person',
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
    'lists and records of secrets',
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
    'an address',
    'https://a.test/system/auth/validateUser?code=abc&token=abc&page=2#top',
    'https://a.test/system/auth/validateUser?code=***&token=***&page=2#top',
  ],
  [
    'an address behind "#"',
    'https://a.test/#/paypal?token=abc',
    'https://a.test/#/paypal?token=***',
  ],
  ['a failure', new Error('refused: Bearer abc'), 'Error: refused: Bearer ***'],
  ['wording', '{not JSON} 12%', '{not JSON} 12%'],
  ['what is no record', { file: new FormData(), none: null }, { file: '[FormData]', none: null }],
])('secrets are masked in %s', (_, details, shown) => {
  expect(logged(details)).toEqual(shown);
});
