/*
 * Turns fixed rows into feedback records of the first account, dated back from the platform's
 * clock so that they have the same age at every start. A row with an answer becomes a replied
 * record, updated one day after it was created; a row without one stays open.
 */
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { scenery } from '../files/sceneries';

type Row = readonly [daysAgo: number, type: number, content: string, answer?: string];

/**
 * Ordered from new to old, because the rows are pushed in this order and the list in the world is
 * newest first.
 */
const ROWS: readonly Row[] = [
  [0.2, 1, '首页的训练进度刷新后会短暂显示为零，稍等几秒才恢复。'],
  [
    9,
    4,
    '希望流转记录可以按联系人筛选，每个月对账会方便很多。',
    '感谢您的建议，按联系人筛选已排入下个版本。',
  ],
  [
    34,
    2,
    '更换手机号后收不到登录验证码。',
    '已为您重新开通短信通道，请再试一次。如仍有问题，请联系在线客服。',
  ],
];

/** Earlier feedback of the first account. */
export const seedFeedbacks = (world: World) => {
  const accountId = world.accounts.all[0]?.id ?? '';
  const { address, clock, files, ids } = world;
  const screenshot = `${PICTURES}/feedback/screenshot.png`;
  // Given as a function, so the picture is not drawn until somebody requests it.
  files.put(screenshot, () => scenery(3));
  ROWS.forEach(([daysAgo, type, content, remark], index) => {
    // Fractions are fine: 0.2 days is 4.8 hours ago.
    const time = clock.now() - daysAgo * DAY_MS;
    const createTime = clock.write(time);
    world.feedbacks.push({
      id: ids.next(),
      accountId,
      feedbackNo: `FB${createTime.replace(/\D/g, '')}`,
      type,
      content,
      images: index === 0 ? address + screenshot : '',
      status: remark ? 2 : 1,
      remark,
      createTime,
      updateTime: remark ? clock.write(time + DAY_MS) : createTime,
    });
  });
};
