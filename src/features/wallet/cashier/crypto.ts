import { ecb } from '@noble/ciphers/aes.js';
import { hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { randomBytes } from '@/device/random';
import { randomHex } from '@/device/random-hex';

/** 32 bytes from the system's secure source, as the platform takes them: in 64 letters. */
export const generateAESKey = () => randomHex(32);

const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0));

/** AES-256 in the mode that the platform's protocol has. */
export const aesEncrypt = (text: string, key: string) =>
  toBase64(ecb(hexToBytes(key)).encrypt(utf8ToBytes(text)));

const BEGIN = '-----BEGIN PUBLIC KEY-----';

/** The platform sends a whole PEM text, or only what stands inside. */
export const formatPublicKey = (key: string) =>
  key.includes('-----BEGIN') ? key : `${BEGIN}\n${key}\n-----END PUBLIC KEY-----`;

const toNumber = (bytes: Uint8Array) =>
  bytes.reduce((number, byte) => (number << 8n) | BigInt(byte), 0n);

/** One value of a DER text, and where the next one begins. */
const readDer = (bytes: Uint8Array, at: number) => {
  let length = bytes[at + 1] ?? 0;
  let start = at + 2;
  if (length > 127) {
    const size = length - 128;
    length = Number(toNumber(bytes.subarray(start, start + size)));
    start += size;
  }
  const end = start + length;
  if (end > bytes.length) throw new Error('The key is cut off');
  return { tag: bytes[at], start, end };
};

const SEQUENCE = 0x30;
const INTEGER = 0x02;
const BIT_STRING = 0x03;

/** Modulus and exponent of a public key (SubjectPublicKeyInfo). */
const readPublicKey = (pem: string) => {
  const bytes = fromBase64(pem.replace(/-----[^-]+-----|\s/g, ''));
  const expect = (at: number, tag: number) => {
    const value = readDer(bytes, at);
    if (value.tag !== tag) throw new Error('This is no public key');
    return value;
  };
  const algorithm = expect(expect(0, SEQUENCE).start, SEQUENCE);
  const wrapped = expect(algorithm.end, BIT_STRING);
  // the first byte tells how many bits at the end are unused
  const modulus = expect(expect(wrapped.start + 1, SEQUENCE).start, INTEGER);
  const exponent = expect(modulus.end, INTEGER);
  return {
    modulus: toNumber(bytes.subarray(modulus.start, modulus.end)),
    exponent: toNumber(bytes.subarray(exponent.start, exponent.end)),
  };
};

const power = (base: bigint, exponent: bigint, modulus: bigint) => {
  let result = 1n;
  let factor = base % modulus;
  for (let rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * factor) % modulus;
    factor = (factor * factor) % modulus;
  }
  return result;
};

/** Bytes other than 0, which would end the padding. */
const padding = (length: number) => {
  const bytes: number[] = [];
  while (bytes.length < length) {
    bytes.push(...randomBytes(length - bytes.length).filter(byte => byte !== 0));
  }
  return bytes;
};

/** RSAES-PKCS1-v1_5. Only the public half of a key is ever here. */
export const rsaEncrypt = (text: string, publicKey: string) => {
  try {
    const { modulus, exponent } = readPublicKey(publicKey);
    const size = Math.ceil(modulus.toString(16).length / 2);
    const message = utf8ToBytes(text);
    const room = size - message.length - 3;
    if (room < 8) throw new Error('The key is too short');
    const block = Uint8Array.from([0, 2, ...padding(room), 0, ...message]);
    const hex = power(toNumber(block), exponent, modulus)
      .toString(16)
      .padStart(size * 2, '0');
    return toBase64(hexToBytes(hex));
  } catch (cause) {
    throw new Error('RSA encryption failed', { cause });
  }
};
