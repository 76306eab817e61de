import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { scenery } from '../files/sceneries';
import { SAMPLE_VIDEO } from '../files/topic';

type Row = readonly [
  /** Index of the author's account. */
  author: number,
  title: string,
  content: string,
  /** Number of pictures. */
  pictures?: number,
  /** Asset code of the linked project. */
  project?: string,
];

/** Newest first. */
const ROWS: readonly Row[] = [
  [
    0,
    '周末去看了一个推理机房',
    '原以为会很吵，结果最响的是空调。运维同学说，液冷改造之后风扇转速降了一半，夜里几乎听不见。机柜上贴着每块卡的编号，和账单里的一一对应。',
    2,
    'ZHIX',
  ],
  [
    1,
    '新手问得最多的五个问题',
    '流转记录在哪里看、交易密码忘了怎么办、训练进度多久更新一次……都整理在这里了。\n\n一、流转记录在“我的”页面，按月份排列，点开任意一条可以看到双方的确认时间。\n\n二、交易密码可以用手机或邮箱验证码重置，重置后当天即可使用。\n\n三、训练进度每十分钟更新一次，节点繁忙时会稍慢。\n\n四、算力卡的用途额度写在卡片背面，不同项目分别计算。\n\n五、还有问题，请在“设置 → 意见反馈”里告诉我们。',
  ],
  [
    3,
    'Why I moved my render jobs to the night',
    'Night hours cost a third less, and the farm runs on wind power then. A film of two minutes was ready before breakfast.\n\nI split the scenes by length, not by number: short ones fill the gaps that long ones leave. Every scene writes its own log, so a failed one starts again without the others.\n\nWhat I would do differently: check the first frame of each scene before going to bed. One camera looked at a wall for two hours.',
    1,
    'LUMA',
  ],
  [
    0,
    '把一次训练拆成十二小段',
    '显存不够时，先别急着加卡。梯度累积、分段检查点，再加上夜间的空闲时段，一周的任务三天就跑完了。\n\n做法很简单：把数据按来源切成十二份，每份两小时，跑完就存一次检查点。哪一段出了问题，只重跑那一段。\n\n最意外的收获是心态。看着进度一格一格往前走，比盯着一条长长的进度条安心多了。',
  ],
  [
    2,
    '台风来之前，模型比我先知道',
    '浮标每十分钟回传一次浪高。上周三下午，预报曲线忽然抬头，渔港提前四小时关了闸。',
    1,
    'HAIY',
  ],
  [
    2,
    '我的算力账本：第三季度',
    '买入四次，转出两次，剩下的都放在项目里。记账之后才发现，最大的开销是自己忘了关的实验。',
    0,
    'ZHIX',
  ],
  [
    6,
    '给爸妈讲清楚什么是算力',
    '我说，就像村里的磨坊，谁家有麦子谁去磨，按斤算钱。妈妈说，那磨坊主人是谁？好问题。',
  ],
  [0, '窗外的云和屏幕里的云', '', 3],
  [0, '一张图看懂训练进度', '环形外圈是总量，内圈是今天。颜色越深，说明越接近下一个节点。'],
  [
    1,
    '水稻田里的边缘计算',
    '田埂上的小盒子只有饭盒大，太阳能供电，能判断叶片缺不缺氮。',
    2,
    'FENG',
  ],
  [
    6,
    '读完白皮书的三点疑问',
    '一是节点退出后收益怎样结算，二是电价波动由谁承担，三是审计报告多久公布一次。已经写信去问，有答复会更新。',
  ],
  [1, '清晨六点的训练曲线', '损失终于降下来了。泡了一杯茶，等它再平一点。', 1],
  [4, '第一次参加线下活动', '签到、领徽章、听了两场分享。最有用的是茶歇时认识了做渲染的朋友。', 1],
  [0, '如何给长任务起名字', '日期、目的、负责人，三样就够。三个月后的自己会感谢现在的自己。'],
  [0, '旧显卡的第二次生命', '跑不动大模型，做图像去噪却绰绰有余。', 1],
  [
    5,
    'Notes from the Singapore meetup',
    'Forty people, one projector, and a long talk about cooling in the tropics.',
    1,
  ],
  [0, '误删数据之后的四十分钟', '先停写入，再看快照，最后才去找人。顺序对了，一切都还在。'],
  [2, '为什么我只设限价单', '市价单快，限价单稳。我不赶时间。', 0, 'LUMA'],
  [
    3,
    '把模型送上渔船',
    '船上没有网络，所以一切都要在出港前装好。船长只提了一个要求：按钮要大。',
    2,
    'HAIY',
  ],
  [
    5,
    'A week with one small model',
    'It sorts my receipts, names my photos and asks before it deletes anything. That last part matters most.',
  ],
  [0, '机柜门上的便利贴', '“重启前先喝口水。”贴了两年，救过三次。'],
  [0, '第一次领到项目收益', '数目不大，够买一本书。书名叫《等待的技术》。', 1, 'ZHIX'],
  [0, '给模型断网一天', '它照常工作，倒是我坐立不安。'],
  [0, '搬家时丢掉的三根网线', '后来才知道，其中一根是好的。'],
  [0, '写给一年前的自己', '先买小的，先跑通，先睡觉。', 1],
];

/** Additional properties of some articles, by index. */
const EXTRAS: Readonly<Record<number, { tags?: string[]; riskTip?: string; video?: boolean }>> = {
  1: { tags: ['新手', '常见问题'] },
  2: { tags: ['render', 'night hours'], video: true },
  3: { tags: ['训练', '技巧'] },
  4: { tags: ['海洋', '预报'], riskTip: '文中数据为个人经历，不构成任何投资建议。' },
  8: { tags: ['训练进度'] },
};

export const seedArticles = (world: World) => {
  const { accounts, address, articles, clock, files, ids } = world;
  ROWS.forEach(([author, title, content, pictures = 0, project], index) => {
    const images = Array.from({ length: pictures }, (_, number) => {
      const path = `${PICTURES}/articles/${index}-${number}.png`;
      files.put(path, () => scenery(index * 3 + number, 640, 480));
      return address + path;
    });
    const { tags = [], riskTip, video } = EXTRAS[index] ?? {};
    if (video) images.push(address + SAMPLE_VIDEO);
    const readers = accounts.all.filter((_, reader) => (reader + index) % 3 === 0);
    articles.push({
      id: ids.next(),
      authorId: accounts.all[author]?.id ?? '',
      title,
      content,
      images,
      tags,
      riskTip,
      project,
      isOfficial: index === 1,
      // the newest article of the first account is still under review
      status: index === 0 ? 1 : 2,
      commentPermission: 1,
      readPermission: 1,
      likes: new Set(readers.map(({ id }) => id)),
      favorites: new Set(),
      hiddenBy: new Set(),
      reports: [],
      others: { likes: (index * 37) % 240, favorites: (index * 11) % 60 },
      time: clock.now() - (0.3 + index ** 1.4) * DAY_MS,
    });
  });
};
