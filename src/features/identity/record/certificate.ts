import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { CertificatePhoto, UserRecord } from '@/core/api/user';
import { validateIdCardNumber } from '@/core/validators';
import type { IdCardReading, UserCertificateForm } from '../api';

/** Empty record for a new verification. Users keep the organisation that they already have. */
export const newCertificate = (
  user: Pick<UserRecord, 'id' | 'organizationId'> | null,
  photos: readonly CertificatePhoto[] = [
    { type: 1, url: '' },
    { type: 2, url: '' },
  ],
): UserCertificateForm => ({
  userId: user?.id ?? '',
  organizationId: user?.organizationId || '',
  name: '',
  phone: '',
  email: '',
  gender: '',
  birthdate: '',
  idCardNumber: '',
  nativePlace: '',
  residentialAddress: '',
  mailingAddress: '',
  identifyType: 0,
  bankAccountNumber: '',
  userCertificateAttachmentVOList: [...photos],
  inviteCode: '',
});

export type CertificateField = keyof UserCertificateForm;

const isIdCardNumber = (number: string) => number.length === 18 && validateIdCardNumber(number);

/** Reads the birth date from the number of an identity card, which must be valid. */
export const parseBirthDateFromIdCard = (number: string) => {
  const [year, month, day] = [number.slice(6, 10), number.slice(10, 12), number.slice(12, 14)];
  return {
    year: Number(year),
    month: Number(month),
    day: Number(day),
    iso: `${year}-${month}-${day}`,
  };
};

/** Sets the gender that a valid number implies, and the birth date if it is still empty. */
const withIdCardNumber = (
  record: UserCertificateForm,
  idCardNumber: string,
): UserCertificateForm => {
  if (!isIdCardNumber(idCardNumber)) return { ...record, idCardNumber, gender: '' };
  return {
    ...record,
    idCardNumber,
    gender: Number(idCardNumber[16]) % 2 === 1 ? 1 : 0,
    birthdate: record.birthdate || parseBirthDateFromIdCard(idCardNumber).iso,
  };
};

export const changeField = <Field extends CertificateField>(
  record: UserCertificateForm,
  field: Field,
  value: UserCertificateForm[Field],
): UserCertificateForm =>
  field === 'idCardNumber'
    ? withIdCardNumber(record, value as string)
    : { ...record, [field]: value };

/** Adds the photo of a side, or replaces it without changing the order. */
export const withPhoto = (record: UserCertificateForm, type: 1 | 2, url: string) => {
  const photos = record.userCertificateAttachmentVOList;
  const isKnown = photos.some(photo => photo.type === type);
  return {
    ...record,
    userCertificateAttachmentVOList: isKnown
      ? photos.map(photo => (photo.type === type ? { type, url } : photo))
      : [...photos, { type, url }],
  };
};

export const photoOf = (record: UserCertificateForm, type: 1 | 2) =>
  record.userCertificateAttachmentVOList.find(photo => photo.type === type)?.url ?? '';

/** "1990年3月7日" as "1990-03-07"; any other text stays as it is. */
const readBirth = (birth = '') => {
  const [, year, month = '', day = ''] = /(\d{4})年(\d{1,2})月(\d{1,2})日/.exec(birth) ?? [];
  return year ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : birth;
};

/** Converts a recognised identity card to fields of the record. */
export const readIdCard = ({ name, sex, id, birth, address }: IdCardReading) => ({
  name: name ?? '',
  birthdate: readBirth(birth ?? ''),
  gender: sex ? (sex === '男' ? (1 as const) : (0 as const)) : ('' as const),
  idCardNumber: id ?? '',
  residentialAddress: address ?? '',
});

const ADULT_AGE = 18;

/** Parses "1990-03-07" as a date in the phone's time zone. Undefined for invalid dates. */
export const dateOf = (text: string) => {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(text)?.map(Number) ?? [];
  if (!year || !month || !day) return undefined;
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 ? date : undefined;
};

/** Compares calendar dates in the phone's time zone. Throws if the text is not a date. */
export const isUnder18 = (birthdate: string, now = new Date()) => {
  const born = dateOf(birthdate);
  if (!born) throw new Error('无效的日期格式');
  const months = now.getMonth() - born.getMonth();
  const isBeforeBirthday = months < 0 || (months === 0 && now.getDate() < born.getDate());
  return now.getFullYear() - born.getFullYear() - (isBeforeBirthday ? 1 : 0) < ADULT_AGE;
};

/** Result of validating a birth date. An unreadable one counts as missing. */
export const birthdateProblem = (birthdate: string, now?: Date) => {
  if (!dateOf(birthdate)) return 'missing';
  return isUnder18(birthdate, now) ? 'under18' : undefined;
};

/** All data that the server's identity check compares. */
const getCertificateInfo = (record: UserCertificateForm, idType: string) => {
  const { name, phone, idCardNumber, bankAccountNumber, email } = record;
  return `name:${name},phone:${phone},idCardNumber:${idCardNumber},bankAccountNumber:${bankAccountNumber},identityType:${idType},email:${email}`;
};

/** Hash of the checked data. Stored after a failed check, to recognise the data without keeping them. */
export const certificateFingerprint = (record: UserCertificateForm, idType: string) =>
  bytesToHex(sha256(utf8ToBytes(getCertificateInfo(record, idType))));

/** Identifies the person of a face check, which is only valid for the same name and document number. */
export const personOf = ({ name, idCardNumber }: UserCertificateForm) =>
  JSON.stringify([name, idCardNumber]);

/** Keeps only digits, since card numbers are often pasted with spaces. */
export const cleanCardNumber = (typed: string) => typed.replace(/\D/g, '').slice(0, 19);
