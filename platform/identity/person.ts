import type { Account } from '../accounts/accounts';

const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

/** Appends the check character to the first 17 digits of an identity number. */
const idCardNumber = (digits: string) => {
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * Number(digits[index]), 0);
  return digits + '10X98765432'[sum % 11];
};

/** Luhn checksum of a card number; 0 if the number is valid. */
const luhnSum = (number: string) =>
  [...number].reverse().reduce((sum, digit, index) => {
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return sum + (value > 9 ? value - 9 : value);
  }, 0) % 10;

export const isCardNumber = (number: string) => /^\d{16,19}$/.test(number) && luhnSum(number) === 0;

const cardNumber = (digits: string) => digits + ((10 - luhnSum(`${digits}0`)) % 10);

const twoDigits = (value: number) => String(value).padStart(2, '0');

const sexOf = (idCard: string) => (Number(idCard[16]) % 2 ? '男' : '女');

/** Personal data on the documents of an account's owner, derived from the account id. */
export const personOf = ({ id, nickname, certificate }: Account) => {
  const seed = Number(id.slice(-6));
  const born = `${1975 + (seed % 25)}${twoDigits(1 + (seed % 12))}${twoDigits(1 + (seed % 28))}`;
  const idCard =
    certificate?.idCardNumber ?? idCardNumber(`310101${born}00${seed % 2 === 1 ? 2 : 3}`);
  const [year, month, day] = [idCard.slice(6, 10), idCard.slice(10, 12), idCard.slice(12, 14)];
  return {
    name: certificate?.realName ?? nickname,
    sex: sexOf(idCard),
    birth: `${year}年${Number(month)}月${Number(day)}日`,
    address: '上海市黄浦区中山东一路88弄16号1203室',
    idCardNumber: idCard,
    bankAccountNumber:
      certificate?.bankAccountNumber ?? cardNumber(`622202100111${String(seed).padStart(6, '0')}`),
  };
};
