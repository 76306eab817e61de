import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';
import { checkPayPassword } from '../security/passwords';

/** Something that the members of a project are asked: to issue its product, to repay the debt of its pool, to join. */
export type Proposal = {
  id: string;
  projectId: string;
  kind: 'issue' | 'debt' | 'join';
  /** By the ids of the accounts that are asked; `undefined` until they have answered. */
  answers: Map<string, number | undefined>;
};

const ANSWERED: RefusalRow = [4031, '您已处理过该事项', 'You have answered this already'];

const answer = (call: Call, kind: Proposal['kind'], id: string, status: number) => {
  const { proposals } = call.world;
  const proposal = proposals.find(known => known.id === id && known.kind === kind);
  if (!proposal?.answers.has(call.account.id)) return refuse('notFound');
  if (proposal.answers.get(call.account.id) !== undefined) return refuse(ANSWERED);
  proposal.answers.set(call.account.id, status);
  return proposal;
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

export const proposalRoutes = ({ post }: Api) => {
  post('/system/project/publish/vote', call => {
    answer(call, 'issue', call.text('id'), choice(call, 'status', [AGREES, REJECTS]));
  });
  post('/qel/pool/debt-repay/vote/cast', call => {
    const status = choice(call, 'voteStatus', [AGREES, REJECTS]);
    answer(call, 'debt', call.text('proposalId'), status);
  });
  post('/system/project/share/confirm', call => {
    const status = choice(call, 'status', [JOINS, DECLINES]);
    if (status === JOINS) checkPayPassword(call);
    const { projectId } = answer(call, 'join', call.text('id'), status);
    const project = call.world.projects.find(({ id }) => id === projectId);
    if (status === JOINS) project?.memberIds.push(call.account.id);
  });
};
