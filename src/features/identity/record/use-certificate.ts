import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { getUserEmail } from '@/core/api/user';
import { useUserInfo } from '@/core/stores/session';
import type { FormHandle } from '@/ui/form/Form';
import type { UserCertificateForm } from '../api';
import { changeField, newCertificate, type CertificateField } from './certificate';

export type CertificateForm = FormHandle<UserCertificateForm>;

/** Changes one field of the record, and checks it. */
export type UpdateByField = <Field extends CertificateField>(
  field: Field,
  value: UserCertificateForm[Field],
) => void;

type Options = {
  first?: UserCertificateForm;
  /** What a change of one field does to the record. */
  change?: typeof changeField;
  /** A field was checked again after a change. */
  onChecked?: (field: CertificateField, holds: boolean, form: CertificateForm) => void;
};

/** The step of the organisation has a form of its own; everything else stands in the other. */
const OF_ORGANISATION: readonly CertificateField[] = ['organizationId', 'inviteCode'];

/** What is to be checked after a change. An identity number may have brought sex and birth date with it. */
const touchedBy = (field: CertificateField, { gender, birthdate }: UserCertificateForm) => {
  const touched = new Set([field]);
  if (field === 'idCardNumber' && gender !== '') touched.add('gender');
  if (field === 'idCardNumber' && birthdate) touched.add('birthdate');
  return [...touched];
};

/**
 * The record that a verification wizard fills, and the forms that show it. The forms take the record as
 * their initial values and so follow it; a changed field is checked once its form has the new value.
 */
export function useCertificate({ first, change = changeField, onChecked }: Options = {}) {
  const [user, setUser] = useState(() => first ?? newCertificate(useUserInfo.getState().user));
  const organisationForm = useRef<CertificateForm>(null);
  const informationForm = useRef<CertificateForm>(null);
  const unchecked = useRef(new Set<CertificateField>());

  const checkChanges = useEffectEvent(() => {
    const touched = [...unchecked.current].flatMap(field => touchedBy(field, user));
    unchecked.current.clear();
    for (const field of touched) {
      const form = (OF_ORGANISATION.includes(field) ? organisationForm : informationForm).current;
      if (!form) continue;
      const holds = form.validateField(field);
      onChecked?.(field, holds, form);
    }
  });
  // by then the forms have taken over the record, and their fields the rules of this render
  useEffect(() => checkChanges(), [user]);

  const updateByField: UpdateByField = (field, value) => {
    unchecked.current.add(field);
    setUser(old => change(old, field, value));
  };

  const [hasEmail, setHasEmail] = useState(false);
  const takeEmail = useEffectEvent((email: string) => {
    updateByField('email', email);
    setHasEmail(true);
  });
  useEffect(() => {
    void getUserEmail().then(([, email]) => {
      if (email) takeEmail(email);
    });
  }, []);

  return {
    user,
    /** The address of the account is known, and stands. */
    hasEmail,
    updateByField,
    /** Changes the record without checking it. */
    setUser,
    organisationForm,
    informationForm,
  };
}
