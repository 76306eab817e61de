import type { CertificateOrganization } from '../api';

export type OrganisationOption = {
  label: string;
  value: string;
  /** The organisation's own; may be empty. */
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

/** Those whose name or code holds the keyword, whatever the case of its letters. */
export const matchingOptions = (options: readonly OrganisationOption[], keyword: string) => {
  const sought = keyword.toLowerCase();
  return options.filter(({ label, inviteCode }) =>
    [label, inviteCode].some(text => text?.toLowerCase().includes(sought)),
  );
};

/** What is typed could become an invite code. */
export const isCodeLike = (keyword: string) => /^[A-Z\d]+$/.test(keyword);

const CODE_LENGTH = 8;

/** A code that is complete, and may be looked up. */
export const isWholeCode = (keyword: string) =>
  isCodeLike(keyword) && keyword.length === CODE_LENGTH;

/** An invite code that was begun and never finished says nothing. */
export const isUnfinishedCode = (inviteCode: string) => inviteCode.trim().length < CODE_LENGTH;
