import type { Page } from '@playwright/test';
import { expect, test } from '../journey';

const VOTE = '/roadmap/list/vote';
const INVEST = '/roadmap/list/recruitment';
const USER_ID = '1935480127650349057';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

test('a user votes for a proposal once, even if the response is lost', async ({
  app,
  page,
  platform,
}) => {
  const votes = () => platform.control.requests(VOTE).map(({ body }) => body);
  const id = platform.control.roadmapAt(3);
  await app.logIn();
  await app.open('RoadMapDetail', { params: { id } });
  await expect(page.getByText('投票进度')).toBeVisible();

  await button(page, /^同意\(剩余3天\)/).tap();
  await button(page, '再想想').tap();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  expect(votes()).toEqual([]);

  // the vote is counted, but all responses to it are lost
  platform.control.answerNext(VOTE, { drop: 'answer', times: 9 });
  await button(page, /^同意/).tap();
  await button(page, '确认同意').tap();
  await app.shows('投票成功');
  await expect(button(page, '已投票')).toBeVisible();
  await button(page, '不同意').tap();
  await app.shows('您已投票，不能重复投票');
  expect(votes()[0]).toEqual({ roadmapId: id, voteType: 0, voteStatus: 1 });
});

test('after a shortfall, users vote on how to continue and then see the result', async ({
  app,
  page,
  platform,
}) => {
  const id = platform.control.roadmapAt(10);
  await app.logIn();
  await app.open('RoadMapDetail', { params: { id } });
  const alert = page.getByText('首次募集未达标，决策投票进行中');
  await expect(alert).toBeVisible();
  await expect(page.getByText('首次募集失败情况')).toBeVisible();

  await button(page, '立即投票').tap();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('radiogroup').first().getByRole('radio').first().tap();
  await expect(sheet.getByText('还有1题未回答')).toBeVisible();
  await sheet.getByRole('button', { name: '提交投票' }).tap();
  await app.shows('请回答所有投票内容');
  await sheet.getByRole('radiogroup').last().getByRole('radio').last().tap();
  await sheet.getByRole('button', { name: '提交投票' }).tap();
  await app.shows('投票成功');
  await expect(sheet).toBeHidden();
  expect(platform.control.requests(VOTE)).toHaveLength(1);

  await expect(alert).toBeHidden();
  await button(page, '首次未达标投票记录').tap();
  await expect(sheet.getByText('用户直接投票')).toBeVisible();
  await sheet.getByRole('tab', { name: '反对' }).tap();
  await expect(sheet.getByRole('tab', { name: '反对' })).toHaveAttribute('aria-selected', 'true');
  await app.back();
  await button(page, '您已投票').tap();
  await app.shows('您已投票');
});

test('the first investment requires reading the notice, the next one does not', async ({
  app,
  page,
  platform,
}) => {
  const id = platform.control.roadmapAt(7);
  const account = platform.control.logIn().userInfo.id;
  const before = platform.control.balance(account);
  await page.clock.install();
  await app.logIn();
  await app.open('RoadMapDetail', { params: { id } });

  // the request whether the notice is required fails
  platform.control.answerNext(`${INVEST}-consent`, { status: 503 });
  await button(page, /^立即投入/).tap();
  const sheet = page.getByRole('dialog', { name: '投入' });
  await expect(sheet.getByText(/可参与该项目额度：3000/)).toBeVisible();
  await sheet.getByRole('link', { name: '重新加载' }).tap();
  await app.press('120.5');
  await expect(sheet.getByText('120.5', { exact: true })).toBeVisible();
  await sheet.getByRole('button', { name: '参与' }).tap();

  const notice = page.getByRole('dialog', { name: '请仔细阅读知情书及风险提示' });
  const accept = notice.getByRole('button', { name: /^确认参入/ });
  await notice.getByRole('checkbox').tap();
  await page.clock.runFor(10_000);
  await expect(accept).toHaveText('确认参入');
  await expect(accept).toBeDisabled();
  await notice.getByText(/^8\.1 /).scrollIntoViewIfNeeded();
  await expect(accept).toBeEnabled();
  await accept.tap();
  await app.shows('投入成功');
  await expect(sheet).toBeHidden();
  expect(platform.control.requests(INVEST)).toHaveLength(1);
  expect(platform.control.balance(account)).toBeCloseTo(before - 120.5, 5);

  await page
    .getByRole('button', { name: /PoW\/每日/ })
    .first()
    .tap();
  await page
    .getByRole('dialog', { name: '子任务详情' })
    .getByRole('button', { name: /^立即投入/ })
    .tap();
  await expect(sheet.getByText(/可参与该项目额度：2879\.5/)).toBeVisible();
  await app.press('20');
  await sheet.getByRole('button', { name: '参与' }).tap();
  await app.shows('投入成功');
  expect(platform.control.balance(account)).toBeCloseTo(before - 140.5, 5);
});

test('an investment without a response is reported before one in a task of the same roadmap', async ({
  app,
  page,
  platform,
}) => {
  const { actAs, balance, roadmapAt } = platform.control;
  const id = roadmapAt(7);
  const before = balance(USER_ID);
  const consent = { scrolledToEnd: true, checked: true, source: 'app', roadmapId: id };
  await actAs(USER_ID, 'POST', `${INVEST}-consent/ack`, consent);
  await app.logIn();
  const sheet = page.getByRole('dialog', { name: '投入' });
  const invest = async () => {
    await app.press('20');
    await sheet.getByRole('button', { name: '参与' }).tap();
  };
  await app.open('RoadMapDetail', { params: { id } });
  await button(page, /^立即投入/).tap();
  await app.loseNetwork(INVEST);
  await invest();
  await app.shows('可能已经成功，请先查看记录');
  // the progress is old until the network is back
  await sheet.getByRole('button', { name: '关闭' }).tap();
  await expect(sheet).toBeHidden();
  const raised = page.getByText(/QEL \/ .*QEL/);
  const oldText = String(await raised.textContent());
  await page.context().setOffline(false);
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(raised).not.toHaveText(oldText);

  const openTask = async (place: number) => {
    await page
      .getByRole('button', { name: /PoW\/每日/ })
      .nth(place)
      .tap();
    const task = page.getByRole('dialog', { name: '子任务详情' });
    await task.getByRole('button', { name: /^立即投入/ }).tap();
  };
  await openTask(0);
  await invest();
  await expect(page.getByText(/可能已成功[^]*华东推理节点二期扩容 · 20 QEL/)).toBeVisible();
  expect(balance(USER_ID)).toBeCloseTo(before - 20, 5);
  await button(page, '仍要提交').tap();
  await app.shows('投入成功');
  expect(balance(USER_ID)).toBeCloseTo(before - 40, 5);
});

test('a vote or an investment after the deadline is refused, and the page shows the next stage', async ({
  app,
  page,
  platform,
}) => {
  const { actAs, endStage, roadmapAt } = platform.control;
  await app.logIn();
  const proposal = roadmapAt(3);
  await app.open('RoadMapDetail', { params: { id: proposal } });
  await button(page, /^同意/).tap();
  endStage(proposal, true);
  await button(page, '确认同意').tap();
  await app.shows('您已投票或投票已结束');
  await expect(page.getByText('募集尚未开启')).toBeVisible();

  const roadmapId = roadmapAt(7);
  const consent = { scrolledToEnd: true, checked: true, source: 'app', roadmapId };
  await actAs(USER_ID, 'POST', `${INVEST}-consent/ack`, consent);
  await app.open('RoadMapDetail', { params: { id: roadmapId } });
  await button(page, /^立即投入/).tap();
  await app.press('20');
  endStage(roadmapId, true);
  const sheet = page.getByRole('dialog', { name: '投入' });
  await sheet.getByRole('button', { name: '参与' }).tap();
  await app.shows('当前阶段不可投入');
  await sheet.getByRole('button', { name: '关闭' }).tap();
  await expect(page.getByText('执行尚未开启')).toBeVisible();
});

test('users vote on the completion of a milestone and on the result of the execution', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('RoadMapDetail', { params: { id: platform.control.roadmapAt(13) } });
  await page
    .getByRole('button', { name: /PoW\/每日/ })
    .first()
    .tap();
  const sheet = page.getByRole('dialog', { name: '子任务详情' });
  await sheet.getByRole('button', { name: '里程碑完成' }).tap();
  await button(page, '完成').tap();
  await app.shows('操作成功');
  await expect(sheet.getByRole('button', { name: '里程碑完成' })).toBeHidden();

  await app.open('RoadMapDetail', { params: { id: platform.control.roadmapAt(14) } });
  await button(page, '执行成功').tap();
  await button(page, '确认').tap();
  await app.shows('投票成功');
  await button(page, '执行失败').tap();
  await app.shows('不能重复操作');
  expect(platform.control.requests(VOTE).map(({ body }) => body)).toEqual([
    expect.objectContaining({ voteType: 4, voteStatus: 1 }),
    expect.objectContaining({ voteType: 3, voteStatus: 1 }),
  ]);
});

test('a roadmap that failed to load can be reloaded', async ({ app, page, platform }) => {
  const id = platform.control.roadmapAt(3);
  platform.control.answerNext('/roadmap/list/recruitment/progress', { status: 503 });
  await app.logIn();
  await app.open('RoadMapDetail', { params: { id } });
  await expect(page.getByText('加载失败，请稍后重试')).toBeVisible();
  // the parts that did load can be used
  await expect(button(page, '不同意')).toBeVisible();
  await button(page, '重新加载').tap();
  await expect(page.getByText('投票进度')).toBeVisible();
});
