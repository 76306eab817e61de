import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

export type Organization = { id: string; name: string };

/** The organisation into which a code invites; no `data` when there is none. */
export const getOrgByInviteCode = (inviteCode: string) =>
  result(request.get<Organization | null>(path`/system/organization/invite/code/${inviteCode}`));
