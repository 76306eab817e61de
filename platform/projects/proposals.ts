import type { World } from '../base/world';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { checkPayPassword } from '../security/passwords';

/** Something that the members of a project are asked: to issue its product, to repay the debt of its pool, to join. */
export type Proposal = {
  id: string;
  projectId: string;
  kind: 'issue' | 'debt' | 'join';
  /** By the ids of the accounts that are asked; `undefined` until they have answered. */
  answers: Map<string, number | undefined>;
  deadline: number;
  /** What it is about: products, and what whoever joins pays for them or the pool owes. */
  pow: number;
  price: number;
  /** The member whose products they are; else they come from the project. */
  fromId?: string;
};

const PATIENCE_MS = 5 * 86_400_000;

/** As the type of the message that asks. */
const TYPES = { join: 1, issue: 2, debt: 34 } as const;

type Question = Pick<Proposal, 'kind' | 'projectId' | 'pow' | 'price' | 'fromId'> & {
  time?: number;
  /** What has been answered. */
  answer?: number;
  /** Of the message. */
  type?: number;
};

/** Asks an account, which learns of it by a message. */
export const ask = (world: World, accountId: string, question: Question) => {
  const { time = world.clock.now(), answer: given, ...asked } = question;
  const { type = TYPES[asked.kind], kind, projectId, pow, price, fromId } = asked;
  const id = world.ids.next();
  world.proposals.push({
    ...{ id, kind, projectId, pow, price, fromId },
    answers: new Map([[accountId, given]]),
    deadline: time + PATIENCE_MS,
  });
  const isRead = given !== undefined || time + PATIENCE_MS < world.clock.now();
  world.messages.push({ accountId, type, businessId: id, time, isRead });
  return id;
};

const ANSWERED: RefusalRow = [4031, '您已处理过该事项', 'You have answered this already'];
const OVER: RefusalRow = [4032, '该事项已失效', 'The time to answer is over'];

/** What the account is asked and has not answered. */
const open = (call: Call, kind: Proposal['kind'], id: string) => {
  const { proposals } = call.world;
  const proposal = proposals.find(known => known.id === id && known.kind === kind);
  if (!proposal?.answers.has(call.account.id)) return refuse('notFound');
  if (proposal.answers.get(call.account.id) !== undefined) return refuse(ANSWERED);
  return call.world.clock.now() > proposal.deadline ? refuse(OVER) : proposal;
};

/** Pays for the products and becomes a member. */
const join = ({ world, account }: Call, { id, projectId, pow, price, fromId }: Proposal) => {
  const { ledger } = world;
  const project = world.projects.find(known => known.id === projectId) ?? refuse('notFound');
  if (amount(price) > ledger.available(account.id, QEL)) refuse('tooLittle');
  const entry = { accountId: account.id, type: 'projectTransfer', businessId: id } as const;
  if (fromId) {
    if (amount(pow) > ledger.available(fromId, project.code)) refuse('tooLittle');
    ledger.post({ ...entry, accountId: fromId, asset: QEL, change: amount(price) });
    ledger.post({ ...entry, accountId: fromId, asset: project.code, change: -amount(pow) });
  }
  ledger.post({ ...entry, asset: QEL, change: -amount(price) });
  ledger.post({ ...entry, asset: project.code, change: amount(pow) });
  if (!project.memberIds.includes(account.id)) project.memberIds.push(account.id);
};

const AGREES = 2;
const REJECTS = 3;
const JOINS = 6;
const DECLINES = 7;

/** A status out of the two that are allowed. */
const choice = (call: Call, field: string, choices: readonly number[]) => {
  const chosen = call.number(field);
  return choices.includes(chosen) ? chosen : refuse('badRequest', field);
};

/** Takes or declines an offer to join. */
export const confirmInvitation = (call: Call) => {
  const status = choice(call, 'status', [JOINS, DECLINES]);
  if (status === JOINS) checkPayPassword(call);
  const invitation = open(call, 'join', call.text('id'));
  if (status === JOINS) join(call, invitation);
  invitation.answers.set(call.account.id, status);
};

export const proposalRoutes = ({ post }: Api) => {
  post('/system/project/publish/vote', call => {
    const status = choice(call, 'status', [AGREES, REJECTS]);
    open(call, 'issue', call.text('id')).answers.set(call.account.id, status);
  });
  post('/qel/pool/debt-repay/vote/cast', call => {
    const status = choice(call, 'voteStatus', [AGREES, REJECTS]);
    open(call, 'debt', call.text('proposalId')).answers.set(call.account.id, status);
  });
  post('/system/project/share/confirm', confirmInvitation);
};
