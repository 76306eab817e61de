import type { RoundComplaint } from '@/features/game/records/api';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { amount } from '../ledger/amounts';
import { playerRecordRoutes } from './routes';
import { paidFromLedger, type GameRound, type WeeklyPrize } from './rounds';
import { seedPlayerRecords } from './seeds';

declare module '../base/world' {
  interface World {
    /** Newest first. */
    gameRounds: GameRound[];
    /** Newest first. */
    weeklyPrizes: WeeklyPrize[];
  }
}

const isOpen = ({ complaint }: GameRound) =>
  complaint !== undefined && (complaint.status === 1 || complaint.refundStatus === 2);

const OUTCOMES = {
  reject: { status: 4, refundStatus: 0, reason: '长时间无操作，维持原判定' },
  approve: { status: 3, refundStatus: 2, reason: '对局数据中断' },
  refund: { status: 3, refundStatus: 3, reason: '对局数据中断' },
  failRefund: { status: 3, refundStatus: 4, reason: '项目账户余额不足' },
} as const satisfies Record<string, RoundComplaint>;

/** Refunds the QEL payments of a round. */
const refund = (world: World, round: GameRound) => {
  for (const payment of paidFromLedger(world, round)) {
    world.ledger.post({
      accountId: round.accountId,
      asset: payment.asset,
      change: amount(payment.amount),
      type: 'gameCashback',
      businessId: round.id,
    });
  }
};

/** Payments, earnings and scores of players in each round. */
export const playerRecords = topic({
  create: () => ({ gameRounds: [], weeklyPrizes: [] }),
  seed: seedPlayerRecords,
  routes: playerRecordRoutes,
  tasks: ({ gameRounds }) =>
    gameRounds.filter(isOpen).map(({ id, number, complaint }) => ({
      title: `Appeal of round ${number}`,
      actions:
        complaint?.status === 1
          ? [
              ['Approve', 'answerAppeal', 'approve', id],
              ['Reject', 'answerAppeal', 'reject', id],
            ]
          : [
              ['Refund', 'answerAppeal', 'refund', id],
              ['Refund fails', 'answerAppeal', 'failRefund', id],
            ],
    })),
  controls: world => ({
    /** Answers an appeal, by default of the newest round with an open one. */
    answerAppeal: (outcome: keyof typeof OUTCOMES, roundId?: string) => {
      const round = world.gameRounds.find(known =>
        roundId ? known.id === roundId : isOpen(known),
      );
      if (!round?.complaint) throw new Error(`There is no appeal of round ${roundId ?? ''}.`);
      if (outcome === 'refund' && round.complaint.refundStatus !== 3) refund(world, round);
      round.complaint = { ...OUTCOMES[outcome] };
    },
  }),
});
