import type { UserCertificateForm } from '@/features/identity/api';
import type { Api } from '../http/api';
import { userRecord } from '../accounts/user-record';

export const identityRoutes = ({ post }: Api) => {
  post('/system/user/certificate/preCheck', ({ world, account }) => {
    const { organizationId, organizationName } = userRecord(world, account);
    return { organizationId, organizationName };
  });

  /** The reviewer decides later, see the controls. */
  post('/app/user/certificate/save', ({ world, account, fields }) => {
    const form = fields as unknown as UserCertificateForm;
    const chosen = world.organisations.find(({ id }) => id === form.organizationId);
    if (chosen) account.organisationId = chosen.id;
    account.isCertified = 2;
    account.certificate = {
      realName: form.name,
      idCardNumber: form.idCardNumber,
      bankAccountNumber: form.bankAccountNumber,
      photos: form.userCertificateAttachmentVOList,
    };
  });
};
