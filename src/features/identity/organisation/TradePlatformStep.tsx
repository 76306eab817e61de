import type { ReactNode, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { formOf } from '@/ui/form/form-of';
import { FormSelect } from '@/ui/form/FormSelect';
import type { UserCertificateForm } from '../api';
import type { CertificateForm } from '../record/use-certificate';
import type { OrganisationOption } from './options';

const { Form, FormField } = formOf<UserCertificateForm>();

type Props = {
  ref: Ref<CertificateForm>;
  user: UserCertificateForm;
  orgList: readonly OrganisationOption[];
  /** Opens the list of organisations. */
  onPress: () => void;
  /** Rendered above the field. */
  children?: ReactNode;
};

/** Wizard step in which a user chooses the platform provider to join. */
export function TradePlatformStep({ ref, user, orgList, onPress, children }: Props) {
  const { t } = useTranslation('user');
  const title = t('startingAuth.form.selectOrgTitle');
  return (
    <Form ref={ref} initialValues={user} style={styles.form}>
      {children}
      <FormField name="organizationId" label={title} required message={title}>
        <FormSelect
          placeholder={title}
          label={orgList.find(({ value }) => value === user.organizationId)?.label}
          onPress={onPress}
        />
      </FormField>
    </Form>
  );
}

const styles = StyleSheet.create({ form: { paddingHorizontal: 24, paddingTop: 8 } });
