import type { Page } from '@playwright/test';
import { expect, test } from '../journey';
import { openedScreens } from '../flows';

const STATUS = '/third-part-other/net-card/check-bind-status';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

test('verified users can bind and unbind the network identity', async ({ app, page, platform }) => {
  const open = () => app.open('NetworkIdentity', { simulate: { netCard: 'me' } });
  await app.logIn('13400134000');
  platform.control.answerNext(STATUS, { code: 500, msg: '系统繁忙' });
  await open();
  await button(page, '重新加载').tap();
  await expect(page.getByText('未绑定数字身份')).toBeVisible();
  await button(page, '立即绑定').tap();
  await expect(page.getByText('是否确认绑定数字身份？')).toBeVisible();
  await button(page, '确认').tap();
  await button(page, '去认证').tap();
  await expect.poll(() => openedScreens(platform).at(-1)).toBe('AuthCenter');

  await app.logIn('13800138000');
  await open();
  await app.loseAnswer('/third-part-other/net-card/bind');
  await button(page, '立即绑定').tap();
  await button(page, '确认').tap();
  await app.shows('已完成');
  await expect(page.getByText('已绑定数字身份')).toBeVisible();
  await button(page, '解除绑定').tap();
  await expect(page.getByText('是否确认解除绑定数字身份？')).toBeVisible();
  // the old status can be reloaded once there is a network again
  await app.loseNetwork('/third-part-other/net-card/unbind');
  await button(page, '确认').tap();
  await app.shows('可能已经成功');
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await page.context().setOffline(false);
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(page.getByText('未绑定数字身份')).toBeVisible();
});

test('a new user of the network identity completes their account', async ({
  app,
  page,
  platform,
}) => {
  const PHONE = '13600136001';
  const REGISTER = '/third-part-auth/net-card/register-login';
  await page.clock.install();
  await app.agree();
  await app.open('CodeLogin', { simulate: { netCard: 'somebody' } });
  await page.getByRole('checkbox').tap();
  await button(page, '网络身份登录').tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '同意' }).tap();
  await expect(button(page, /^我是新用户/)).toBeVisible();
  await page.clock.fastForward(5000);
  await button(page, /^我是新用户/).tap();

  await button(page, '完成').tap();
  for (const problem of ['请输入正确的手机号', '请输入验证码', '请输入邀请码', '请选择出生日期']) {
    await expect(page.getByRole('alert').getByText(problem, { exact: true })).toBeVisible();
  }
  await page.getByLabel('手机号', { exact: true }).fill(PHONE);
  await button(page, '获取验证码').tap();
  await app.shows('验证码发送成功');
  await page.getByLabel('验证码', { exact: true }).fill(platform.control.sentCode(PHONE));

  const code = page.getByLabel('邀请码');
  const organisation = page.getByText('注册成功后您将加入【青禾数据合作社】');
  await code.fill('NOBODY00');
  await expect(page.getByText('请输入正确的邀请码')).toBeVisible();

  // the response for the previous code arrives late, and is ignored
  const previous = '/system/organization/invite/code/VARNEL01';
  platform.control.answerNext(previous, { delay: 1000 });
  const late = page.waitForResponse(new RegExp(previous));
  await code.fill('VARNEL01');
  await code.fill('QINGHE88');
  await expect(organisation).toBeVisible();
  await late;
  await expect(organisation).toBeVisible();
  await expect(page.getByText('请输入正确的邀请码')).toHaveCount(0);
  await code.fill('QINGHE8');
  await expect(organisation).toHaveCount(0);

  // the next press retries a failed lookup
  platform.control.answerNext('/system/organization/invite/code/BEICHEN4', { status: 503 });
  await code.fill('BEICHEN4');
  await expect(page.getByRole('alert').getByText('网络异常，请稍后重试')).toBeVisible();
  await expect(page.getByText('请输入正确的邀请码')).toHaveCount(0);
  await button(page, '完成').tap();
  await expect(page.getByText(/^注册成功后您将加入【北辰/)).toBeVisible();

  await code.fill('QINGHE88');
  await page.getByRole('combobox', { name: /^出生日期/ }).tap();
  await button(page, /-01$/).first().tap();
  await button(page, '确认').tap();
  await expect(organisation).toBeVisible();

  await button(page, '完成').dblclick();
  await app.shows('登录成功');
  await expect.poll(() => platform.control.requests(REGISTER).length).toBe(1);
  expect(platform.control.requests(REGISTER)[0]?.body).toEqual({
    tempToken: expect.any(String),
    agreeProtocol: true,
    phone: PHONE,
    phoneCode: expect.any(String),
    inviteCode: 'QINGHE88',
    birthDate: expect.stringMatching(/^\d{4}-\d{2}-01$/),
  });
});
