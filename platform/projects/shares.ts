/*
 * Lets a member offer products of a project to another account for QEL. An offer is a proposal of
 * the kind 'join' that ask stores in the world together with a message to the receiver. The
 * receiver answers through confirmInvitation, which moves the products and the payment. The two
 * page endpoints read the same proposals back and derive the status from the answer and the
 * deadline.
 */
import type { World } from '../base/world';
import { SAMPLE_VIDEO } from '../files/topic';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { ask, confirmInvitation, type Proposal } from './proposals';

/** Status of an offer: the answer of the receiver, 1 while it is open, or 0 once it has expired. */
const statusOf = ({ deadline, answers }: Proposal, { clock }: World) => {
  // An offer has one receiver, so the first value is the whole answer.
  const [answer] = answers.values();
  // A given answer outlasts the deadline: an accepted offer stays at 6, while an unanswered one
  // changes from 1 to 0 without anything being written.
  return answer ?? (clock.now() > deadline ? 0 : 1);
};

/** Offers made or received by the user, newest first. */
const offersOf = ({ world, account, fields }: Call) =>
  world.proposals
    .filter(
      ({ kind, fromId, answers, projectId }) =>
        kind === 'join' &&
        (fromId === account.id || answers.has(account.id)) &&
        (!fields.projectId || projectId === fields.projectId),
    )
    .reverse();

/**
 * The receiver is the key in the answers, because a proposal has no field for it. Names of unknown
 * accounts, and of a missing sender, become null.
 */
const offerRecord = (world: World, offer: Proposal) => {
  const [receiverId = ''] = offer.answers.keys();
  const name = (id: string | undefined) => world.accounts.byId(id ?? '')?.nickname ?? null;
  return {
    id: offer.id,
    projectId: offer.projectId,
    projectName: world.projects.find(({ id }) => id === offer.projectId)?.name[0],
    fromUserName: name(offer.fromId),
    toUserName: name(receiverId),
    status: statusOf(offer, world),
  };
};

/** Creates an endpoint for a page of offers, with additional fields for each record. */
const offerPage = (extraFields: (offer: Proposal) => object) => (call: Call) => {
  const { world, fields } = call;
  // The status is worked out before the page is cut, so that pages contain matching offers alone.
  // It is a number here, while the field may arrive as text.
  const offers = offersOf(call).filter(
    offer => fields.status === undefined || statusOf(offer, world) === Number(fields.status),
  );
  const page = pageOf(call, offers);
  return {
    ...page,
    records: page.records.map(offer => ({ ...offerRecord(world, offer), ...extraFields(offer) })),
  };
};

/** Products that members offer to each other for QEL, from within a game. */
export const shareRoutes = ({ get, post }: Api) => {
  post('/system/project/share/apply', call => {
    const { world, account } = call;
    const project = world.projects.find(({ id }) => id === call.text('projectId'));
    const receiver = world.accounts.byId(call.text('transferId'));
    if (!project || !receiver || receiver.id === account.id) return refuse('notFound');
    const pow = call.number('amount');
    // The products are checked but not reserved. They stay with the sender until the offer is
    // accepted, when join checks the balance again.
    if (pow <= 0 || amount(pow) > world.ledger.available(account.id, project.code)) {
      return refuse('tooLittle');
    }
    // The id of the proposal is the response, and the receiver sends it back to confirm.
    return ask(world, receiver.id, {
      kind: 'join',
      projectId: project.id,
      pow,
      price: call.number('payAmount'),
      fromId: account.id,
    });
  });
  post(
    '/system/project/share/pagePowTransfer',
    offerPage(({ pow }) => ({ amount: pow })),
  );
  post(
    '/system/project/share/pageQelTransfer',
    offerPage(({ price }) => ({ payAmount: price })),
  );
  post('/system/project/share/confirm/v2', confirmInvitation);

  // The same video serves whatever project id is asked for.
  get('/system/onlineSpace/video/getByProjectId/:id', ({ world, param }) => ({
    url: world.address + SAMPLE_VIDEO,
  }));
};
