/*
 * Fills the world with sample roadmaps whose dates are relative to the clock, so stages that
 * should be running are running whenever the world is created. `seedRoadmaps` pairs each table row
 * with its project, then turns day offsets and shares into periods and amounts. It closes past
 * milestones, adds the roadmap to the world and passes it to `schedule` and `notify`. From there
 * the status changes in the stages module take over.
 */
import type { RoadmapStatus } from '@/features/roadmaps/shared/model';
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { amount } from '../ledger/amounts';
import { OTHER_PEOPLE, seedPeople } from './people';
import { periodOf, tasksOf, type Period, type Roadmap } from './roadmap';
import { schedule, notify } from './stages';
import { pollsAt } from './poll-seeds';
import { fractionOf, subProjects } from './sub-project-seeds';

/** Start and end of the vote, the fundraising and the execution, in days from now. */
type Days = readonly [number, number, number, number, number, number];

/**
 * The dates have to fit the status. Where a status ends by the clock, the day that ends it lies
 * ahead: the fourth number is positive for 7, the sixth for 13. A raised share above 1 means more
 * than the target came in.
 */
type Row = readonly [
  status: RoadmapStatus,
  title: string,
  days: Days,
  target: number,
  /** Raised share of the target; 1 means fully funded. */
  raised: number,
];

/**
 * Roadmaps by project code. The first project has every status, and more than one page of roadmaps.
 */
const ROADMAPS: Readonly<Record<string, readonly Row[]>> = {
  ZHIX: [
    [7, '华东推理节点二期扩容', [-20, -13, -11, 5.4, 8, 120], 260_000, 0.6238],
    [3, '面向中小模型团队的按分钟计费推理网络', [-3.2, 3.3, 5, 27, 29, 150], 180_000, 0],
    [13, '跨区域调度系统升级', [-140, -133, -130, -100, -60, 36], 320_000, 1.04],
    [10, '夜间绿电接入计划', [-46, -39, -37, -7, 12, 96], 150_000, 0.415],
    [12, '开发者生态激励', [-88, -81, -79, -5, 9, 100], 90_000, 0.702],
    [14, '模型缓存与冷启动优化', [-150, -143, -140, -115, -110, -2], 120_000, 1],
    [2, '国产芯片适配路线图', [2.4, 9.4, 11, 32, 34, 160], 240_000, 0],
    [6, '算力用量看板与账单', [-11, -4, 2.2, 23, 25, 110], 80_000, 0],
    [8, '西部机房余热回收试点', [-42, -35, -33, -6, 4.5, 90], 130_000, 1.012],
    [17, '边缘节点合作伙伴计划', [-70, -63, -61, 11.6, 14, 130], 200_000, 0.8125],
    [9, '低延迟语音推理专线', [-38, -31, -29, -1.2, 15, 105], 160_000, 0.3664],
    [11, '教育机构算力普惠计划', [-96, -89, -87, -2.3, 12, 95], 100_000, 0.587],
    [5, '海外节点第一阶段', [-16, -9, -7, 14, 16, 120], 300_000, 0],
    [15, '统一监控与告警平台', [-260, -253, -250, -225, -220, -90], 110_000, 1],
    [16, '离线训练任务市场', [-230, -223, -220, -190, -186, -60], 140_000, 1.02],
    [1, '数据标注协作平台', [8, 15, 17, 40, 42, 170], 70_000, 0],
    [4, '旧版接口迁移', [-30, -23, -21, 2, 4, 60], 40_000, 0],
    [7, '模型安全评测基准', [-16, -9, -8, 18.2, 20, 100], 60_000, 0.37],
    [13, '多云混合部署', [-180, -173, -170, -140, -100, 70], 210_000, 1],
    [3, '推理加速编译器', [-1, 6, 8, 30, 32, 140], 150_000, 0],
    [13, '节点运维自动化', [-120, -113, -110, -85, -40, 50], 95_000, 1.1],
    [7, '联邦学习试验网', [-24, -17, -15, 0.6, 3, 90], 175_000, 0.951],
    [15, '开放接口二期', [-310, -303, -300, -275, -270, -150], 85_000, 1],
    [8, '长文本推理集群', [-36, -29, -27, -3, 9, 120], 230_000, 1],
    [6, '节点信用评级', [-13, -6, 5, 26, 28, 110], 55_000, 0],
    [15, '首批机房联网', [-400, -393, -390, -360, -355, -200], 190_000, 1],
  ],
  LUMA: [
    [7, '渲染农场扩容', [-18, -11, -9, 9.3, 12, 80], 90_000, 0.284],
    [13, '夜间绿电调度', [-110, -103, -100, -75, -45, 30], 60_000, 1],
    [2, '实时预览服务', [4, 11, 13, 34, 36, 120], 50_000, 0],
  ],
  HAIY: [[7, '近海浮标加密布设', [-14, -7, -5, 14.5, 17, 140], 75_000, 0.5]],
};

/**
 * Day counts the owner would have set by the given status. A roadmap seeded in 10 has an extension
 * of 20, so if its vote passes, entering 17 moves the end of fundraising to 20 days after that
 * moment.
 */
const DAYS_AT: Partial<Record<RoadmapStatus, Roadmap['days']>> = {
  10: { firstVote: 5, extension: 20 },
  11: { firstVote: 5, extension: 45 },
  12: { firstVote: 7, extension: 40, secondVote: 4 },
  17: { firstVote: 3, extension: 30 },
};

/** Completes past milestones. Running roadmaps keep the latest one open for confirmation. */
const finishMilestones = (roadmap: Roadmap, now: number) =>
  tasksOf(roadmap).forEach(task => {
    const past = task.milestones.filter(one => periodOf(roadmap, task, one).end <= now);
    // Statuses without an entry give undefined and keep every milestone open. In 14 the parity of
    // the title length decides: an even length such as 10 closes all past milestones, an odd one
    // leaves the last open. With one past milestone or none, 13 closes nothing.
    const done = {
      13: past.slice(0, -1),
      14: past.slice(0, roadmap.title.length % 2 ? -1 : undefined),
      15: past,
      16: past.slice(0, 1),
    }[roadmap.status];
    done?.forEach(milestone => (milestone.isDone = true));
  });

const period = (now: number, from: number, to: number): Period => ({
  start: now + from * DAY_MS,
  end: now + to * DAY_MS,
});

/**
 * Sixteen digits, followed by three more per roadmap. The result stays a string because a number
 * cannot hold 19 digits exactly.
 */
const IDS = '1935480127650350';

export const seedRoadmaps = (world: World) => {
  const { accounts, clock, projects, roadmaps } = world;
  // records have no milliseconds
  const now = Math.floor(clock.now() / 1_000) * 1_000;
  seedPeople(world);
  // The list is flat, so the index runs on across projects: the 26 rows of ZHIX take 0 to 25 and
  // LUMA starts at 26. Ids, quotas, members and message times derive from it, so inserting a row
  // shifts those of the rows after it.
  const rows = Object.entries(ROADMAPS).flatMap(([code, all]) =>
    all.map(row => [projects.find(project => project.code === code), row] as const),
  );
  rows.forEach(([project, [status, title, days, target, raised]], index) => {
    if (!project) return;
    // the id of the first roadmap in each status ends with the number of the status
    const isFirst = !roadmaps.some(known => known.status === status);
    // The first row, in status 7, ends with 007. The next one in status 7 has index 17 and ends
    // with 117. Starting at 100 keeps these endings apart from the status numbers.
    const id = IDS + String(isFirst ? status : 100 + index).padStart(3, '0');
    const memberIds = [
      ...project.memberIds,
      ...OTHER_PEOPLE.slice(0, 3 + ((index * 5) % OTHER_PEOPLE.length)),
    ];
    const targetAmount = amount(target);
    // Decision and acceptance periods are the same for every row and contain the present, so a
    // roadmap seeded in 10, 12 or 14 has its vote running. The raised amount comes from the share
    // alone, while `invested` starts empty. The remainders of the index vary quota, circulation
    // and team share between neighbours.
    const roadmap: Roadmap = {
      id,
      projectId: project.id,
      title,
      description: `${title}由${project.name[0]}团队发起，分阶段推进：先完成方案评审与样机验收，再向首批用户开放，最后全面交付。募集的QEL只用于本路线图所列的子任务，进度与里程碑由参与成员投票确认，并对所有持有者公开。`,
      status,
      vote: period(now, days[0], days[1]),
      fundraising: period(now, days[2], days[3]),
      execution: period(now, days[4], days[5]),
      decision: period(now, -1.5, 2.7),
      acceptance: period(now, -2, 4.6),
      polls: pollsAt(status),
      target: targetAmount,
      raised: fractionOf(targetAmount, raised),
      quota: index % 5 === 4 ? undefined : amount(3_000),
      invested: new Map(),
      informed: new Set(),
      days: DAYS_AT[status] ?? {},
      newCirculation: index % 2 ? [2, target * 12.5] : [1, 5],
      teamShare: index % 3 === 2 ? 0 : 15,
      memberIds,
      subProjects: subProjects(world, index, targetAmount, raised, memberIds),
    };
    // Gives the first account a ballot with value 1 in the proposal poll, so its own vote shows on
    // a roadmap whose vote is over.
    if (status === 5 && accounts.all[0]) roadmap.polls[0].ballots.set(accounts.all[0].id, 1);
    finishMilestones(roadmap, now);
    roadmaps.push(roadmap);
    schedule(world, roadmap);
    // Messages lie one day back plus a tenth of a day per index, so index 5 gives 1.5 days. Those
    // of every third roadmap, starting with the first, stay unread.
    notify(world, roadmap, now - (1 + index / 10) * DAY_MS, index % 3 > 0);
  });
};
