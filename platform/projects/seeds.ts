/*
 * Adds the fixed list of projects to the world and registers a picture for each of them. Team
 * members are taken from the start of the account list, so accounts must exist before this runs.
 * Ids follow the order of the rows, from 101 for ZHIX to 106 for MOXI, and other code refers to
 * them, such as the default '104' of askMember.
 */
import { PICTURES } from '../files/files';
import type { Translated } from '../base/translated';
import type { World } from '../base/world';
import { PROJECT_ICONS } from './icons';

export type Project = {
  id: string;
  /** Asset code of the project's product, which is also used in trading pairs. */
  code: string;
  /**
   * Chinese comes first and English second; the detail endpoint picks the intro by that index.
   */
  name: Translated;
  intro: Translated;
  /** Absolute URL. */
  icon: string;
  /** Account ids of the team. */
  memberIds: string[];
};

/**
 * The code must have an entry in PROJECT_ICONS, which the compiler checks. The team is a number of
 * accounts, not a list of ids.
 */
type Row = readonly [
  code: keyof typeof PROJECT_ICONS,
  name: Translated,
  intro: Translated,
  team: number,
];

/**
 * Append new rows at the end, because inserting one shifts the ids of those after it.
 */
const ROWS: readonly Row[] = [
  [
    'ZHIX',
    ['智芯算力', 'Zhixin Compute'],
    [
      '智芯算力把分散在各地机房的推理芯片接成一张网，按任务分配算力。模型团队不必自建机房，机房也不再让芯片闲置。项目自2024年起运营，现有三个区域节点，收益按贡献的算力分给持有者。',
      'Zhixin Compute joins inference chips from many data centres into one network and shares them out by task. Teams that train models need no data centre of their own, and no chip stands idle. It has run since 2024 with three regional nodes; earnings go to holders by the compute they contribute.',
    ],
    3,
  ],
  [
    'LUMA',
    ['光域渲染', 'Luma Render'],
    [
      '为动画和建筑团队提供按分钟计费的渲染农场，夜间使用绿电。',
      'A render farm for animation and architecture teams, billed by the minute and run on green power at night.',
    ],
    2,
  ],
  [
    'HAIY',
    ['海屿气象', 'Haiyu Weather'],
    [
      '近海风浪预报：用沿岸浮标的数据训练小区域模型，供渔船和风电场使用。',
      'Forecasts of wind and waves near the coast, from models trained on buoy data, for fishing boats and wind farms.',
    ],
    2,
  ],
  [
    'FENG',
    ['丰禾农业', 'Fenghe Farming'],
    [
      '用卫星影像判断灌溉与施肥的时机，已服务四十二万亩稻田。',
      'Reads satellite pictures to say when to water and to fertilise; it serves 28,000 hectares of rice.',
    ],
    1,
  ],
  [
    'YUNS',
    ['云梭物流', 'Yunsuo Logistics'],
    [
      '为中小货运公司规划拼车路线，减少空驶里程。',
      'Plans shared routes for small haulage companies, so that fewer lorries drive empty.',
    ],
    1,
  ],
  ['MOXI', ['墨溪古籍', 'Moxi Archive'], ['', ''], 0],
];

export const seedProjects = ({ address, files, projects, accounts }: World) =>
  ROWS.forEach(([code, name, intro, team], index) => {
    // The file is stored under this path, while the project keeps the path with the platform's
    // address in front.
    const icon = `${PICTURES}/projects/${code}.png`;
    files.put(icon, () => PROJECT_ICONS[code]());
    // Teams overlap, since each starts with the first account. A team of 0 has no members.
    const memberIds = accounts.all.slice(0, team).map(({ id }) => id);
    projects.push({
      id: String(101 + index),
      code,
      name,
      intro,
      icon: address + icon,
      memberIds,
    });
  });
