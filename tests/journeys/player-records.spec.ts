import type { GameListItem } from '@/features/game/api';
import type { Platform } from '../../platform/server';
import { expect, test } from '../journey';

const OVERVIEW = '/game/player/participation/page';
const SUBMIT = '/game/complaint/submit';

const gameIdOf = async ({ control }: Platform) => {
  const { data } = await control.actAs('', 'GET', '/system/dataProcess/game/list');
  return (data as GameListItem[])[0]?.id ?? '';
};

test('an invalid round can be appealed once and is refunded', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('ParticipationRecords');
  await page.getByRole('button', { name: /雎岙/ }).tap();
  await page.getByRole('radio', { name: '全部' }).tap();
  await page
    .getByRole('button', { name: /已判无效/ })
    .first()
    .tap();
  await expect(page.getByText('您在本轮次已被判定为「无效数据玩家」')).toBeVisible();
  await page.getByRole('button', { name: '申诉并提交退款' }).tap();

  const submit = page.getByRole('button', { name: '确认提交申诉' });
  const agreement = page.getByRole('checkbox');
  await expect(submit).toBeEnabled();
  await agreement.tap();
  await expect(submit).toBeDisabled();
  await page.getByRole('link', { name: '《退款服务协议》' }).tap();
  await expect(page.getByRole('heading', { name: '退款服务协议', exact: true })).toBeVisible();
  await app.back();
  await expect(agreement).not.toBeChecked();
  await agreement.tap();

  platform.control.answerNext(SUBMIT, { code: 500, msg: '系统繁忙' });
  await submit.tap();
  await app.shows('申诉提交失败，请稍后重试');
  platform.control.answerNext(SUBMIT, { hold: true });
  await expect(submit).toBeEnabled();
  await submit.dblclick();
  platform.control.release(SUBMIT);
  await app.shows('申诉已提交');
  const sent = platform.control.requests(SUBMIT);
  expect(sent).toHaveLength(2);
  expect(sent[1]?.body).toEqual({
    roundId: expect.stringMatching(/^\d{19}$/),
    reason: '无效数据玩家投入退款申诉',
  });

  // the previous page shows the appeal and does not offer another one
  const { roundId } = sent[1]?.body as { roundId: string };
  await expect(page.getByRole('button', { name: '申诉中' })).toBeVisible();
  await expect(page.getByRole('button', { name: '申诉并提交退款' })).toHaveCount(0);
  platform.control.answerAppeal('refund', roundId);
  await page.getByRole('button', { name: '申诉中' }).tap();
  await expect(page.getByText('退款成功')).toBeVisible();
  await expect(page.getByText('对局数据中断')).toBeVisible();
  await expect(submit).toHaveCount(0);
});

test('late responses to an earlier filter are ignored', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('ParticipationRecords');
  const game = page.getByRole('button', { name: /雎岙/ });
  const rounds = page.getByText('参与轮次').locator('..');
  const choose = async (period: string) => {
    await page.getByRole('button', { name: /选择时间范围/ }).tap();
    await page.getByRole('radio', { name: period }).tap();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await expect(game).toBeVisible();
  const total = await rounds.innerText();

  platform.control.answerNext(OVERVIEW, { hold: true });
  await choose('当天');
  await expect(rounds).toHaveText('参与轮次-');
  await choose('全部');
  await expect(game).toBeVisible();
  const late = page.waitForResponse(response => response.url().includes(OVERVIEW));
  platform.control.release(OVERVIEW);
  await (await late).finished();
  await page.getByRole('button', { name: '选择时间范围: 全部' }).tap();
  await expect(page.getByRole('radio', { name: '全部' })).toBeChecked();
  expect(await rounds.innerText()).toBe(total);
});

test('an appeal with a lost response counts as submitted', async ({ app, page, platform }) => {
  await app.logIn();
  const gameId = await gameIdOf(platform);
  await app.open('GameParticipationDetail', { params: { id: gameId }, language: 'en' });
  await page.getByRole('radio', { name: 'All' }).tap();
  await page
    .getByRole('button', { name: /Invalid/ })
    .first()
    .tap();
  await page.getByRole('button', { name: 'Appeal and Request Refund' }).tap();
  await app.loseAnswer(SUBMIT);
  await page.getByRole('button', { name: 'Submit Appeal' }).tap();
  await app.shows('Appeal submitted');
  await expect(page.getByText('Appeal pending')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Submit Appeal' })).toHaveCount(0);
});

test('earnings, points and metrics of a game are shown, with their filters', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('ParticipationRecords');
  await page.getByRole('button', { name: /雎岙/ }).tap();

  await page.getByRole('tab', { name: '收益记录' }).tap();
  await expect(page.getByText('本周抽奖已开奖')).toBeVisible();
  await page.getByRole('radio', { name: '全部' }).tap();
  await page.getByRole('button', { name: '全部类型' }).tap();
  await page.getByRole('radio', { name: '周度抽奖中奖' }).tap();
  await expect(page.getByText('雎岙周度抽奖 - 新星奖').first()).toBeVisible();
  await expect(page.getByText('即时采购费 - 雎岙')).toHaveCount(0);
  expect(platform.control.requests('/game/player/income/page').at(-1)?.body).toMatchObject({
    type: 'WEEKLY_LOTTERY',
    period: 'ALL',
    current: 1,
  });
  // pressing the current tab again resets the type filter
  await page.getByRole('tab', { name: '收益记录' }).tap();
  await expect(page.getByText('即时采购费 - 雎岙').first()).toBeVisible();

  await page.getByRole('tab', { name: '积分明细' }).tap();
  await expect(page.getByText('最近7天积分累计')).toBeVisible();
  await expect(page.getByText('积分奖励 - 雎岙').first()).toBeVisible();

  await page.getByRole('tab', { name: '指标明细' }).tap();
  await page.getByRole('button', { name: '明细 ›' }).tap();
  const details = page.getByRole('dialog');
  await expect(details.getByText('权重 30')).toBeVisible();
  await app.back();
  await expect(details).toHaveCount(0);

  // the selected tab of the assets is kept
  await page.getByRole('tab', { name: '游戏资产' }).tap();
  await expect(page.getByText('最近7天积分累计')).toBeVisible();
  const metrics = page.getByRole('tab', { name: '指标明细' });
  await expect(metrics).toHaveCount(1);
  await metrics.tap();
  await page.getByRole('button', { name: /R61 / }).tap();
  await expect(page.getByText(/^R61 · .* · 7项指标$/).last()).toBeVisible();
});
