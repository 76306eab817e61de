import type { UserCertificateForm } from '../api';
import {
  birthdateProblem,
  certificateFingerprint,
  changeField,
  newCertificate,
  personOf,
  readIdCard,
  withPhoto,
} from './certificate';

/** Identity numbers of people born on 7 March 1990. */
const WOMAN = '310101199003070027';
const MAN = '310101199003070035';

const record = newCertificate({ id: '7', organizationId: '1' });

test.each<[string, Partial<UserCertificateForm>, number: string, object]>([
  ["a woman's number", {}, WOMAN, { gender: 0, birthdate: '1990-03-07' }],
  ["a man's number", { gender: 0 }, MAN, { gender: 1, birthdate: '1990-03-07' }],
  [
    'a number that differs from the entered birth date',
    { birthdate: '1991-01-01' },
    MAN,
    { birthdate: '1991-01-01' },
  ],
  [
    'a wrong check digit',
    { gender: 1, birthdate: '1991-01-01' },
    '310101199003070030',
    { gender: '', birthdate: '1991-01-01' },
  ],
  ['an incomplete number', { gender: 1 }, MAN.slice(0, 17), { gender: '', birthdate: '' }],
  ['an erased number', { gender: 1 }, '', { gender: '', birthdate: '' }],
])('gender and birth date after entering %s', (_, known, number, expected) => {
  const changed = changeField({ ...record, ...known }, 'idCardNumber', number);
  expect(changed).toMatchObject({ idCardNumber: number, ...expected });
});

test.each([
  [
    { name: '陈晓岚', sex: '女', id: WOMAN, birth: '1990年3月7日', address: '上海市' },
    {
      name: '陈晓岚',
      gender: 0,
      idCardNumber: WOMAN,
      birthdate: '1990-03-07',
      residentialAddress: '上海市',
    },
  ],
  [
    { sex: '男', id: MAN, birth: '出生1990年12月11日' },
    { name: '', gender: 1, birthdate: '1990-12-11', residentialAddress: '' },
  ],
  [
    { id: MAN, sex: null, birth: '1990.3.7' },
    { gender: '', birthdate: '1990.3.7' },
  ],
  [{ id: MAN }, { gender: '', birthdate: '' }],
])('recognised card to record: %j', (reading, expected) => {
  expect(readIdCard(reading)).toMatchObject(expected);
});

test.each([
  // of age from the birthday itself
  ['2008-05-01', '2026-05-01T00:00:00', undefined],
  ['2008-05-01', '2026-04-30T23:59:59', 'under18'],
  ['2008-05-31', '2026-06-01T12:00:00', undefined],
  // born on a leap day: of age from 1 March
  ['2008-02-29', '2026-02-28T12:00:00', 'under18'],
  ['2008-02-29', '2026-03-01T00:00:00', undefined],
  ['2027-01-01', '2026-05-01T00:00:00', 'under18'],
  ['', '2026-05-01T00:00:00', 'missing'],
  ['1990.3.7', '2026-05-01T00:00:00', 'missing'],
  ['1990-02-30', '2026-05-01T00:00:00', 'missing'],
])('birth date %p, checked at %s: %p', (birthdate, now, problem) => {
  expect(birthdateProblem(birthdate, new Date(now))).toBe(problem);
});

test('a new photo replaces the old one of its side, in the same order', () => {
  const urls = (form: UserCertificateForm) =>
    form.userCertificateAttachmentVOList.map(({ type, url }) => `${type} ${url}`);
  const front = withPhoto(withPhoto(record, 2, 'back'), 1, 'front');
  expect(urls(withPhoto(front, 1, 'newer'))).toEqual(['1 newer', '2 back']);
  expect(urls(withPhoto(newCertificate(null, []), 2, 'back'))).toEqual(['2 back']);
});

test('the fingerprint changes with the checked data only, and does not reveal them', () => {
  const filled = { ...record, name: '陈晓岚', idCardNumber: WOMAN, phone: '13800138000' };
  const fingerprint = certificateFingerprint(filled, '01');
  expect(fingerprint).toMatch(/^[0-9a-f]{64}$/);
  expect(certificateFingerprint({ ...filled, residentialAddress: '上海市' }, '01')).toBe(
    fingerprint,
  );
  for (const other of [{ phone: '1' }, { email: 'a' }, { bankAccountNumber: '6' }]) {
    expect(certificateFingerprint({ ...filled, ...other }, '01')).not.toBe(fingerprint);
  }
  expect(certificateFingerprint(filled, '10')).not.toBe(fingerprint);
  expect(personOf(filled)).not.toBe(personOf({ ...filled, name: '陈晓' }));
});
