import type { LoginResponse, ThirdPartyAuthCheckResult } from '@/features/login/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { checkSentCode } from './proofs';
import { refuse } from '../http/refusal';
import { invitedBy, organisationToJoin } from './registration';

/*
 * What the simulators of WeChat and of the national network identity hand to the app names a person: the
 * same text is the same person. "known" has an account from the start.
 */
type Network = 'wechat' | 'netCard';

const accountOf = ({ world }: Call, network: Network, person: string) =>
  world.accounts.find(account => account[network] === person);

const checkPerson = (call: Call, network: Network, person: string): ThirdPartyAuthCheckResult => {
  const account = accountOf(call, network, person);
  if (account) return { bound: true, loginResponse: call.logIn(account) };
  const tempToken = call.world.ids.next();
  call.world.tickets.set(tempToken, { network, person });
  return { bound: false, tempToken };
};

/** Who stands behind a ticket of that network; it counts once. */
const takeTicket = (call: Call, network: Network) => {
  const { tickets } = call.world;
  const tempToken = call.text('tempToken');
  const ticket = tickets.get(tempToken);
  if (ticket?.network !== network) return refuse('spentTicket');
  if (accountOf(call, network, ticket.person)) refuse('boundElsewhere');
  return { person: ticket.person, spend: () => tickets.delete(tempToken) };
};

export const thirdPartyRoutes = ({ open, post }: Api) => {
  open.post<LoginResponse>('/system/auth/wechat/app/login', call =>
    call.logIn(accountOf(call, 'wechat', call.text('code')) ?? refuse('wechatNotBound')),
  );
  open.post<ThirdPartyAuthCheckResult>('/third-part-auth/wechet/check', call =>
    checkPerson(call, 'wechat', call.text('code')),
  );
  open.post<LoginResponse>('/third-part-auth/wechet/register-login', call => {
    const { person, spend } = takeTicket(call, 'wechat');
    spend();
    const organisationId = organisationToJoin(call, '');
    const id = call.world.ids.next();
    return call.logIn(call.world.accounts.add({ id, organisationId, wechat: person }));
  });

  open.post<ThirdPartyAuthCheckResult>('/third-part-auth/net-card/check', call =>
    checkPerson(call, 'netCard', call.text('idCardAuthData')),
  );
  open.post<LoginResponse>('/third-part-auth/net-card/register-login', call => {
    const { person, spend } = takeTicket(call, 'netCard');
    const phone = call.text('phone');
    if (call.world.accounts.by('phone', phone)) refuse('alreadyRegistered');
    const inviteCode = call.text('inviteCode');
    const organisationId = organisationToJoin(call, inviteCode);
    checkSentCode(call, phone, call.text('phoneCode'))();
    spend();
    const id = call.world.ids.next();
    const invitation = invitedBy(call, inviteCode);
    return call.logIn(
      call.world.accounts.add({ id, organisationId, phone, netCard: person, ...invitation }),
    );
  });

  post<boolean>('/third-part-other/net-card/check-bind-status', ({ account }) =>
    Boolean(account.netCard),
  );
  post<boolean>('/third-part-other/net-card/identity-card-face', call => {
    const person = call.text('idCardAuthData');
    const holder = accountOf(call, 'netCard', person);
    return call.account.netCard ? call.account.netCard === person : !holder;
  });
  post<boolean>('/third-part-other/net-card/bind', call => {
    const person = call.text('idCardAuthData');
    if (call.account.isCertified !== 1) refuse('notCertified');
    const { netCard } = call.account;
    if (netCard !== undefined && netCard !== person) refuse('anotherPerson');
    if (netCard === undefined && accountOf(call, 'netCard', person)) refuse('boundElsewhere');
    call.account.netCard = person;
    return true;
  });
  post<boolean>('/third-part-other/net-card/unbind', call => {
    if (call.account.isCertified !== 1) refuse('notCertified');
    if (call.account.netCard !== call.text('idCardAuthData')) refuse('anotherPerson');
    call.account.netCard = undefined;
    return true;
  });
};
