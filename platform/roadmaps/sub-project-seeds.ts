/*
 * Builds the sub-projects, tasks and milestones of a seeded roadmap from fixed texts. The target
 * is split over the tasks so that their targets add up to it exactly, and the raised share is
 * applied to each part.
 */
import type { World } from '../base/world';
import { amount, type Amount } from '../ledger/amounts';
import type { SubProject } from './roadmap';

type TaskRow = readonly [title: string, description: string, powPerDay: number];

const SUB_PROJECTS: readonly (readonly [name: string, tasks: readonly TaskRow[]])[] = [
  [
    '基础设施',
    [
      ['机柜与电力改造', '为新节点改造机柜、供电与制冷，完成后可容纳320张推理卡。', 420],
      ['推理卡采购与联调', '分两批采购推理卡，逐台完成压力测试后接入调度网络。', 860],
    ],
  ],
  [
    '调度与平台',
    [
      ['任务队列重写', '新的任务队列按延迟与价格选择节点，空闲节点自动接收离线任务。', 310],
      ['跨区域容灾', '任一区域中断时，任务在30秒内迁移到其他区域继续执行。', 275],
      ['用量与账单接口', '按分钟记录用量，供项目方自助对账。', 120],
    ],
  ],
  [
    '生态与运营',
    [
      ['接口文档与示例', '中英文接口文档、常用模型的示例代码与迁移指南。', 90],
      ['合作伙伴接入', '首批接入12家合作机构，提供专属技术支持。', 205],
    ],
  ],
];

const MILESTONES = [
  ['方案评审', '技术方案与预算通过评审。'],
  ['样机验收', '样机连续稳定运行七天。'],
  ['小规模上线', '向首批用户开放，收集反馈并修复问题。'],
  ['全面交付', '全部功能上线并完成文档交接。'],
] as const;

/**
 * Bigints cannot be multiplied by a fraction, so it is rounded to ten-thousandths first: 0.6238
 * becomes 6238. The division drops any remainder.
 */
export const fractionOf = (total: Amount, fraction: number) =>
  (total * BigInt(Math.round(fraction * 10_000))) / 10_000n;

const HUNDRED = amount(100);

/** Splits a target into multiples of 100; the first part also gets the remainder. */
const roundParts = (target: Amount, count: number) => {
  // For 260,000 and 7 tasks each part is 37,100, and the first gets 37,400. The count must be at
  // least 1.
  const each = (target / BigInt(count) / HUNDRED) * HUNDRED;
  return [target - each * BigInt(count - 1), ...Array<Amount>(count - 1).fill(each)];
};

export const subProjects = (
  { ids }: World,
  index: number,
  target: Amount,
  raised: number,
  memberIds: readonly string[],
): SubProject[] => {
  // Every fourth index keeps all three groups; others lose one, so index 1 drops the second.
  // `group` further down counts the chosen groups only.
  const chosen = SUB_PROJECTS.filter((_, group) => index % 4 === 0 || group !== index % 3);
  const targets = roundParts(target, chosen.flatMap(([, tasks]) => tasks).length);
  return chosen.map(([name, tasks], group) => ({
    id: ids.next(),
    name,
    tasks: tasks.map(([title, description, powPerDay], step) => {
      // Takes the targets in the same task order in which they were counted, so the list runs out
      // exactly at the last task.
      const own = targets.shift() ?? 0n;
      return {
        id: ids.next(),
        title,
        description,
        part: step === 0 ? [0, 1] : [0.1 * group, 0.9],
        target: own,
        raised: fractionOf(own, Math.min(raised, 1) * (1 - 0.15 * step)),
        powPerDay,
        // the first account is not a member of the second task
        memberIds: step === 1 ? memberIds.slice(1, 4) : memberIds.slice(0, 3 + step),
        milestones: MILESTONES.map(([milestone, text], order) => ({
          id: ids.next(),
          name: milestone,
          description: text,
          pow: order === 0 ? 0 : powPerDay * order,
          isDone: false,
          votesNeeded: group === 0 ? 1 : 3,
          voters: new Set<string>(),
        })),
      };
    }),
  }));
};
