import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { getUserEmail } from '@/core/api/user';
import { useUserInfo } from '@/core/stores/session';
import type { FormHandle } from '@/ui/form/Form';
import type { UserCertificateForm } from '../api';
import { changeField, newCertificate, type CertificateField } from './certificate';

export type CertificateForm = FormHandle<UserCertificateForm>;

/** Changes a field of the record and validates it. */
export type UpdateByField = <Field extends CertificateField>(
  field: Field,
  value: UserCertificateForm[Field],
) => void;

type Options = {
  initial?: UserCertificateForm;
  /** Returns the record with one field changed. */
  change?: typeof changeField;
  /** Called after a changed field was validated. */
  onValidated?: (field: CertificateField, isValid: boolean, form: CertificateForm) => void;
};

/** Fields of the organisation step's form. All others belong to the information form. */
const ORGANISATION_FIELDS: readonly CertificateField[] = ['organizationId', 'inviteCode'];

/** Fields to validate after a change. An identity number may also have set gender and birth date. */
const affectedFields = (field: CertificateField, { gender, birthdate }: UserCertificateForm) => {
  const affected = new Set([field]);
  if (field === 'idCardNumber' && gender !== '') affected.add('gender');
  if (field === 'idCardNumber' && birthdate) affected.add('birthdate');
  return [...affected];
};

/**
 * Identity record of a verification wizard, with the handles of its forms. The forms receive the record as
 * `initialValues`, so they show every change of it.
 */
export function useCertificate({ initial, change = changeField, onValidated }: Options = {}) {
  const [user, setUser] = useState(() => initial ?? newCertificate(useUserInfo.getState().user));
  const organisationForm = useRef<CertificateForm>(null);
  const informationForm = useRef<CertificateForm>(null);
  const changedFields = useRef(new Set<CertificateField>());

  const validateChanges = useEffectEvent(() => {
    const affected = [...changedFields.current].flatMap(field => affectedFields(field, user));
    changedFields.current.clear();
    for (const field of affected) {
      const isOrganisation = ORGANISATION_FIELDS.includes(field);
      const form = (isOrganisation ? organisationForm : informationForm).current;
      if (!form) continue;
      const isValid = form.validateField(field);
      onValidated?.(field, isValid, form);
    }
  });
  // in an effect, since the forms only have the new record and rules after this render
  useEffect(() => validateChanges(), [user]);

  const updateByField: UpdateByField = (field, value) => {
    changedFields.current.add(field);
    setUser(old => change(old, field, value));
  };

  const [hasEmail, setHasEmail] = useState(false);
  const fillEmail = useEffectEvent((email: string) => {
    updateByField('email', email);
    setHasEmail(true);
  });
  useEffect(() => {
    void getUserEmail().then(([, email]) => {
      if (email) fillEmail(email);
    });
  }, []);

  return {
    user,
    /** The account has an e-mail address, which can't be changed here. */
    hasEmail,
    updateByField,
    /** Changes the record without validating it. */
    setUser,
    organisationForm,
    informationForm,
  };
}
