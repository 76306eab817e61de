/** @jest-environment node */
import type { PageResult } from '@/core/request/pages';
import type {
  RecruitmentProgress,
  RoadmapListItem,
  RoadmapRecord,
} from '@/features/roadmaps/shared/records';
import type { UserAssetRecord } from '@/features/wallet/api';
import { startPlatform, type Platform } from '../server';

/** Owner of the first project. */
const OWNER = '13800138000';
/**
 * Another account, which may vote but not decide for the owner.
 */
const HOLDER = '13900139000';

let platform: Platform;
// Each test gets its own platform, so changes to clock, balances and votes do not reach the next
// one. Port 0 lets the system pick a free port.
beforeEach(async () => {
  platform = await startPlatform({ port: 0 });
});
afterEach(() => platform.close());

/**
 * The body decides the method: with one the call is a POST, without one a GET.
 */
const as = (account: string) => (path: string, body?: object) =>
  platform.control.actAs(account, body ? 'POST' : 'GET', path, body);
const owner = as(OWNER);
const holder = as(HOLDER);

/**
 * The query is spread last so that it can replace the defaults, such as the page.
 */
const list = async (query: object = {}) => {
  const body = { current: 1, size: 20, projectId: '101', ...query };
  const { data } = await owner('/roadmap/list/public/page', body);
  return (data as PageResult<RoadmapListItem>).records;
};

const statusOf = async (id: string) =>
  ((await owner(`/roadmap/machining/detail/${id}`)).data as RoadmapRecord).status;

test('the seeds contain roadmaps in every status, on more than one page', async () => {
  // A page holds at most 20 records, so a total above 20 needs a second page with content.
  const all = [...(await list()), ...(await list({ current: 2 }))];
  expect(all.length).toBeGreaterThan(20);
  expect(new Set(all.map(({ status }) => status)).size).toBe(17);
  expect((await list({ status: 14 })).map(({ status }) => status)).toEqual([14]);
});

test('an account can vote once on a proposal, which then advances with the clock', async () => {
  const roadmapId = platform.control.roadmapAt(3);
  // Asks again on each call, to compare the state before and after the vote.
  const progress = async () =>
    (await owner(`/roadmap/list/vote/progress?roadmapId=${roadmapId}&voteType=0`)).data;
  const ballot = { roadmapId, voteType: 0, voteStatus: 1 };
  expect(await progress()).toMatchObject({ voteEnabled: true, userVotedValue: null });
  expect(await owner('/roadmap/list/vote', ballot)).toMatchObject({ code: 200 });
  // The same ballot again has to be refused before it is counted, because vote does not look for
  // an earlier one.
  expect(await owner('/roadmap/list/vote', ballot)).toMatchObject({ code: 6101 });
  expect(await progress()).toMatchObject({ voteEnabled: false, userVotedValue: 1 });

  // The passed proposal first waits in status 6 until its fundraising starts.
  expect(platform.control.endStage(roadmapId)).toBe(6);
  const [proposal] = await list({ status: 6 });
  // Uses the times the platform reported, so the test does not depend on fixed dates.
  platform.control.setTime(String(proposal?.fundraisingStartTime));
  expect(await statusOf(roadmapId)).toBe(7);
  // Nobody invests in between, so the fundraising ends as failed.
  platform.control.setTime(String(proposal?.fundraisingEndTime));
  expect(await statusOf(roadmapId)).toBe(9);
});

test('an investment changes balance, quota and progress, and respects its limits', async () => {
  const roadmapId = platform.control.roadmapAt(7);
  const record = async () =>
    (await owner(`/roadmap/machining/detail/${roadmapId}`)).data as RoadmapRecord;
  // A missing asset becomes NaN, which fails the comparisons below instead of passing as zero.
  const held = async () => {
    const rows = (await owner('/user-assets/list')).data as UserAssetRecord[];
    return Number(rows.find(({ assetCode }) => assetCode === 'QEL')?.availableAmount);
  };
  const invest = (amount: number) => owner('/roadmap/list/recruitment', { roadmapId, amount });

  // The amount and the status are fine here; only the missing consent stops the investment.
  expect(await invest(100)).toMatchObject({ code: 6105 });
  await owner(`/roadmap/list/recruitment-consent/ack?roadmapId=${roadmapId}`, {
    scrolledToEnd: true,
    checked: true,
    source: 'app',
  });
  // The quota is 3,000, as the 2,849.5 left after investing 150.5 shows below. Even this tiny
  // excess must survive the conversion to an amount.
  expect(await invest(3_000.00001)).toMatchObject({ code: 6104 });

  // The checks below compare differences, so they hold whatever the seeds have raised already.
  const before = await record();
  const balance = await held();
  expect(await invest(100.5)).toMatchObject({ code: 200 });
  const task = before.subProjectSaveVOList?.[0]?.subTaskSaveVOList?.[0];
  // An investment in a sub task also counts for its roadmap, hence 50 for the task but 150.5 for
  // the whole.
  await owner('/roadmap/list/subTask/recruitment', { subTaskId: task?.id, amount: 50 });

  const after = await record();
  const sameTask = after.subProjectSaveVOList?.[0]?.subTaskSaveVOList?.[0];
  expect(Number(after.realFundAmount) - Number(before.realFundAmount)).toBeCloseTo(150.5);
  expect(Number(sameTask?.fundQelAmount) - Number(task?.fundQelAmount)).toBeCloseTo(50);
  expect(balance - (await held())).toBeCloseTo(150.5);
  // The type matches the kind that invest passes to payIn. The newest payment comes first, so the
  // 50 precedes the 100.5.
  const paid = { current: 1, size: 2, projectId: '101', rechargeType: '2' };
  const { data: pool } = await owner('/qel/pool/recharge/flow/page', paid);
  expect(pool).toMatchObject({ records: [{ amount: 50 }, { amount: 100.5 }] });
  expect((await owner(`/roadmap/list/restriction/quota?roadmapId=${roadmapId}`)).data).toEqual({
    participableQuota: 2_849.5,
  });
  // Brings the balance to exactly 60, far below the remaining quota, so that the balance alone
  // decides: 60.1 is too much and 60 just fits.
  platform.control.credit(OWNER, 60 - (await held()));
  expect(await invest(60.1)).toMatchObject({ code: 4003 });
  expect(await invest(60)).toMatchObject({ code: 200 });
});

test('after a failed fundraising the owner sets the days, and the holders can extend it', async () => {
  const roadmapId = platform.control.roadmapAt(9);
  const days = { roadmapId, type: 1, voteDaysCount: 4, foundDaysCount: 12 };
  // Anyone but the owner gets the same answer as for an unknown roadmap.
  expect(await holder('/roadmap/list/owner/choose/time', days)).toMatchObject({ code: 404 });
  expect(
    await owner('/roadmap/list/owner/choose/time', { ...days, foundDaysCount: 99 }),
  ).toMatchObject({ code: 400 });
  expect(await owner('/roadmap/list/owner/choose/time', days)).toMatchObject({ code: 200 });
  // The days of the second vote are not set yet, so their field is absent.
  expect((await owner(`/roadmap/app/creater/setting/history?roadmapId=${roadmapId}`)).data).toEqual(
    { firstFailVoteDays: 4, firstFailFundDays: 12 },
  );

  // This type of vote takes its choice from executeType and also requires extensionFund.
  const answers = { roadmapId, voteType: 1, executeType: 1, extensionFund: 1 };
  expect(await holder('/roadmap/list/vote', answers)).toMatchObject({ code: 200 });
  // The second argument sets the outcome: passing the vote opens the extension, and failing the
  // extension below leads to the second decision.
  expect(platform.control.endStage(roadmapId, true)).toBe(17);
  const { data } = await owner(`/roadmap/list/recruitment/progress?roadmapId=${roadmapId}`);
  expect(data).toMatchObject({ recruitmentEnabled: true });
  // The extension lasts 12 days and daysLeft is rounded down, so the limit leaves some room.
  expect((data as RecruitmentProgress).daysLeft).toBeGreaterThan(10);
  expect(platform.control.endStage(roadmapId, false)).toBe(11);
});

test('team members can confirm a milestone', async () => {
  const path = `/roadmap/machining/detail/${platform.control.roadmapAt(13)}`;
  const tasks = async () =>
    ((await owner(path)).data as RoadmapRecord).subProjectSaveVOList?.[0]?.subTaskSaveVOList ?? [];
  const open = (task?: Awaited<ReturnType<typeof tasks>>[number]) =>
    task?.roadmapMilestoneSaveVOList?.find(({ status }) => status === 2);
  // Only the milestone id is sent, since the route finds the roadmap and the task by it.
  const vote = (milestoneId?: string) =>
    owner('/roadmap/list/vote', { milestoneId, voteStatus: 1, voteType: 4 });

  // The owner belongs to the team of the first task but not to that of the second.
  const [own, foreign] = await tasks();
  expect(open(foreign)).toMatchObject({ canVote: false });
  expect(await vote(open(foreign)?.id)).toMatchObject({ code: 6102 });
  expect(await vote(open(own)?.id)).toMatchObject({ code: 200 });
  // The rate counts finished milestones only, so it rises because this confirmation was the last
  // one needed.
  const [changed] = await tasks();
  expect(Number(changed?.subTaskMilestoneFinishRate)).toBeGreaterThan(
    Number(own?.subTaskMilestoneFinishRate),
  );
});
