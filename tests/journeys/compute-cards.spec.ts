import { expect, test } from '../journey';

const CHECK = '/qel-card/code/check';
const REDEEM = '/qel-card/code/redeem';

test('a card is activated once, although the answer is lost, and its quota leads to a project', async ({
  app,
  page,
  platform,
}) => {
  platform.control.issueCard('LOST2345', 70);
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
  await page.getByRole('button', { name: /Zhixin Compute/ }).tap();
  await expect(page.getByRole('tab', { name: 'RoadMap' })).toHaveAttribute('aria-selected', 'true');

  await app.open('ComputeCardActivation', { language: 'en' });
  await field.fill('LOST2345');
  await app.loseAnswer(REDEEM);
  await activate.tap();
  await app.tells('Activation successful');
  expect(platform.control.requests(REDEEM)).toHaveLength(2);
});

test('quotas are found by their purpose, and told month by month', async ({ app, page }) => {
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

test('the month of the ledger and its totals belong together', async ({ app, page, platform }) => {
  await app.logIn();
  await app.setTime('2026-05-20 12:00:00');
  const totals = '/user/assets/detail/stat/inOut';
  platform.control.answerNext(totals, { hold: true });
  await app.open('ComputeRecords');
  await page.getByRole('button', { name: '2026年05月' }).tap();
  await page.getByRole('button', { name: '四月' }).tap();
  await page.getByRole('button', { name: '确认' }).tap();
  await expect(page.getByRole('button', { name: '2026年04月' })).toBeVisible();
  await expect.poll(() => platform.control.requests(totals).length).toBe(2);
  platform.control.release(totals);
  expect(platform.control.requests(totals).at(-1)?.body).toMatchObject({
    startTime: '2026-04-01 00:00:00',
    endTime: '2026-04-30 23:59:59',
  });
});

test('airdrops are narrowed to one project, whose parts are told', async ({ app, page }) => {
  await app.logIn();
  await app.open('AirdropList');
  await page.getByRole('button', { name: '全部项目' }).tap();
  const field = page.getByLabel('搜索项目名称');
  await field.fill('光域');
  await field.press('Enter');
  await page.getByRole('button', { name: '光域渲染' }).tap();
  await expect(page.getByRole('button', { name: '光域渲染' }).first()).toBeVisible();
  await expect(page.getByText('ZHIX', { exact: true })).toBeHidden();
  await page.getByText('LUMA', { exact: true }).tap();
  await page.getByText('空投ID').first().tap();
  await expect(page.getByText('1期', { exact: true })).toBeVisible();
});
