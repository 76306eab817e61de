import { useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { certificateOrganizationList, type UserCertificateForm } from '../api';
import type { UpdateByField } from '../record/use-certificate';
import { isUnfinishedCode, toOption, type OrganisationOption } from './options';

type Options = {
  /** False if the user already has an organisation. */
  needed: boolean;
  user: UserCertificateForm;
  updateByField: UpdateByField;
};

/** Organisation choice of a wizard. `selector` holds the props of `OrgSelector`. */
export function useOrganisationChoice({ needed, user, updateByField }: Options) {
  const list = useRequest(certificateOrganizationList, [], { when: needed });
  const [visible, setVisible] = useState(false);
  const orgList = (Array.isArray(list.data) ? list.data.filter(Boolean) : []).map(toOption);

  const open = () => {
    if (list.error) void list.reload();
    setVisible(true);
  };
  const selector = {
    value: user.organizationId,
    visible,
    data: orgList,
    request: list,
    onClose: () => setVisible(false),
    onSelect: ({ value }: OrganisationOption) => {
      // an invite code is only submitted with the organisation it belongs to
      if (isUnfinishedCode(user.inviteCode) || value !== user.organizationId) {
        updateByField('inviteCode', '');
      }
      updateByField('organizationId', value);
    },
    onConfirmInviteCode: (inviteCode: string, organisationId: string) => {
      updateByField('inviteCode', inviteCode);
      updateByField('organizationId', organisationId);
    },
  };
  return { orgList, open, selector };
}
