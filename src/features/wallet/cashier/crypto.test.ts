import crypto from 'node:crypto';
import { aesEncrypt, formatPublicKey, generateAESKey, rsaEncrypt } from './crypto';

jest.mock('@/device/random', () => ({
  randomBytes: (length: number) =>
    Uint8Array.from(jest.requireActual<typeof crypto>('node:crypto').randomBytes(length)),
}));

const { publicKey, privateKey } = crypto.generateKeyPairSync('rsa', { modulusLength: 2048 });
const pem = publicKey.export({ type: 'spki', format: 'pem' }).toString();

/** Decrypts a block, checks its padding and returns the text. */
const decrypt = (text: string) => {
  const key = { key: privateKey, padding: crypto.constants.RSA_NO_PADDING };
  const block = crypto.privateDecrypt(key, Buffer.from(text, 'base64'));
  expect([...block.subarray(0, 2)]).toEqual([0, 2]);
  const end = block.indexOf(0, 2);
  expect(end).toBeGreaterThanOrEqual(10);
  return block.subarray(end + 1).toString();
};

test('the platform can decrypt the password and its key, and each encryption differs', () => {
  const key = generateAESKey();
  expect(key).toMatch(/^[\da-f]{64}$/);

  const decipher = crypto.createDecipheriv('aes-256-ecb', Buffer.from(key, 'hex'), null);
  expect(
    decipher.update(aesEncrypt('123456', key), 'base64', 'utf8') + decipher.final('utf8'),
  ).toBe('123456');

  const body = pem.replace(/-----[^-]+-----|\s/g, '');
  const wrapped = [pem, body].map(text => rsaEncrypt(key, formatPublicKey(text)));
  expect(wrapped.map(decrypt)).toEqual([key, key]);
  expect(wrapped[0]).not.toBe(wrapped[1]);
});

test.each(['', 'no key', pem.slice(0, 120)])('an invalid public key throws an error', text => {
  expect(() => rsaEncrypt('secret', formatPublicKey(text))).toThrow('RSA encryption failed');
});
