import type { World } from '../base/world';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { checkPayPassword } from '../security/passwords';

/**
 * Question to members of a project: to issue products, to repay the debt of its pool, or to join
 * it.
 */
export type Proposal = {
  id: string;
  projectId: string;
  kind: 'issue' | 'debt' | 'join';
  /** Answers by account id; undefined until the account has answered. */
  answers: Map<string, number | undefined>;
  deadline: number;
  /** Number of products, and the price for joining or the debt of the pool. */
  pow: number;
  price: number;
  /** Member who offers the products; undefined if they come from the project. */
  fromId?: string;
};

const ANSWER_PERIOD_MS = 5 * 86_400_000;

/** Default message type of each question. */
const TYPES = { join: 1, issue: 2, debt: 34 } as const;

type Question = Pick<Proposal, 'kind' | 'projectId' | 'pow' | 'price' | 'fromId'> & {
  time?: number;
  /** Answer of a seeded question. */
  answer?: number;
  /** Message type. */
  type?: number;
};

/** Asks an account a question, and sends it a message. */
export const ask = (world: World, accountId: string, question: Question) => {
  const { time = world.clock.now(), answer: existingAnswer, ...subject } = question;
  const { type = TYPES[subject.kind], kind, projectId, pow, price, fromId } = subject;
  const id = world.ids.next();
  world.proposals.push({
    ...{ id, kind, projectId, pow, price, fromId },
    answers: new Map([[accountId, existingAnswer]]),
    deadline: time + ANSWER_PERIOD_MS,
  });
  const isRead = existingAnswer !== undefined || time + ANSWER_PERIOD_MS < world.clock.now();
  world.messages.push({ accountId, type, businessId: id, time, isRead });
  return id;
};

const ALREADY_ANSWERED: RefusalRow = [4031, '您已处理过该事项', 'You have answered this already'];
const EXPIRED: RefusalRow = [4032, '该事项已失效', 'The time to answer is over'];

/** Unanswered question to the user. */
const findOpen = (call: Call, kind: Proposal['kind'], id: string) => {
  const { proposals } = call.world;
  const proposal = proposals.find(known => known.id === id && known.kind === kind);
  if (!proposal?.answers.has(call.account.id)) return refuse('notFound');
  if (proposal.answers.get(call.account.id) !== undefined) return refuse(ALREADY_ANSWERED);
  return call.world.clock.now() > proposal.deadline ? refuse(EXPIRED) : proposal;
};

/** Pays for the products and adds the user to the project. */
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

const AGREE = 2;
const REJECT = 3;
const JOIN = 6;
const DECLINE = 7;

/** Number field with a limited set of values. */
const choice = (call: Call, field: string, choices: readonly number[]) => {
  const chosen = call.number(field);
  return choices.includes(chosen) ? chosen : refuse('badRequest', field);
};

/** Accepts or declines an offer to join a project. */
export const confirmInvitation = (call: Call) => {
  const status = choice(call, 'status', [JOIN, DECLINE]);
  if (status === JOIN) checkPayPassword(call);
  const invitation = findOpen(call, 'join', call.text('id'));
  if (status === JOIN) join(call, invitation);
  invitation.answers.set(call.account.id, status);
};

export const proposalRoutes = ({ post }: Api) => {
  post('/system/project/publish/vote', call => {
    const status = choice(call, 'status', [AGREE, REJECT]);
    findOpen(call, 'issue', call.text('id')).answers.set(call.account.id, status);
  });
  post('/qel/pool/debt-repay/vote/cast', call => {
    const status = choice(call, 'voteStatus', [AGREE, REJECT]);
    findOpen(call, 'debt', call.text('proposalId')).answers.set(call.account.id, status);
  });
  post('/system/project/share/confirm', confirmInvitation);
};
