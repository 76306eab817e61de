import { expect, test } from '../journey';

const USER = '1935480127650349057';

test('a withdrawal is submitted once, paid out and invoiced', async ({ app, page, platform }) => {
  const before = platform.control.balance(USER);
  await app.logIn();
  platform.control.answerNext('/user-assets/list', { code: 500, msg: '系统繁忙' });
  await app.open('Withdraw');
  await expect(page.getByText('数据加载失败，请重试')).toBeVisible();
  await page.getByRole('button', { name: '重新加载' }).tap();
  const available = page.getByText(/^可用余量：/);
  const oldBalance = (await available.textContent()) ?? '';
  await page.getByPlaceholder('请输入数量').pressSequentially('0200,555');
  await expect(page.getByPlaceholder('请输入数量')).toHaveValue('200.55');
  await page.getByRole('button', { name: '立即兑现' }).tap();
  const popup = page.getByRole('dialog', { name: '确认提现信息' });
  await expect(popup.getByText('陈晓岚 提现')).toBeVisible();
  await popup.getByRole('button', { name: '确认提现' }).dblclick();
  await app.shows('已提交提现申请');
  expect(platform.control.requests('/user/asset/withdrawal/detail/save')).toHaveLength(1);
  await expect(page.getByText('200.55 QEL').first()).toBeVisible();
  await expect(available).not.toHaveText(oldBalance);

  platform.control.reviewWithdrawal();
  await page.getByRole('link', { name: '提现列表' }).tap();
  const newest = page.getByRole('button', { name: '查看详情' }).last();
  await expect(newest).toBeVisible();
  await expect
    .poll(() => {
      platform.control.setTime(Date.now() + 60_000);
      return platform.control.balance(USER);
    })
    .toBeCloseTo(before - 200.55, 8);

  const details = '/invoice/record/detail/*';
  await page.getByRole('button', { name: '上传发票' }).first().tap();
  platform.control.answerNext(details, { hold: true });
  await page.getByRole('button', { name: '上传发票' }).tap();
  const sheet = page.getByRole('dialog', { name: '上传发票' });
  await sheet.getByRole('button', { name: '上传', exact: true }).tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '上传图片' }).tap();
  await (await chooser).setFiles('src/assets/images/common/icon-mark.png');
  await expect(sheet.getByRole('button', { name: '查看图片' })).toBeVisible();
  // the late response with the earlier files must not remove the new one
  platform.control.release(details);
  await page.waitForTimeout(300);
  await app.loseAnswer('/invoice/record/saveInvoiceUrl');
  await sheet.getByRole('button', { name: '上传发票' }).tap();
  await app.shows('上传成功');
  await expect(page.getByRole('button', { name: '查看发票' })).toBeVisible();
  await app.back();
  // the list updates the card of this withdrawal
  await expect(page.getByRole('button', { name: '查看发票' }).first()).toBeVisible();
});

test('a withdrawal with a lost response is saved once, and its draft cannot be used again', async ({
  app,
  page,
  platform,
}) => {
  const path = '/user/asset/withdrawal/detail/save';
  await app.logIn();
  await app.open('Withdraw');
  await page.getByPlaceholder('请输入数量').fill('77.7');
  await page.getByRole('button', { name: '立即兑现' }).tap();
  const popup = page.getByRole('dialog', { name: '确认提现信息' });
  platform.control.answerNext(path, { drop: 'answer', times: 9 });
  await popup.getByRole('button', { name: '确认提现' }).tap();
  await app.shows('可能已经成功，请先查看记录');
  await popup.getByRole('button', { name: '取消' }).tap();
  await expect(page.getByText('77.7 QEL')).toHaveCount(1);

  const [{ body = {} } = {}] = platform.control.requests(path);
  const again = await platform.control.actAs('13800138000', 'POST', path, body as object);
  expect(again.code).toBe(5017);
});

test('an unanswered withdrawal is reported before one to another account', async ({
  app,
  page,
  platform,
}) => {
  const path = '/user/asset/withdrawal/detail/save';
  const form = { realName: '陈晓岚', accountType: '1', account: '13812345678' };
  await platform.control.actAs('13800138000', 'POST', '/user/account/save', form);
  await app.logIn();
  await app.open('Withdraw');
  await page.getByPlaceholder('请输入数量').fill('77.7');
  const submit = page.getByRole('button', { name: '立即兑现' });
  const popup = page.getByRole('dialog', { name: '确认提现信息' });
  const confirm = popup.getByRole('button', { name: '确认提现' });
  const available = page.getByText(/^可用余量：/);
  const oldBalance = (await available.textContent()) ?? '';
  await submit.tap();
  await app.loseNetwork(path);
  await confirm.tap();
  await app.shows('可能已经成功，请先查看记录');
  await popup.getByRole('button', { name: '取消' }).tap();
  // the balance and the records are old until the network is back
  await expect(page.getByText('数据加载失败')).toHaveCount(2);
  await page.context().setOffline(false);
  const reload = page.getByRole('link', { name: '重新加载' });
  await reload.last().tap();
  await expect(page.getByText('77.7 QEL')).toHaveCount(1);
  await reload.tap();
  await expect(available).not.toHaveText(oldBalance);

  await page.getByText('138****5678').tap();
  await submit.tap();
  await confirm.tap();
  const question = page.getByRole('alertdialog');
  await expect(question.getByText(/可能已成功[^]*77\.7 QEL · 138\*{4}8000/)).toBeVisible();
  await question.getByRole('button', { name: '取消' }).tap();
  await expect(page.getByText('77.7 QEL')).toHaveCount(1);
  expect(platform.control.requests(path)).toHaveLength(1);

  await confirm.tap();
  await question.getByRole('button', { name: '仍要提交' }).tap();
  await app.shows('已提交提现申请');
  await expect(page.getByText('77.7 QEL')).toHaveCount(2);
  const [newest] = platform.control.requests(path).slice(-1);
  expect(newest?.body).toMatchObject({ withdrawAccount: '13812345678' });
});

test('a withdrawal account can be added with a valid number, and deleted', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('WithdrawMethod');
  await page.getByRole('button', { name: '+ 新增提现方式' }).tap();
  await page.getByLabel('真实姓名').fill('陈晓岚');
  await page.getByLabel('账号').fill('12345678901');
  await page.getByRole('button', { name: '保存' }).tap();
  await app.shows('请输入正确的手机号');
  await page.getByLabel('账号').fill('13812345678');
  await page.getByRole('button', { name: '保存' }).tap();
  await app.shows('保存成功');

  const row = page.getByText('138****5678');
  const { middle } = await app.finger.find(row);
  await app.finger.drag(middle, { x: middle.x - 280, y: middle.y }, { rest: 100 });
  await page.getByRole('button', { name: '删除' }).last().tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '删除' }).tap();
  await app.shows('删除成功');
  await expect(row).toBeHidden();

  const { data } = await platform.control.actAs('13800138000', 'GET', '/user/account/list');
  const [{ id = '' } = {}] = data as { id?: string }[];
  platform.control.answerNext(`/user/account/${id}`, { code: 500, msg: '系统繁忙' });
  await app.open('WithdrawMethodInfo', { params: { id } });
  await expect(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  await expect(page.getByRole('button', { name: '保存' })).toBeHidden();

  await platform.control.actAs('13800138000', 'POST', '/user/account/delete', { ids: [id] });
  platform.control.answerNext('/user/account/list', { hold: true });
  const others = [/user-assets\/list/, /pricing\/model/].map(path => page.waitForResponse(path));
  await app.open('Withdraw');
  for (const response of await Promise.all(others)) await response.finished();
  await page.evaluate(() => new Promise(requestAnimationFrame));
  // the form waits for the accounts, which would otherwise push its button down when they arrive
  await expect(page.getByText('正在加载账户信息')).toBeVisible();
  platform.control.release('/user/account/list');
  await page.getByPlaceholder('请输入数量').fill('20');
  await page.getByRole('button', { name: '立即兑现' }).tap();
  await app.shows('请选择提现方式');
});

test('an account corrected after a lost response is saved with the new number', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('WithdrawMethodInfo');
  await page.getByLabel('真实姓名').fill('陈晓岚');
  const number = page.getByLabel('账号');
  const save = page.getByRole('button', { name: '保存' });
  await number.fill('13812345670');
  await app.loseNetwork('/user/account/save');
  await save.tap();
  await app.shows('可能已经成功，请先查看记录');

  await page.context().setOffline(false);
  await number.fill('13812345678');
  await app.loseAnswer('/user/account/save');
  await save.tap();
  await app.shows('保存成功');
  const { data } = await platform.control.actAs('13800138000', 'GET', '/user/account/list');
  expect(data).toContainEqual(expect.objectContaining({ account: '13812345678' }));

  // changes and deletions succeed despite lost responses
  const [{ id = '' } = {}] = (data as { id?: string }[]).slice(-1);
  await app.open('WithdrawMethodInfo', { params: { id } });
  await number.fill('13812349999');
  await app.loseAnswer('/user/account/update');
  await save.tap();
  await app.shows('编辑成功');
  await app.open('WithdrawMethod');
  const row = page.getByText('138****9999');
  const { middle } = await app.finger.find(row);
  await app.finger.drag(middle, { x: middle.x - 280, y: middle.y }, { rest: 100 });
  await app.loseAnswer('/user/account/delete');
  await page.getByRole('button', { name: '删除' }).last().tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '删除' }).tap();
  await app.shows('删除成功');
  await expect(row).toBeHidden();
});
