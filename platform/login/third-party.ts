/*
 * Logs people in by an identity from WeChat or the network identity, and ties such identities to
 * accounts. A check either logs in the account that holds the identity or stores a ticket under a
 * temporary token, which the matching registration route exchanges for a new account. The
 * remaining routes compare, set or remove the network identity of the account that is calling. An
 * identity is meant for one account at a time, so registration and binding both look for an
 * existing holder first.
 */
import type { LoginResponse, ThirdPartyAuthCheckResult } from '@/features/login/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { checkSentCode } from './proofs';
import { refuse } from '../http/refusal';
import { invitedBy, organisationToJoin } from './registration';

/*
 * Logins with WeChat and the national network identity. The app's simulators send a name as the
 * user's proof: the same name is the same person, and "known" has an account from the start.
 */
type Provider = 'wechat' | 'netCard';

/**
 * The provider names are also the names of the account fields that hold the identity, so the two
 * must stay the same.
 */
const accountOf = ({ world }: Call, provider: Provider, person: string) =>
  world.accounts.find(account => account[provider] === person);

const checkPerson = (call: Call, provider: Provider, person: string): ThirdPartyAuthCheckResult => {
  const account = accountOf(call, provider, person);
  if (account) return { bound: true, loginResponse: call.logIn(account) };
  // The ticket keeps the person from this check, so registration takes the identity from here and
  // not from the later request.
  const tempToken = call.world.ids.next();
  call.world.tickets.set(tempToken, { provider, person });
  return { bound: false, tempToken };
};

/** Person of a registration ticket, which can be used once. */
const takeTicket = (call: Call, provider: Provider) => {
  const { tickets } = call.world;
  const tempToken = call.text('tempToken');
  const ticket = tickets.get(tempToken);
  // Covers unknown tokens as well as tickets of the other provider, since a missing ticket gives
  // undefined, which equals neither.
  if (ticket?.provider !== provider) return refuse('spentTicket');
  // Someone who was checked twice holds two tickets; once the first has led to an account, the
  // second must not create another.
  if (accountOf(call, provider, ticket.person)) refuse('boundElsewhere');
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
    // This route reads nothing but the token from the request, so the ticket can be spent
    // immediately. The registration with a network identity waits until its form has been checked.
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
    // The phone number and invite code are checked before this, and the ticket is spent after it.
    // A wrong code thus leaves both the code and the ticket usable for another try.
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
    // A bound account accepts its own person alone; an unbound one accepts a person whom no
    // account holds. An account bound to "a" gets true for "a" and false for "b".
    return call.account.netCard ? call.account.netCard === person : !holder;
  });
  post<boolean>('/third-part-other/net-card/bind', call => {
    const person = call.text('idCardAuthData');
    if (call.account.isCertified !== 1) refuse('notCertified');
    const { netCard } = call.account;
    // Binding the same person again passes both checks and changes nothing. A different person
    // requires unbinding first.
    if (netCard !== undefined && netCard !== person) refuse('anotherPerson');
    if (netCard === undefined && accountOf(call, 'netCard', person)) refuse('boundElsewhere');
    call.account.netCard = person;
    return true;
  });
  post<boolean>('/third-part-other/net-card/unbind', call => {
    if (call.account.isCertified !== 1) refuse('notCertified');
    if (call.account.netCard !== call.text('idCardAuthData')) refuse('anotherPerson');
    // Clearing the field frees the person, so that another account can bind or register with the
    // same identity.
    call.account.netCard = undefined;
    return true;
  });
};
