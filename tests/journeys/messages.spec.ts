import type { Locator, Page, Route } from '@playwright/test';
import { expect, test } from '../journey';

const READER = '1935480127650349057';
const VOUCHER = 'src/assets/images/common/icon-mark.png';

const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true });

/** Card of the message with the given title. */
const card = (page: Page, title: string) =>
  page.getByRole('article').filter({ hasText: title }).first();

const confirmation = (page: Page) => page.getByRole('alertdialog');

const upload = async (page: Page, within: Locator, kind?: string) => {
  await button(within, '上传').tap();
  const chooser = page.waitForEvent('filechooser');
  if (kind) await page.getByText(kind).tap();
  await (await chooser).setFiles(VOUCHER);
};

test('visible messages are marked as read in one request, and all unread counts agree', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open();
  const icon = button(page, /^全部消息 \d+$/);
  const before = Number((await icon.first().getAttribute('aria-label'))?.replace(/\D/g, ''));
  await icon.first().tap();
  await expect(page.getByRole('tab', { name: `站内信(${before})` })).toBeVisible();
  await expect(page.getByRole('tab', { name: `站内信(${before})` })).toBeHidden();
  const [marked, ...more] = platform.control.requests('/system/message/markAsRead');
  expect(more).toEqual([]);
  const { messageIdList } = marked?.body as { messageIdList: string[] };
  expect(messageIdList.length).toBeGreaterThan(1);
  const left = before - messageIdList.length;
  await expect(page.getByRole('tab', { name: `站内信(${left})` })).toBeVisible();
  await button(page, '返回').last().tap();
  await expect(button(page, `全部消息 ${left}`).first()).toBeVisible();

  await button(page, `全部消息 ${left}`).first().tap();
  await button(page, '全部标记为已读').tap();
  await app.shows('已全部标记为已读');
  await expect(page.getByRole('tab', { name: '站内信', exact: true })).toBeVisible();
  await expect(button(page, '全部标记为已读')).toBeHidden();
});

test('joining a project requires the transfer password, and is paid only once', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(READER);
  const path = '/system/project/share/confirm';
  await app.logIn();
  await app.open('MessageCenter');
  const invitation = card(page, '「丰禾农业」邀请您加入项目');
  await button(invitation, '立即流转并加入').tap();
  await button(confirmation(page), '再考虑一下').tap();
  await expect(confirmation(page)).toBeHidden();
  await button(invitation, '立即流转并加入').tap();
  await expect(confirmation(page).getByText('流转：60 QEL')).toBeVisible();
  await button(confirmation(page), '立即流转').tap();
  await app.press('000000');
  await expect(page.getByRole('dialog').getByText('流转密码错误')).toBeVisible();
  expect(platform.control.balance(READER)).toBe(before);
  platform.control.answerNext(path, { msg: '名额已满', data: null });
  await app.press('123456');
  await expect(page.getByRole('dialog').getByText(/名额已满.*可能已经成功/s)).toBeVisible();

  await app.loseAnswer(path);
  await app.press('123456');
  await app.shows('加入项目成功');
  await expect(invitation.getByText('已确认')).toBeVisible();
  await expect(button(invitation, '立即流转并加入')).toBeHidden();
  expect(platform.control.requests(path)).toHaveLength(3);
  expect(platform.control.balance(READER)).toBeCloseTo(before - 60, 8);
});

test('a paid message does not ask for the payment again while the platform still lists it as pending', async ({
  app,
  page,
}) => {
  await page.route(/\/system\/message\/(page|detail)/, async route => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll('"businessStatus":1', '"businessStatus":0');
    await route.fulfill({ response, body });
  });
  await app.logIn();
  await app.open();
  const invitation = card(page, '「丰禾农业」邀请您加入项目');
  const collection = card(page, '批发商收款申请');
  const openMessages = button(page, /^全部消息 \d+$/).first();
  await openMessages.tap();
  await button(invitation, '立即流转并加入').tap();
  await button(confirmation(page), '立即流转').tap();
  await app.press('123456');
  await app.shows('加入项目成功');
  await button(collection, '同意').tap();
  await button(confirmation(page), '确定').tap();
  await app.shows('已同意批发商流转');
  await app.back();
  await expect(invitation).toBeHidden();
  await openMessages.tap();
  await expect(invitation.getByText('已确认')).toBeVisible();
  await expect(button(invitation, '立即流转并加入')).toBeHidden();
  await expect(collection.getByText('已通过')).toBeVisible();
  await expect(button(collection, '同意')).toBeHidden();
});

test('only one invitation can be paid at a time', async ({ app, page, platform }) => {
  const path = '/system/project/share/confirm';
  const [first, second] = ['「云梭物流」邀请您加入项目', '「丰禾农业」邀请您加入项目'].map(title =>
    card(page, title),
  ) as [Locator, Locator];
  platform.control.askMember('join', undefined, '105');
  await app.logIn();
  await app.open('MessageCenter');
  const askFor = async (invitation: Locator) => {
    await button(invitation, '立即流转并加入').tap();
    await button(confirmation(page), '立即流转').tap();
    await expect(page.getByRole('dialog')).toBeVisible();
  };
  const payAndClose = async () => {
    await app.press('123456');
    await expect(page.getByRole('dialog').getByText('正在请求流转')).toBeVisible();
    await button(page.getByRole('dialog'), '关闭').tap();
    await expect(page.getByRole('dialog')).toBeHidden();
  };
  // an error is shown once, even if the popup was closed
  platform.control.answerNext(path, { hold: true, msg: '名额已满', data: false });
  await askFor(first);
  await payAndClose();
  platform.control.release(path);
  await app.shows('名额已满');
  await askFor(first);
  await expect(page.getByRole('dialog').getByText('名额已满')).toBeHidden();

  platform.control.answerNext(path, { hold: true });
  await payAndClose();
  await button(second, '立即流转并加入').tap();
  await app.shows('处理中...');
  await expect(confirmation(page)).toBeHidden();
  platform.control.release(path);
  await app.shows('加入项目成功');
  await expect(first.getByText('已确认')).toBeVisible();
  await askFor(second);
  await expect(second.getByText('未确认')).toBeVisible();
});

test('a reply needs a confirmation, and updates its message in place', async ({
  app,
  page,
  platform,
}) => {
  const before = platform.control.balance(READER);
  const path = '/wholesaler/payment/order/confirm';
  await app.logIn();
  await app.open('MessageCenter');
  const collection = card(page, '批发商收款申请');
  await button(collection, '同意').tap();
  await button(confirmation(page), '取消').tap();
  await expect(confirmation(page)).toBeHidden();
  expect(platform.control.requests(path)).toEqual([]);

  await app.loseAnswer(path);
  await button(collection, '同意').tap();
  await button(confirmation(page), '确定').dblclick();
  await app.shows('已同意批发商流转');
  await expect(collection.getByText('已通过')).toBeVisible();
  await expect(button(collection, '拒绝')).toBeHidden();
  expect(platform.control.requests(path)).toHaveLength(1);
  expect(platform.control.requests('/system/message/page')).toHaveLength(1);
  expect(platform.control.balance(READER)).toBeCloseTo(before - 150, 8);

  await button(collection, '删除').tap();
  await button(confirmation(page), '确定').tap();
  await app.shows('删除成功');
  await expect(collection).toBeHidden();
});

test('a reply from another phone, or the opposite reply, is not mistaken for this one', async ({
  app,
  page,
  platform,
}) => {
  const PAYMENT = '/wholesaler/payment/order/confirm';
  const MIGRATION = '/migration/user/confirm';
  platform.control.offerMigration();
  await app.logIn();
  await app.open('MessageCenter');
  const collection = card(page, '批发商收款申请');
  // another phone sends the same reply a moment earlier
  const answerTwice = async (route: Route) => {
    await route.fetch();
    await route.continue();
  };
  await page.route(({ pathname }) => pathname.endsWith(PAYMENT), answerTwice, { times: 1 });
  await button(collection, '同意').tap();
  await button(confirmation(page), '确定').tap();
  await app.shows('该订单已处理');
  await expect(collection.getByText('已通过')).toBeVisible();
  await expect(page.getByText('已同意批发商流转')).toBeHidden();

  const migration = card(page, '账户迁移邀请');
  // another phone accepts before this one declines, whose request fails
  const acceptInstead = async (route: Route) => {
    await route.fetch({ postData: { ...route.request().postDataJSON(), status: 1 } });
    await route.fulfill({ status: 503, json: { msg: '服务繁忙' } });
  };
  await page.route(({ pathname }) => pathname.endsWith(MIGRATION), acceptInstead, { times: 1 });
  await button(migration, '留在原机构').tap();
  await button(confirmation(page), '确认').tap();
  await app.shows('服务繁忙');
  await expect(migration.getByText('已完成')).toBeVisible();
});

test('after a reply without a response, the message must be reloaded before the next one', async ({
  app,
  page,
}) => {
  await app.logIn();
  await app.open('MessageCenter');
  const collection = card(page, '批发商收款申请');
  await button(collection, '同意').tap();
  await app.loseNetwork('/wholesaler/payment/order/confirm');
  await button(confirmation(page), '确定').tap();
  await app.shows('可能已经成功');
  await expect(collection.getByText('数据加载失败')).toBeVisible();
  await expect(button(collection, '同意')).toBeHidden();
  await page.context().setOffline(false);
  await collection.getByRole('link', { name: '重新加载' }).tap();
  await expect(collection.getByText('已通过')).toBeVisible();
  await expect(collection.getByText('数据加载失败')).toBeHidden();
});

test('an incoming transfer is accepted with vouchers and the agreement', async ({
  app,
  page,
  platform,
}) => {
  const path = '/user/qel/transfer/confirm';
  const agreement = '/user/qel/transfer/protocol';
  platform.control.answerNext(agreement, { code: 500 });
  await app.logIn();
  await app.open('MessageCenter');
  const transfer = card(page, '您收到一笔QEL流转');
  await button(transfer, '上传凭证并接受流转').tap();
  await expect(page.getByText('+88QEL')).toBeVisible();
  await expect(page.getByText('十二月场地费')).toBeVisible();
  await button(page, '上传流转凭证并同意').tap();
  await app.shows('请仔细阅读并同意协议');
  await page.getByRole('checkbox').tap();
  await button(page, '上传流转凭证并同意').tap();
  const sheet = page.getByRole('dialog', { name: '流转确认' });
  await button(sheet, '上传流转凭证并同意对方流转').tap();
  await app.shows('请上传流转凭证');
  await upload(page, sheet, '上传图片');
  await expect(button(sheet, '更换')).toBeVisible();
  await app.loseAnswer(path);
  await button(sheet, '上传流转凭证并同意对方流转').tap();
  await app.shows('提交成功，等待二次确认');
  // the buttons to accept or reject are gone
  await expect(page.getByRole('checkbox')).toBeHidden();
  await expect(page.getByText('已完成').last()).toBeVisible();
  expect(platform.control.requests(path).map(({ body }) => body)).toEqual([
    expect.objectContaining({
      confirmStatus: 1,
      agreeProtocol: true,
      protocolUrl: expect.stringContaining('transfer-agreement'),
    }),
  ]);
  await app.back();
  await expect(transfer.getByText('已完成')).toBeVisible();
});

test('a message settled on another phone is updated when the user returns to the list', async ({
  app,
  page,
  platform,
}) => {
  const roadmapId = platform.control.roadmapAt(2);
  platform.control.endStage(roadmapId);
  await app.logIn();
  await app.open('MessageCenter');
  const vote = card(page, '新的路线图待您表决');
  await button(vote, '查看详情').tap();
  await expect(page.getByText('投票进度')).toBeVisible();
  const ballot = { roadmapId, voteType: 0, voteStatus: 1 };
  await platform.control.actAs('13800138000', 'POST', '/roadmap/list/vote', ballot);
  await app.back();
  await expect(vote.getByText('已同意')).toBeVisible();
  expect(platform.control.requests('/system/message/page')).toHaveLength(1);
});

test("an institution's transfer is accepted with a contract, and a personal one is rejected", async ({
  app,
  page,
  platform,
}) => {
  platform.control.sendInstitutionalTransfer(250);
  await app.logIn();
  await app.open('MessageCenter');
  const order = card(page, '机构向您流转QEL');
  await button(order, '上传合同并确认接收').tap();
  const sheet = page.getByRole('dialog', { name: '上传合同' });
  const submit = button(sheet, '上传流转凭证并同意对方流转');
  await submit.tap();
  await app.shows('请上传合同凭证');
  await upload(page, sheet, '上传图片');
  await expect(button(sheet, '更换')).toBeVisible();
  await submit.tap();
  await app.shows('已提交成功');
  await expect(order.getByText('已同意，待机构确认')).toBeVisible();

  const transfer = card(page, '您收到一笔QEL流转');
  await button(transfer, '您收到一笔QEL流转').tap();
  await button(page, '拒绝').last().tap();
  const refusal = page.getByRole('dialog', { name: '拒绝对方流转' });
  await expect(refusal.getByText('(王**)')).toBeVisible();
  await button(refusal, '拒绝对方流转').dblclick();
  await app.shows('已拒绝对方流转');
  await app.back();
  await expect(transfer.getByText('已驳回')).toBeVisible();
  expect(platform.control.requests('/user/qel/transfer/confirm')).toHaveLength(1);
});

test('the owner of a roadmap sets its deadlines from the message, and can view them there', async ({
  app,
  page,
  platform,
}) => {
  platform.control.endStage(platform.control.roadmapAt(7), false);
  await app.logIn();
  await app.open('MessageCenter');
  const message = card(page, '首次募集未达标，请设置投票');
  await button(message, '设置').tap();
  await page.getByLabel('延期募集天数', { exact: true }).fill('12');
  await button(page, '确认').tap();
  await app.shows('设置成功');
  await expect(message.getByText('已设置')).toBeVisible();
  expect(platform.control.requests('/system/message/page')).toHaveLength(1);
  await button(message, '查看详情').tap();
  await expect(page.getByLabel('延期募集天数', { exact: true })).toHaveValue('12');
});
