import { expect, test } from '../journey';

const CHECK = '/qel-card/code/check';
const REDEEM = '/qel-card/code/redeem';

test('a card is redeemed once, even if the response is lost, and its quota opens a project', async ({
  app,
  page,
  platform,
}) => {
  ['LOST2345', 'GONE2345', 'FREE2345'].forEach(code => platform.control.issueCard(code, 70));
  await app.logIn();
  await app.open('ComputeCardActivation', { language: 'en' });
  const field = page.getByLabel('8-character card activation code');
  const activate = page.getByRole('button', { name: 'Activate now' });

  await field.fill('qel8-k2m');
  await activate.tap();
  await expect(page.getByRole('alert')).toHaveText('Please enter an 8-character activation code');
  expect(platform.control.requests(CHECK)).toHaveLength(0);
  await field.fill('past 2025');
  await activate.tap();
  await expect(page.getByText('This activation code is no longer valid')).toBeVisible();

  await field.fill('qel8-k2m5');
  platform.control.answerNext(REDEEM, { hold: true });
  await activate.dblclick();
  await expect.poll(() => platform.control.requests(REDEEM)).toHaveLength(1);
  platform.control.release(REDEEM);
  await expect(page.getByText('Activation successful')).toBeVisible();
  expect(platform.control.requests(REDEEM).map(({ body }) => body)).toEqual([
    { activationCode: 'QEL8K2M5' },
  ]);
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByRole('button', { name: /Zhixin Compute/ }).tap();
  await expect(page.getByRole('tab', { name: 'RoadMap' })).toHaveAttribute('aria-selected', 'true');

  await app.open('ComputeCardActivation', { language: 'en' });
  await field.fill('LOST2345');
  await app.loseAnswer(REDEEM);
  await activate.tap();
  await app.shows('Activation successful');
  expect(platform.control.requests(REDEEM)).toHaveLength(2);

  // without an answer to the next check either, the outcome stays unknown
  await app.open('ComputeCardActivation', { language: 'en' });
  await field.fill('GONE2345');
  platform.control.answerNext(REDEEM, { hold: true });
  await app.loseAnswer(REDEEM);
  await activate.tap();
  await expect.poll(() => platform.control.requests(REDEEM)).toHaveLength(3);
  await app.loseAnswer(CHECK);
  platform.control.release(REDEEM);
  await expect(page.getByRole('alert')).toHaveText(/It may have gone through/);
  await field.fill('');
  await field.fill('GONE2345');
  await activate.tap();
  await expect(page.getByRole('alert')).toHaveText(/has already been used/);
  expect(platform.control.requests(REDEEM)).toHaveLength(3);

  // a card whose request never arrived can be redeemed
  await field.fill('FREE2345');
  await app.loseRequest(REDEEM);
  await activate.tap();
  await expect(page.getByRole('alert')).toHaveText(/It may have gone through/);
  await field.fill('');
  await field.fill('FREE2345');
  await activate.tap();
  await expect(page.getByText('Activation successful')).toBeVisible();
});

test('a user who leaves during the activation sees its outcome, and stays on their screen', async ({
  app,
  page,
  platform,
}) => {
  platform.control.issueCard('LOST2345', 70);
  await app.logIn();
  await app.open('Tabbar');
  await page.getByRole('tab', { name: '我的' }).tap();
  const activateAndLeave = async (code: string) => {
    await page.getByRole('button', { name: /算力卡激活/ }).tap();
    // the instructions on the page contain the text of the toast: match them first
    await app.shows('激活成功后');
    await page.getByLabel('8位算力卡激活码').fill(code);
    const before = platform.control.requests(REDEEM).length;
    platform.control.answerNext(REDEEM, { hold: true });
    await page.getByRole('button', { name: '立即激活' }).tap();
    await expect.poll(() => platform.control.requests(REDEEM)).toHaveLength(before + 1);
    await app.back();
    await expect(page.getByText('使用说明')).toBeHidden();
  };
  await activateAndLeave('VN26QEL1');
  platform.control.release(REDEEM);
  await app.shows('激活成功');
  await expect(page.getByText('激活结果')).toBeHidden();

  await app.loseAnswer(REDEEM);
  await activateAndLeave('LOST2345');
  await app.loseAnswer(CHECK);
  platform.control.release(REDEEM);
  await app.shows('可能已经成功');
});

test('quotas are found by purpose, and show their records and projects', async ({ app, page }) => {
  await app.logIn();
  await app.open('ComputeCardUsage');
  await page.getByLabel('搜索算力用途').fill('渲染');
  await expect(page.getByText('绿色农业与气象')).toBeHidden();
  await page.getByLabel('搜索算力用途').fill('');
  await page.getByText('智能训练与推理').tap();
  await expect(page.getByText('共 24条')).toBeVisible();
  await page.getByRole('link', { name: '查看支持项目列表' }).tap();
  await expect(page.getByText('4个项目')).toBeVisible();
});

test('a late response with the totals of another month is ignored', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.setTime('2026-05-20 12:00:00');
  const totals = '/user/assets/detail/stat/inOut';
  platform.control.answerNext(totals, { hold: true, data: { inAmount: 7070, outAmount: 0 } });
  await app.open('ComputeRecords');
  await page.getByRole('button', { name: '2026年05月' }).tap();
  await page.getByRole('button', { name: '四月' }).tap();
  await page.getByRole('button', { name: '确认' }).tap();
  await expect(page.getByRole('button', { name: '2026年04月' })).toBeVisible();
  await expect.poll(() => platform.control.requests(totals).length).toBe(2);
  const late = page.waitForResponse(async answer => (await answer.text()).includes('7070'));
  platform.control.release(totals);
  await late;
  await expect(page.getByText('7070', { exact: true })).toBeHidden();
  expect(platform.control.requests(totals).at(-1)?.body).toMatchObject({
    startTime: '2026-04-01 00:00:00',
    endTime: '2026-04-30 23:59:59',
  });
});

test('the ledger header collapses on scroll, and the month can be selected in both states', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  const records = Array.from({ length: 8 }, (_, id) => ({ id, businessId: `B${id}` }));
  platform.control.answerNext('/user/assets/detail/page', { data: { records }, times: 9 });
  await app.open('ComputeRecords');
  await expect(page.getByText('B0')).toBeVisible();
  const large = page.getByRole('button', { name: /^\d{4}年\d\d月$/ });
  const small = page.getByRole('button', { name: /^\d{4}-\d\d$/ });
  const confirm = page.getByRole('button', { name: '确认' });
  await expect(small).toBeHidden();
  // the drag starts on the header itself
  await app.finger.drag({ x: 300, y: 145 }, { x: 300, y: 5 }, { rest: 100 });
  await expect(large).toBeHidden();
  await small.tap();
  await expect(confirm).toBeVisible();
  await app.back();
  await expect(confirm).toBeHidden();
  await app.finger.drag({ x: 300, y: 300 }, { x: 300, y: 600 }, { rest: 100 });
  await large.tap();
  await expect(confirm).toBeVisible();
});

test('airdrops are filtered by project, and show their unlock schedule', async ({
  app,
  page,
  platform,
}) => {
  const refused = { code: 500, msg: '空投服务繁忙' };
  platform.control.answerNext('/airdrop/user/project/statistics/page', refused);
  platform.control.answerNext('/airdrop/unlock/detail', refused);
  await app.logIn();
  await app.open('AirdropList');
  await expect(page.getByText('空投服务繁忙').last()).toBeVisible();
  await page.getByRole('button', { name: '重新加载' }).tap();
  await page.getByRole('button', { name: '全部项目' }).tap();
  const field = page.getByLabel('搜索项目名称');
  await field.fill('光域');
  await field.press('Enter');
  await page.getByRole('button', { name: '光域渲染' }).tap();
  await expect(page.getByRole('button', { name: '光域渲染' }).first()).toBeVisible();
  await expect(page.getByText('ZHIX', { exact: true })).toBeHidden();
  await page.getByText('LUMA', { exact: true }).tap();
  await page.getByText('空投ID').first().tap();
  await expect(page.getByText('空投服务繁忙').last()).toBeVisible();
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByText('1期', { exact: true })).toBeVisible();
});

test('a card redeemed with a TOTP code is recognised although the response is lost', async ({
  app,
  page,
  platform,
}) => {
  platform.control.issueCard('LOST2345', 70);
  await app.logIn();
  await app.open('ComputeCardActivation');
  // the instructions on the page contain the text of the toast: match them first
  await app.shows('激活成功后');
  await page.getByLabel('8位算力卡激活码').fill('LOST2345');
  platform.control.answerNext(REDEEM, { code: 3500, msg: '需要验证码' });
  await page.getByRole('button', { name: '立即激活' }).tap();
  const popup = page.getByRole('dialog', { name: '请输入TOTP验证码' });
  await expect(popup).toBeVisible();
  await app.press('123456');
  await app.loseAnswer(REDEEM);
  await popup.getByRole('button', { name: '确定' }).tap();
  await expect(popup).toBeHidden();
  await app.shows('激活成功');
});
