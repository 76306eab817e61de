import type { CertificateOrganization } from '../api';

export type OrganisationOption = {
  label: string;
  value: string;
  inviteCode?: string | null;
};

export const toOption = ({
  id,
  name,
  inviteCode,
}: CertificateOrganization): OrganisationOption => ({
  label: name,
  value: id,
  inviteCode,
});

/** Searches names and invite codes, ignoring case. */
export const matchingOptions = (options: readonly OrganisationOption[], keyword: string) => {
  const term = keyword.toLowerCase();
  return options.filter(({ label, inviteCode }) =>
    [label, inviteCode].some(text => text?.toLowerCase().includes(term)),
  );
};

/** True if the text may be an invite code or the start of one. */
export const isCodeLike = (keyword: string) => /^[A-Z\d]+$/.test(keyword);

const CODE_LENGTH = 8;

export const isCompleteCode = (keyword: string) =>
  isCodeLike(keyword) && keyword.length === CODE_LENGTH;

/** True for an empty or partial invite code, which is not submitted. */
export const isUnfinishedCode = (inviteCode: string) => inviteCode.trim().length < CODE_LENGTH;
