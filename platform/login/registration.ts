/*
 * Registers accounts by phone number or e-mail address. The user first requests a code for the
 * address, then sends it back with the password and an optional invite code, and is logged in
 * straight away with the new account. The rules for invite codes are exported because registration
 * through other providers applies them too.
 */
import type { LoginResponse, Organization } from '@/features/login/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { checkSentCode } from './proofs';
import { refuse } from '../http/refusal';
import { organisationOf } from '../accounts/organisations';

const ADDRESSES = { phone: /^\d{8,11}$/, email: /^[^\s@]+@[^\s@]+\.[^\s@]+$/ };

const sendCode = ({ world }: Call, field: keyof typeof ADDRESSES, to: string) => {
  if (!ADDRESSES[field].test(to)) refuse('wrongAddress');
  world.sentCodes.send(to);
};

/** Users without an invite code join the first organisation. */
export const organisationToJoin = ({ world }: Call, inviteCode: string) => {
  // An invite code that matches nothing is refused; it does not fall back to the first
  // organisation.
  const organisation = inviteCode ? organisationOf(world, inviteCode) : world.organisations[0];
  return organisation?.id ?? refuse('unknownInviteCode');
};

/** Invitation data of a new account. */
export const invitedBy = ({ world }: Call, code: string) => ({
  invited: code ? { code, time: world.clock.now() } : undefined,
});

const register = (call: Call, field: keyof typeof ADDRESSES, codeField: string) => {
  const { world } = call;
  const address = call.text(field);
  const password = call.password('password');
  if (world.accounts.by(field, address)) refuse('alreadyRegistered');
  if (password !== call.text('confirmPassword')) refuse('passwordsDiffer');
  const inviteCode = call.text('inviteCode');
  const organisationId = organisationToJoin(call, inviteCode);
  // Checked and spent in one go, after the other checks. A request refused for differing passwords
  // or an unknown invite code can therefore be corrected and sent again with the same code.
  checkSentCode(call, address, call.text(codeField))();
  const id = world.ids.next();
  const invitation = invitedBy(call, inviteCode);
  return call.logIn(
    world.accounts.add({ id, organisationId, password, [field]: address, ...invitation }),
  );
};

export const registrationRoutes = ({ open, get }: Api) => {
  open.get<Record<string, string>>('/mobile/area-codes', () => ({
    86: '中国',
    852: '中国香港',
    65: '新加坡',
  }));
  open.get('/mobile/:phone', call => sendCode(call, 'phone', call.param('phone')));
  open.post('/system/auth/register/email/captcha', call =>
    sendCode(call, 'email', call.text('email')),
  );

  get('/system/email/sendEmailCode', call => sendCode(call, 'email', call.text('email')));

  // An unknown code is answered with null here, while registering with it is refused.
  open.get<Organization | null>(
    '/system/organization/invite/code/:code',
    call => organisationOf(call.world, call.param('code')) ?? null,
  );

  open.post<LoginResponse>('/app/user/register', call => register(call, 'phone', 'code'));
  open.post<LoginResponse>('/system/auth/register/email', call =>
    register(call, 'email', 'emailCode'),
  );
};
