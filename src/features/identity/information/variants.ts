import { validateIdCardNumber, validatePhone } from '@/core/validators';
import type { LabelKey } from '@/localisation/i18n';
import { isDocumentNumber, OVERSEAS_ID_TYPE_LIST, type OverseasIdType } from '../overseas/lists';
import { ID_CARD, ID_TYPE_LIST, MAINLAND_CALLING_CODE, type IdType } from '../record/lists';

/** Differences between the information forms of the two verifications. */
export type FormVariant<Type extends string> = {
  idTypes: readonly { value: Type; label: LabelKey }[];
  /** Shows the required mark on the document type, which always has a value. */
  marksIdType: boolean;
  idNumber: { maxLength: number; isValid: (number: string, idType: Type) => boolean };
  adultsOnly: boolean;
  bankCardHint?: LabelKey;
  phone: {
    label: LabelKey;
    hint?: LabelKey;
    maxLength: number;
    isValid: (phone: string, idType: Type) => boolean;
  };
};

export const MAINLAND: FormVariant<IdType> = {
  idTypes: ID_TYPE_LIST,
  marksIdType: false,
  idNumber: {
    maxLength: 18,
    isValid: (number, idType) => idType !== ID_CARD || validateIdCardNumber(number),
  },
  adultsOnly: true,
  bankCardHint: 'user:startingAuth.form.bankCardDesc',
  phone: {
    label: 'user:startingAuth.form.phone',
    hint: 'user:startingAuth.form.phoneDesc',
    maxLength: 11,
    isValid: (phone, idType) =>
      validatePhone(phone, idType === ID_CARD ? MAINLAND_CALLING_CODE : undefined),
  },
};

export const OVERSEAS: FormVariant<OverseasIdType> = {
  idTypes: OVERSEAS_ID_TYPE_LIST,
  marksIdType: true,
  idNumber: { maxLength: 30, isValid: isDocumentNumber },
  adultsOnly: false,
  phone: {
    label: 'user:overseasUserAuth.phone',
    maxLength: 20,
    isValid: phone => validatePhone(phone),
  },
};
