import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { CertificatePhoto, UserRecord } from '@/core/api/user';
import { validateIdCardNumber } from '@/core/validators';
import type { IdCardReading, UserCertificateForm } from '../api';

/** The record of a verification that begins. Whoever has an organisation stays in it. */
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

/** The birth date within the number of an identity card, which must be a valid one. */
export const parseBirthDateFromIdCard = (number: string) => {
  const [year, month, day] = [number.slice(6, 10), number.slice(10, 12), number.slice(12, 14)];
  return {
    year: Number(year),
    month: Number(month),
    day: Number(day),
    iso: `${year}-${month}-${day}`,
  };
};

/** A new number brings the sex with it, and the birth date unless there is one. */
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

/** Replaces the photo of a side where it stands. */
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

/** What a photographed identity card says, as fields of the record. */
export const readIdCard = ({ name, sex, id, birth, address }: IdCardReading) => ({
  name: name ?? '',
  birthdate: readBirth(birth ?? ''),
  gender: sex ? (sex === '男' ? (1 as const) : (0 as const)) : ('' as const),
  idCardNumber: id ?? '',
  residentialAddress: address ?? '',
});

const ADULT = 18;

/** "1990-03-07" as a day of the phone's calendar; nothing for what is no such day. */
export const dateOf = (text: string) => {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(text)?.map(Number) ?? [];
  if (!year || !month || !day) return undefined;
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 ? date : undefined;
};

/** By the calendar of the phone. It fails when the text is no date. */
export const isUnder18 = (birthdate: string, now = new Date()) => {
  const born = dateOf(birthdate);
  if (!born) throw new Error('无效的日期格式');
  const months = now.getMonth() - born.getMonth();
  const isBeforeBirthday = months < 0 || (months === 0 && now.getDate() < born.getDate());
  return now.getFullYear() - born.getFullYear() - (isBeforeBirthday ? 1 : 0) < ADULT;
};

/** What is wrong with a birth date. One that cannot be read counts as missing. */
export const birthdateProblem = (birthdate: string, now?: Date) => {
  if (!dateOf(birthdate)) return 'missing';
  return isUnder18(birthdate, now) ? 'under18' : undefined;
};

/** What the server's check of the identity looks at, as one text. */
const getCertificateInfo = (record: UserCertificateForm, idType: string) => {
  const { name, phone, idCardNumber, bankAccountNumber, email } = record;
  return `name:${name},phone:${phone},idCardNumber:${idCardNumber},bankAccountNumber:${bankAccountNumber},identityType:${idType},email:${email}`;
};

/** Tells the same data again without holding them: it is stored after a failed check. */
export const certificateFingerprint = (record: UserCertificateForm, idType: string) =>
  bytesToHex(sha256(utf8ToBytes(getCertificateInfo(record, idType))));

/** Whom a face check was about. It counts for nobody else. */
export const personOf = ({ name, idCardNumber }: UserCertificateForm) =>
  JSON.stringify([name, idCardNumber]);

/** Card numbers are often pasted with blanks between their groups. */
export const cleanCardNumber = (typed: string) => typed.replace(/\D/g, '').slice(0, 19);
