import type { AssetSentimentStats } from '@/features/wallet/api';

/** 1 bullish, 2 bearish. */
type Vote = 1 | 2;

/** Votes from users that are not simulated: bullish, bearish. */
const OTHER_VOTES: Readonly<Record<string, readonly [number, number]>> = {
  ZHIX: [812, 436],
  LUMA: [127, 301],
  HAIY: [95, 88],
  FENG: [64, 0],
};

/** Bullish and bearish votes on products. Every account has one vote per product. */
export class Sentiments {
  private readonly votes = new Map<string, Map<string, Vote>>();

  /** Returns false if the account has already voted. */
  vote(accountId: string, code: string, vote: Vote) {
    const own = this.votes.get(code) ?? new Map<string, Vote>();
    if (own.has(accountId)) return false;
    this.votes.set(code, own.set(accountId, vote));
    return true;
  }

  stats(accountId: string, code: string): AssetSentimentStats {
    const own = [...(this.votes.get(code)?.values() ?? [])];
    const [up = 0, down = 0] = OTHER_VOTES[code] ?? [];
    const bullish = up + own.filter(vote => vote === 1).length;
    const bearish = down + own.filter(vote => vote === 2).length;
    const total = bullish + bearish;
    const rate = (count: number) => Number(((100 * count) / (total || 1)).toFixed(2));
    return {
      totalCount: total,
      bullishRate: rate(bullish),
      bearishRate: rate(bearish),
      userSentimentType: this.votes.get(code)?.get(accountId),
    };
  }
}
