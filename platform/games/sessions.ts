/*
 * Serves the life of a game session: joining creates it, saving stores the reported profit, and
 * expiring or settling ends it, with settling also paying a reward into the ledger. The sessions
 * live in one list in the world, and the routes reach them through a filter on the calling
 * account. Spending within a session needs a token, which is handed out after the payment password
 * and a further code have been checked.
 */
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { checkTotp } from '../login/proofs';
import { beginRound, endRound } from '../player-records/playing';
import type { GameRound } from '../player-records/rounds';

/** Round of a game, as the game page reports it. */
export type GameSession = {
  /**
   * Chosen by the caller on joining, and checked for duplicates only within the account, so look
   * it up together with the account.
   */
  id: string;
  accountId: string;
  startTime: string;
  /** Profit in percent, as reported by the game page. */
  profit: number;
  isOver: boolean;
  /** Reward in QEL; undefined until it is paid out. */
  reward?: number;
  /** Allows the game page to spend QEL within the session. */
  token?: string;
  /** Entry in the player's records. */
  round: GameRound;
};

/** Reward in QEL for each percent of profit. */
const REWARD_RATE = 0.2;
/**
 * Reached at a profit of 25 percent.
 */
const MAX_REWARD = 5;

const ownSessions = ({ world, account }: Call) =>
  world.gameSessions.filter(({ accountId }) => accountId === account.id);

/**
 * Takes the id from the request fields unless a route passes one from its path. A session of
 * another account is answered like an unknown one.
 */
const findSession = (call: Call, id = String(call.fields.sessionId)) =>
  ownSessions(call).find(session => session.id === id) ?? refuse('notFound');

/** The session as the game page receives it. */
const toRecord = ({ id: sessionId, startTime, profit, reward }: GameSession) => ({
  sessionId,
  startTime,
  profit,
  reward: reward ?? null,
});

/**
 * Settling goes through here too, so a session can be settled without being expired first.
 */
const expire = (call: Call) => {
  const session = findSession(call);
  session.isOver = true;
  endRound(call.world, session.round, session.profit);
  return session;
};

const settle = (call: Call) => {
  const { world, account } = call;
  const session = expire(call);
  // Makes settling repeatable: a second call finds the reward and posts nothing more. A reward of
  // 0 counts as settled as well.
  if (session.reward !== undefined) return true;
  // A profit of 12.5 gives 2.5, a profit of 40 gives 8 and is cut to 5, and a loss gives 0.
  session.reward = Number(
    Math.min(MAX_REWARD, Math.max(0, session.profit) * REWARD_RATE).toFixed(2),
  );
  // Without a reward there is no ledger entry, yet the session still appears among the settled
  // ones.
  if (session.reward > 0) {
    world.ledger.post({
      accountId: account.id,
      asset: QEL,
      change: amount(session.reward),
      type: 'gameCashback',
      businessId: session.id,
    });
  }
  return true;
};

export const sessionRoutes = ({ get, post }: Api) => {
  post<boolean>('/game/session/join', call => {
    const id = String(call.fields.sessionId ?? '') || refuse('badRequest', 'sessionId');
    // Joining again with the same id changes nothing: start time, profit and round stay as they
    // were.
    if (!ownSessions(call).some(session => session.id === id)) {
      const startTime = call.world.clock.write();
      const accountId = call.account.id;
      const round = beginRound(call.world, accountId);
      call.world.gameSessions.unshift({
        id,
        accountId,
        startTime,
        profit: 0,
        isOver: false,
        round,
      });
    }
    return true;
  });
  post<boolean>('/game/session/data/save', call => {
    const { profit } = (call.fields.settlementResult ?? {}) as { profit?: number };
    // Each save replaces the last profit. Missing or non-numeric values become 0, so the reward is
    // never calculated from NaN.
    findSession(call).profit = Number(profit) || 0;
    return true;
  });
  post<boolean>('/game/session/expire', call => expire(call).isOver);
  post<boolean>('/game/session/settle', settle);
  post('/game/session/settle/page', call =>
    pageOf(
      call,
      ownSessions(call)
        .filter(({ reward }) => reward !== undefined)
        .map(toRecord),
    ),
  );
  get('/game/session/settle/:id', call => {
    const { id: sessionId, reward = null } = findSession(call, call.param('id'));
    return { sessionId, reward, currency: QEL };
  });
  get('/game/session/unfinished/:key', call => ({
    records: ownSessions(call)
      .filter(({ isOver }) => !isOver)
      .map(toRecord),
  }));
  get('/game/session/selected/metrics/:id', call => {
    const { id: sessionId, profit } = findSession(call, call.param('id'));
    return { sessionId, profit };
  });

  post<string>('/game/session/valid/pwd', call => {
    const session = findSession(call);
    if (call.text('payPassword') !== call.account.payPassword) refuse('wrongPassword');
    checkTotp(call, call.account, 'pay');
    // Set only after both checks. A new token replaces the old one, which then no longer matches.
    return (session.token = `session-${call.world.ids.next()}`);
  });
  post<boolean>('/game/session/asset/allocate', call => {
    const { token } = findSession(call);
    // The check for undefined matters: without it, a session with no token would match a header
    // that reads as undefined.
    return (token !== undefined && token === call.header('X-Session-Token')) || refuse('notFound');
  });
};
