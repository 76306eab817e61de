export const MAINLAND_CALLING_CODE = 86;

/** Document types accepted on the mainland, with the server's codes. */
export const ID_TYPE_LIST = [
  { value: '01', label: 'user:startingAuth.idTypeList.idCard' },
  { value: '10', label: 'user:startingAuth.idTypeList.hkMacao' },
  { value: '11', label: 'user:startingAuth.idTypeList.taiwan' },
] as const;

export type IdType = (typeof ID_TYPE_LIST)[number]['value'];

/** Resident identity card, the only type whose numbers are validated. */
export const ID_CARD: IdType = '01';

export const GENDER_LIST = [
  { value: 1, label: 'user:startingAuth.genderList.male' },
  { value: 0, label: 'user:startingAuth.genderList.female' },
] as const;
