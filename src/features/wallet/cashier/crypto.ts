import { cipher, pki, util } from 'node-forge';
import { randomBytes } from '@/device/random';
import { randomHex } from '@/device/random-hex';

/** A 256-bit key in hexadecimal form, as the platform expects it. */
export const generateAESKey = () => randomHex(32);

/** AES-256-ECB with PKCS #7 padding, as the platform's protocol requires. */
export const aesEncrypt = (text: string, key: string) => {
  const aes = cipher.createCipher('AES-ECB', util.hexToBytes(key));
  aes.start({});
  aes.update(util.createBuffer(text, 'utf8'));
  aes.finish();
  return util.encode64(aes.output.getBytes());
};

const BEGIN = '-----BEGIN PUBLIC KEY-----';

/** The platform sends a complete PEM text, or only its body. */
export const formatPublicKey = (key: string) =>
  key.includes('-----BEGIN') ? key : `${BEGIN}\n${key}\n-----END PUBLIC KEY-----`;

/** Random bytes other than 0, which marks the end of the padding. */
const randomPadding = (length: number) => {
  let padding = '';
  while (padding.length < length) {
    const bytes = randomBytes(length - padding.length).filter(byte => byte !== 0);
    padding += String.fromCharCode(...bytes);
  }
  return padding;
};

/** RSAES-PKCS1-v1_5. On phones the library has no secure random source, so the padding is made here. */
export const rsaEncrypt = (text: string, publicKey: string) => {
  try {
    const key = pki.publicKeyFromPem(publicKey) as pki.rsa.PublicKey;
    const message = util.encodeUtf8(text);
    const paddingLength = Math.ceil(key.n.bitLength() / 8) - message.length - 3;
    if (paddingLength < 8) throw new Error('The key is too short');
    const block = `\x00\x02${randomPadding(paddingLength)}\x00${message}`;
    return util.encode64(key.encrypt(block, 'RAW'));
  } catch (cause) {
    throw new Error('RSA encryption failed', { cause });
  }
};
