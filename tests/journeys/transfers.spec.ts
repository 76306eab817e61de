import type { Page, Route } from '@playwright/test';
import type { Platform } from '../../platform/server';
import { fillTransfer, prepareTransfer, type TransferAmounts } from '../flows';
import { expect, test } from '../journey';

const SENDER = '1935480127650349057';
const RECIPIENT = '1935480127650349064';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Number of transfers sent so far. */
const countSent = async ({ control }: Platform) => {
  const query = { current: 1, size: 100, transferId: '', id: '' };
  const path = '/user/qel/transfer/page/apply';
  const { data } = await control.actAs('13800138000', 'POST', path, query);
  return (data as { total: number }).total;
};

const APPLY = '/user/qel/transfer/apply/v2';

test('a transfer is completed after the recipient and the sender have confirmed it', async ({
  app,
  page,
  platform,
}) => {
  const before = [SENDER, RECIPIENT].map(id => platform.control.balance(id));
  await app.logIn();
  await app.open('Transfer');
  const summary = await prepareTransfer({ app, page });
  await expect(summary.getByText('壹拾贰点伍 QEL')).toBeVisible();
  await expect(summary.getByText('沃岚上海运营中心')).toBeVisible();
  await summary.getByRole('link', { name: '《流转服务协议》' }).tap();
  await expect(page.frameLocator('iframe').getByText('二、不可撤销')).toBeVisible();
  await app.back();
  await summary.getByRole('checkbox').tap();
  await summary.getByRole('button', { name: '确认流转' }).tap();
  await app.shows('请先同意用户协议');
  await summary.getByRole('checkbox').tap();
  await summary.getByRole('button', { name: '确认流转' }).tap();

  await app.press('000000');
  await expect(page.getByText('流转密码错误').first()).toBeVisible();
  await app.press('123456');
  await expect(page.getByText('流转请求提交成功')).toBeVisible();
  expect(platform.control.requests('/user/qel/transfer/apply/v2')).toHaveLength(2);

  platform.control.answerTransfer();
  await button(page, '查看流转记录').tap();
  await button(page, /-12\.5/).tap();
  await button(page, '确认流转').tap();
  await app.press('123456');
  await expect(page.getByText('上链中').last()).toBeVisible();
  await expect
    .poll(() => {
      platform.control.setTime(Date.now() + 10_000);
      return platform.control.balance(RECIPIENT);
    })
    .toBeCloseTo((before[1] ?? 0) + 12.5, 8);
  expect(platform.control.balance(SENDER)).toBeCloseTo((before[0] ?? 0) - 12.5, 8);
});

test('on a small phone, the edited amount and the agreement are visible', async ({ app, page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await app.logIn();
  await app.open('Transfer');
  await button(page, /王/).first().tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  for (const name of ['数额', '流转数量']) {
    const field = page.getByLabel(name, { exact: true });
    await field.tap();
    await app.press('12');
    await expect(field).toHaveValue('12');
    const keypad = await button(page, '1').boundingBox();
    await expect
      .poll(async () => {
        const box = await field.boundingBox();
        return box && keypad && box.y > 40 && box.y + box.height <= keypad.y;
      })
      .toBe(true);
    await button(page, '流转').tap();
  }

  await button(page, '确认流转').tap();
  const summary = page.getByRole('dialog', { name: '向 王立 流转' });
  // without scrolling
  await expect(summary.getByText(/^我已阅读并同意/)).toBeInViewport({ ratio: 1 });
});

test('the user search shows only the latest results, and stores no identity number', async ({
  app,
  page,
  platform,
}) => {
  const path = '/system/user/allocate/exact';
  await app.logIn();
  await app.open('Transfer');
  await button(page, '选择流转对象').tap();
  const field = page.getByLabel('输入昵称/用户名搜索');
  platform.control.answerNext(path, { hold: true });
  await field.fill('13700137000');
  await expect.poll(() => platform.control.requests(path)).toHaveLength(1);
  const found = { id: RECIPIENT, username: 'wang', nickname: '', avatar: '', status: 1 };
  platform.control.answerNext(path, {
    code: 200,
    data: [
      { ...found, idCardNumber: '310101199001011234' },
      { ...found, id: '5', username: 'closed', status: 0 },
    ],
  });
  await field.fill('wang');
  await expect(button(page, /wang/)).toBeVisible();
  platform.control.release(path);
  await page.waitForTimeout(300);
  await expect(page.getByRole('dialog').getByText(/赵安|closed/)).toHaveCount(0);
  await button(page, /wang/).tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await expect(page.getByText('未设置昵称')).toBeVisible();
  const kept = await page.evaluate(() => JSON.stringify(window.localStorage));
  expect(kept).toContain('transferUser');
  expect(kept).not.toContain('310101199001011234');
});

test('a transfer that finishes after leaving the page shows a toast, without opening another page', async ({
  app,
  page,
  platform,
}) => {
  const path = '/user/qel/transfer/apply/v2';
  await app.logIn();
  await app.open('Transfer');
  const summary = await prepareTransfer({ app, page });
  await summary.getByRole('button', { name: '确认流转' }).tap();
  platform.control.answerNext(path, { hold: true });
  await app.press('123456');
  await expect.poll(() => platform.control.requests(path)).toHaveLength(1);
  await app.back();
  await app.back();
  await expect(page.getByText('最近流转伙伴')).toBeVisible();
  platform.control.release(path);
  await app.shows('提交流转成功');
  await page.waitForTimeout(600);
  await expect(page.getByText('流转请求提交成功')).toBeHidden();
  await expect(button(page, '选择流转对象')).toBeVisible();
});

test('the confirmation of a transfer succeeds despite a lost response, and is not offered again', async ({
  app,
  page,
  platform,
}) => {
  const before = await countSent(platform);
  await app.logIn();
  await app.open('Transfer');
  const summary = await prepareTransfer({ app, page });
  await summary.getByRole('button', { name: '确认流转' }).tap();
  await app.press('123456');
  await expect(page.getByText('流转请求提交成功')).toBeVisible();
  expect(await countSent(platform)).toBe(before + 1);

  platform.control.answerTransfer();
  const vouchers = '/user/qel/transfer/confirmInfo/*';
  platform.control.answerNext(vouchers, { hold: true });
  await button(page, '查看流转记录').tap();
  await button(page, /-12\.5/).tap();
  await expect.poll(() => platform.control.requests(vouchers)).toHaveLength(1);
  await expect(button(page, '确认流转')).toBeHidden();
  platform.control.release(vouchers);
  await button(page, '确认流转').tap();
  const path = '/user/qel/transfer/doTransfer';
  // browsers retry after a lost connection by themselves, so several responses must be dropped
  platform.control.answerNext(path, { drop: 'answer', times: 9, hold: true });
  await app.press('123456');
  await expect.poll(() => platform.control.requests(path).length).toBeGreaterThan(0);
  // the sheet can't be closed while the request is in flight, so the transfer can't be rejected meanwhile
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).tap();
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog')).toBeVisible();
  platform.control.release(path);
  await expect(page.getByText('上链中').last()).toBeVisible();
  await expect(button(page, '驳回')).toBeHidden();
  await expect(page.getByRole('dialog')).toBeHidden();
  await app.back();
  // the list that the user returns to shows the same
  await expect(page.getByRole('heading', { name: '流转给他人' })).toBeHidden();
  await expect(page.getByText('上链中')).toBeVisible();
});

test('an unanswered transfer is reported before the next one, after a restart and a new login', async ({
  app,
  page,
  platform,
}) => {
  const before = await countSent(platform);
  const question = page.getByRole('alertdialog');
  const confirm = async (amounts?: TransferAmounts) => {
    const summary = await prepareTransfer({ app, page }, amounts);
    await summary.getByRole('button', { name: '确认流转' }).tap();
    await app.press('123456');
  };
  await app.logIn();
  await app.open('Transfer');
  await app.loseNetwork(APPLY);
  await confirm();
  await expect(page.getByRole('dialog').getByText('可能已经成功，请先查看记录')).toBeVisible();

  // the recent transfers are old until the network is back
  await app.back();
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await page.context().setOffline(false);
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(page.getByText(/12\.5 QEL/)).toBeVisible();
  await confirm();
  await expect(question.getByText(/可能已成功[^]*王立 · 12\.5 QEL · ¥100/)).toBeVisible();
  await question.getByRole('button', { name: '取消' }).tap();
  await expect(page.getByRole('dialog').getByText('本次未提交')).toBeVisible();
  expect(await countSent(platform)).toBe(before + 1);

  platform.control.endLogin();
  await app.open('Transfer');
  await expect(button(page, '获取短信验证码')).toBeVisible();
  await app.logIn();
  await app.open('Transfer');
  await confirm({ money: '900', quantity: '12.5' });
  await expect(question.getByText(/王立 · 12\.5 QEL · ¥100/)).toBeVisible();
  await question.getByRole('button', { name: '仍要提交' }).tap();
  await expect(page.getByText('流转请求提交成功')).toBeVisible();
  expect(await countSent(platform)).toBe(before + 2);
  expect(platform.control.requests(APPLY).at(-1)?.body).toMatchObject({ contractTotalAmount: 900 });
});

for (const [name, response] of [
  ['a gateway times out', { status: 504, body: 'Gateway Timeout' }],
  ['the response has no data', { json: { code: 200, data: null } }],
] as const) {
  test(`a transfer is executed once if ${name} before the platform handles it`, async ({
    app,
    page,
    platform,
  }) => {
    const before = await countSent(platform);
    await app.logIn();
    await app.open('Transfer');
    const summary = await prepareTransfer({ app, page });
    await summary.getByRole('button', { name: '确认流转' }).tap();
    let deliver = async () => {};
    const giveUp = async (route: Route) => {
      const request = route.request();
      deliver = async () => void (await page.context().request.fetch(request));
      await route.fulfill(response);
    };
    await page.route(`**${APPLY}`, giveUp, { times: 1 });
    await app.press('123456');
    await expect(page.getByRole('dialog').getByText('可能已经成功，请先查看记录')).toBeVisible();
    expect(await countSent(platform)).toBe(before);

    await app.press('123456');
    const question = page.getByRole('alertdialog');
    await expect(question.getByText('可能已成功')).toBeVisible();
    await deliver();
    await question.getByRole('button', { name: '取消' }).tap();
    await expect(page.getByRole('dialog').getByText('本次未提交')).toBeVisible();
    expect(await countSent(platform)).toBe(before + 1);
  });
}

test('a late response does not change the next transfer', async ({ app, page, platform }) => {
  const before = await countSent(platform);
  await app.logIn();
  await app.open('Transfer');
  const summary = await prepareTransfer({ app, page });
  await summary.getByRole('button', { name: '确认流转' }).tap();
  platform.control.answerNext(APPLY, { hold: true });
  await app.press('123456');
  await expect.poll(() => platform.control.requests(APPLY)).toHaveLength(1);
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).tap();
  await expect(page.getByRole('dialog')).toBeHidden();
  // the keys are appended: 100 becomes 1000, and 12.5 becomes 12.57
  await fillTransfer({ app, page }, { money: '0', quantity: '7' });
  await app.back();
  await expect(summary).toBeHidden();
  await button(page, '确认流转').tap();
  platform.control.release(APPLY);
  await app.shows('提交流转成功');
  await expect(summary.getByText('12.57 QEL').first()).toBeVisible();
  await summary.getByRole('button', { name: '确认流转' }).tap();
  await app.press('123456');
  await expect(page.getByText('流转请求提交成功')).toBeVisible();
  expect(await countSent(platform)).toBe(before + 2);
});

test('the sender can reject vouchers with a reason, and the balance stays the same', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(SENDER);
  await app.logIn();
  await app.open('TransferRecord');
  await page.getByRole('tab', { name: '待二次确认' }).tap();
  await button(page, /-120/).tap();
  await button(page, '驳回').tap();
  await button(page, '确认驳回').tap();
  await app.shows('请输入驳回理由');
  await page.getByLabel('驳回理由').fill('金额不符');
  await button(page, '确认驳回').dblclick();
  await app.shows('驳回成功');
  await expect(page.getByText('驳回原因：金额不符')).toBeVisible();
  expect(platform.control.requests('/user/qel/transfer/reject')).toHaveLength(1);
  expect(platform.control.balance(SENDER)).toBe(before);
});

test('a received transfer can be found by its id and invoiced', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('TransferRecord', { params: { initialTab: 'received' } });
  await button(page, /机构流转/).tap();
  await page.getByRole('radio', { name: '个人流转' }).tap();

  // switching tabs resets the filters, including the selected days
  const calendar = page.getByRole('dialog', { name: '日期选择' });
  await button(page, '日期选择').tap();
  await calendar.getByRole('button', { name: /-01$/ }).tap();
  await calendar.getByRole('button', { name: /-02$/ }).tap();
  await calendar.getByRole('button', { name: '确认' }).tap();
  await page.getByRole('tab', { name: '收到的流转' }).tap();
  await button(page, '日期选择').tap();
  await expect(calendar).toBeVisible();
  await expect(calendar.getByText('结束')).toBeHidden();
  await app.back();
  await expect(calendar).toBeHidden();

  await button(page, '搜索').tap();
  await page.getByLabel('搜索流转ID').fill(' B20260441 ');
  await page.keyboard.press('Enter');
  await expect(button(page, /\+[\d.]+ QEL/)).toHaveCount(1);
  await button(page, /\+66\.6/).tap();

  await button(page, '未开票').tap();
  const form = page.getByRole('dialog', { name: '开票申请' });
  await form.getByLabel('请输入抬头名称').fill('陈晓岚');
  await form.getByRole('button', { name: '确认流转' }).tap();
  await app.shows('请输入税号');
  await form.getByRole('radio', { name: '个人', exact: true }).tap();
  await form.getByRole('button', { name: '确认流转' }).tap();
  await button(page, '我已知悉').dblclick();
  await app.shows('申请成功');
  await expect(button(page, '开票中')).toBeVisible();
  // while it fades out, the alert would still handle the back button
  await expect(page.getByRole('alertdialog')).toBeHidden();
  expect(platform.control.requests('/invoice/record/apply')).toHaveLength(1);

  platform.control.issueInvoice('B20260441');
  await app.back();
  await button(page, /\+66\.6/).tap();
  await button(page, '查看发票').tap();
  const invoice = page.getByRole('dialog', { name: '发票详情' });
  await expect(invoice.getByText('陈晓岚')).toBeVisible();
  await expect(invoice.getByText('税号')).toBeHidden();
  await expect(invoice.getByRole('button', { name: '查看图片' })).toBeVisible();

  // transfers can also have no invoice status
  const records = [{ id: '5', amount: 3, status: 2, invoiceStatus: 0, createTime: '' }];
  platform.control.answerNext('/user/qel/transfer/page/receive', { data: { records }, times: 2 });
  await app.open('ReceiveTransfer', { params: { id: '5' } });
  await expect(page.getByText('流转成功')).toBeVisible();
  await expect(page.getByText('0', { exact: true })).toHaveCount(0);
});

test('a form keeps its input while the transfer below it fails to reload', async ({
  app,
  page,
}) => {
  await app.logIn();
  await app.open('ReceiveTransfer', { params: { id: 'B20260441' } });
  await button(page, '未开票').tap();
  const form = page.getByRole('dialog', { name: '开票申请' });
  const name = form.getByLabel('请输入抬头名称');
  await name.fill('陈晓岚');
  await form.getByRole('radio', { name: '个人', exact: true }).tap();
  await form.getByRole('button', { name: '确认流转' }).tap();
  await app.loseNetwork('/invoice/record/apply');
  await button(page, '我已知悉').tap();
  await app.shows('可能已经成功，请先查看记录');
  const reload = button(page, '重新加载');
  await expect(reload).toBeVisible();
  await expect(name).toHaveValue('陈晓岚');

  await page.context().setOffline(false);
  await form.getByRole('button', { name: '关闭' }).tap();
  await reload.tap();
  await expect(button(page, '开票中')).toBeVisible();
});

test('a transfer from an institution is credited after uploading a voucher', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(SENDER);
  const id = platform.control.sendInstitutionalTransfer(250);
  await app.logIn();
  await app.open('WholesalerTransferDetail', { params: { id } });
  await button(page, '上传凭证').tap();
  const sheet = page.getByRole('dialog', { name: '上传凭证' });
  await sheet.getByRole('button', { name: '上传凭证' }).tap();
  await app.shows('请至少上传一份凭证文件');
  await sheet.getByRole('button', { name: '上传', exact: true }).tap();
  const chooser = page.waitForEvent('filechooser');
  await button(page, '上传图片').tap();
  await (await chooser).setFiles('src/assets/images/common/icon-mark.png');
  await expect(sheet.getByRole('button', { name: '查看图片' })).toBeVisible();
  await sheet.getByRole('button', { name: '上传凭证' }).dblclick();
  await app.shows('上传成功');
  await expect(page.getByText('已确认')).toBeVisible();
  expect(platform.control.requests('/wholesaler/transfer/order/user/confirm')).toHaveLength(1);
  await expect
    .poll(() => {
      platform.control.setTime(Date.now() + 60_000);
      return platform.control.balance(SENDER);
    })
    .toBeCloseTo(before + 250, 8);
});
