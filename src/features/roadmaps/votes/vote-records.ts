import type { RoadmapVoteResultTotals } from '../shared/records';

type VoteRecord = { result: keyof RoadmapVoteResultTotals; title: string };

/** Votes whose results are available, by the status in which they take place. */
export const VOTE_RECORDS: Readonly<Record<number, VoteRecord>> = {
  5: { result: 'createRoadmap', title: '创建提案投票记录' },
  10: { result: 'firstFundFail', title: '首次未达标投票记录' },
  12: { result: 'secondFundFail', title: '二次未达标投票记录' },
};

export const resultOf = (totals: RoadmapVoteResultTotals | null | undefined, status: number) => {
  const record = VOTE_RECORDS[status];
  return (record && totals?.[record.result]) ?? undefined;
};
