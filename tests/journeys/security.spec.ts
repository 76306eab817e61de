import { expect, test } from '../journey';
import { readCaptcha } from '../flows';

const bodies = (requests: readonly { body?: unknown }[]) => requests.map(({ body }) => body);

/** Enters the solution of the displayed captcha. */
const typeCaptcha = async (fixtures: Parameters<typeof readCaptcha>[0]) =>
  fixtures.page
    .getByLabel('图片验证码')
    .first()
    .fill(await readCaptcha(fixtures));

test('TOTP codes are enabled with a first code, and then required for sensitive changes', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('AccountSecurity');
  const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  const confirm = page.getByRole('button', { name: '确定' });
  await expect(row('登录')).toBeDisabled();

  platform.control.answerNext('/system/user/totp/totp/enable', { data: { qrCodeUrl: '' } });
  await row('TOTP两步认证').tap();
  await app.shows('请求失败');
  await expect(page.getByText(/^密钥/)).toBeHidden();

  await row('TOTP两步认证').dblclick();
  await expect(page.getByText(/^密钥: [A-Z2-7]{32}$/)).toBeVisible();
  await app.back();
  await expect(page.getByText(/^密钥/)).toBeHidden();
  await expect(row('TOTP两步认证')).toContainText('未开启');

  await row('TOTP两步认证').tap();
  await page.getByRole('button', { name: '已了解，开启' }).tap();
  await app.press('000000');
  await confirm.tap();
  await expect(page.getByRole('dialog').getByText('TOTP验证码错误')).toBeVisible();
  await app.press(platform.control.totpCode());
  // a user who thinks that it failed would delete the secret and lose the account
  await app.loseAnswer('/system/user/totp/totp/enable/confirm');
  await confirm.tap();
  await app.shows('TOTP两步认证已开启');

  await row('流转').first().tap();
  await expect(page.getByText('确认开启流转TOTP验证？')).toBeVisible();
  await app.press(platform.control.totpCode());
  await confirm.tap();
  await app.shows('流转TOTP验证已开启');
  await expect(row('流转').first()).toContainText('已开启');
  await expect(row('登录')).toContainText('未开启');

  // a change of the transfer password now requires a code, too
  await row('流转密码设置').tap();
  await page.getByRole('button', { name: '重置流转密码' }).tap();
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await app.shows('验证码发送成功');
  await page.getByPlaceholder('短信验证码').fill(platform.control.sentCode('13800138000'));
  await page.getByPlaceholder('请输入新的6位流转密码').fill('246810');
  await page.getByPlaceholder('请再次输入新流转密码').fill('246810');
  await page.getByRole('button', { name: '重置流转密码' }).tap();
  await app.press(platform.control.totpCode());
  await confirm.tap();
  await app.shows('流转密码重置成功');
  await expect(page.getByRole('heading', { name: '账号安全' })).toBeVisible();
  const sent = platform.control.requests('/system/user/pay/password/v2').at(-1)?.body;
  expect(sent).toMatchObject({ phone: '13800138000', password: '246810', oldPassword: '' });
});

test('security settings that failed to load are unknown, not off', async ({
  app,
  page,
  platform,
}) => {
  const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
  platform.control.requireTotp('13800138000');
  for (const path of [
    '/system/user/totp/totp/info',
    '/system/user/wechat/app/status',
    '/third-part-other/net-card/check-bind-status',
  ]) {
    platform.control.answerNext(path, { status: 503 });
  }
  await app.logIn();
  await app.open('AccountSecurity');
  await expect(page.getByText('-', { exact: true })).toHaveCount(5);
  await expect(row('TOTP两步认证')).toHaveCount(0);
  await page.getByRole('link', { name: '重新加载' }).tap();
  await expect(row('TOTP两步认证')).toContainText('已开启');
  await expect(row('微信')).toContainText('已绑定');
  await expect(page.getByText('数据加载失败')).toHaveCount(0);
});

test('a changed login password logs the user out', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('AccountSecurity');
  await page.getByRole('button', { name: '修改登录密码' }).tap();
  const submit = page.getByRole('button', { name: '确认修改' });
  await expect(page.getByPlaceholder('请输入邮箱')).toHaveValue('chen@varnel.example');
  await expect(page.getByPlaceholder('请输入邮箱')).not.toBeEditable();
  await page.getByPlaceholder('邮箱验证码').fill('123456');
  await page.getByRole('tab', { name: '手机号' }).tap();
  await expect(page.getByPlaceholder('短信验证码')).toHaveValue('');
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await app.shows('验证码发送成功');
  await page.getByPlaceholder('短信验证码').fill(platform.control.sentCode('13800138000'));
  await page.getByPlaceholder('请输入当前登录密码').fill('a guess');
  await page.getByPlaceholder('请输入6-20位新登录密码').fill('Orchid-2026');
  await page.getByPlaceholder('请再次输入新登录密码').fill('Orchid-2027');
  await submit.tap();
  await app.shows('两次输入密码不一致');
  await page.getByPlaceholder('请再次输入新登录密码').fill('Orchid-2026');
  await submit.tap();
  await app.shows('密码错误');
  await page.getByPlaceholder('请输入当前登录密码').fill('Varnel123');
  await app.loseAnswer('/system/user/password/v2');
  await submit.dblclick();
  await app.shows('登录密码修改成功');
  await expect(page.getByLabel('请输入手机号')).toBeVisible();
  await app.back();
  await expect(page.getByLabel('请输入手机号')).toBeVisible();
  const [account] = platform.control.accounts();
  expect(account?.password).toBe('Orchid-2026');
});

test('a forgotten login password is reset with a code', async ({ app, page, platform }) => {
  await app.agree();
  await app.open('PasswordLogin');
  await page.getByText('忘记密码').tap();
  const address = page.getByPlaceholder('请输入邮箱');
  await address.fill('wang@varnel');
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await app.shows('请正确输入邮箱');
  await address.fill('wang@varnel.example');
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await app.shows('验证码发送成功');
  await page.getByPlaceholder('邮箱验证码').fill(platform.control.sentCode('wang@varnel.example'));
  await page.getByPlaceholder('请输入6-20位新登录密码').fill('Orchid-2026');
  await page.getByPlaceholder('请再次输入新登录密码').fill('Orchid-2026');
  await page.getByRole('button', { name: '确认重置' }).tap();
  await app.shows('登录密码重置成功');
  await expect(page.getByText('忘记密码')).toBeVisible();
  const account = platform.control.accounts().find(({ nickname }) => nickname === '王立');
  expect(account?.password).toBe('Orchid-2026');
});

test('the first transfer password must be entered twice', async ({ app, page, platform }) => {
  await app.logIn('13500135000');
  await app.open('PayPassword');
  const [password, repeated] = [
    page.getByPlaceholder('请设置6位流转密码'),
    page.getByPlaceholder('请再次输入流转密码'),
  ];
  const save = page.getByRole('button', { name: '保存' });
  await save.tap();
  await app.shows('请完整输入密码信息');
  await password.fill('12-34 5678');
  await expect(password).toHaveValue('123456');
  await repeated.fill('12345');
  await save.tap();
  await app.shows('请正确输入确认流转密码');
  await repeated.fill('123456');
  await save.tap();
  await app.shows('流转密码设置成功');
  expect(bodies(platform.control.requests('/system/user/pay-password/save'))).toEqual([
    { payPassword: '123456' },
  ]);
});

test('after a request without a response, a different transfer password does not count as saved', async ({
  app,
  page,
  platform,
}) => {
  const SAVE = '/system/user/pay-password/save';
  await app.logIn('13500135000');
  await app.open('PayPassword');
  const save = async (password: string) => {
    await page.getByPlaceholder('请设置6位流转密码').fill(password);
    await page.getByPlaceholder('请再次输入流转密码').fill(password);
    await page.getByRole('button', { name: '保存' }).tap();
  };
  await app.loseNetwork(SAVE);
  await save('111222');
  await app.shows('可能已经成功');
  await page.context().setOffline(false);
  platform.control.answerNext(SAVE, { status: 503, msg: '服务繁忙' });
  await save('333444');
  await app.shows('服务繁忙');
  await save('333444');
  await app.shows('已设置交易密码');
});

test('a trade preference only changes once it is saved', async ({ app, page, platform }) => {
  // until they are loaded, the defaults would replace the user's other preferences
  platform.control.answerNext('/order/preference/detail', { status: 503 });
  await app.logIn();
  await app.open('Settings', { params: { tab: 'trade' } });
  await page.getByRole('button', { name: '重新加载' }).tap();
  const row = page.getByRole('button', { name: /^涨跌幅起始时间/ });
  const choose = async (option: string) => {
    await row.tap();
    await page.getByRole('button', { name: option, exact: true }).tap();
  };
  platform.control.answerNext('/order/preference/save', { status: 503 });
  await choose('UTC 00:00');
  await expect(row).toContainText('24 小时');
  await choose('UTC+8 00:00');
  await app.shows('设置保存成功');
  await expect(row).toContainText('UTC+8 00:00');
  const saved = platform.control.requests('/order/preference/save').at(-1)?.body;
  expect(saved).toMatchObject({ priceLimitStart: 3, orderType: 1, matchTone: 1 });

  await app.loseAnswer('/order/preference/save');
  await choose('24 小时');
  await expect(row).toContainText('24 小时');
});

test('a first login phone is bound, then the identity verification opens', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn('lin@varnel.example');
  await app.open('LoginPhone', { params: { redirectTo: 'AuthCenter' } });
  const send = page.getByRole('button', { name: '获取验证码' });
  const field = page.getByPlaceholder('请输入手机号');
  const bind = async (phone: string) => {
    await field.fill(phone);
    await send.tap();
    await app.shows('验证码发送成功');
    await page.getByLabel('请输入验证码').fill(platform.control.sentCode(phone));
  };
  await field.fill('1380013');
  await send.tap();
  await app.shows('请输入正确的手机号');

  await bind('13800138000');
  await expect(page.getByText('该手机号已绑定其他账号').last()).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await expect(field).toHaveValue('13800138000');

  // entering the last digit again doesn't send a second request
  platform.control.answerNext('/system/user/bindLoginPhone', { hold: true });
  await bind('13612345678');
  const code = platform.control.sentCode('13612345678');
  await page.getByLabel('请输入验证码').fill(code.slice(0, 5));
  await page.getByLabel('请输入验证码').fill(code);
  platform.control.release('/system/user/bindLoginPhone');
  await expect(page.getByText('绑定登录手机号成功，之后可使用手机号进行登录')).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await expect(page.getByRole('heading', { name: '认证中心' })).toBeVisible();
  const [, ...sent] = platform.control.requests('/system/user/bindLoginPhone');
  expect(bodies(sent)).toEqual([{ phoneCountryCode: '86', phone: '13612345678', phoneCode: code }]);
});

test('the login phone is changed with a code sent to the e-mail address', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('AccountSecurity');
  await page.getByRole('button', { name: /^手机号/ }).tap();
  const next = page.getByRole('button', { name: '下一步' }).first();
  const code = page.getByPlaceholder('请输入短信验证码');
  await page.getByLabel('新手机号').fill('13612345678');
  const send = page.getByRole('button', { name: '获取验证码' }).first();
  await page.getByLabel('图片验证码').first().fill('wrong');
  await send.tap();
  await app.shows('图形验证码错误');
  expect(platform.control.requests('/mobile/13612345678')).toHaveLength(0);
  await typeCaptcha({ page, platform });
  await send.tap();
  await app.shows('验证码发送成功');
  await code.fill(platform.control.sentCode('13612345678'));
  await next.tap();

  // the only available method is preselected
  await expect(page.getByRole('radio', { name: /^邮箱验证/ })).toBeChecked();
  // a second toast with the same text would be merged with the visible one
  await expect(page.getByText('验证码发送成功')).toBeHidden();
  await page.getByRole('button', { name: '获取验证码' }).last().tap();
  await app.shows('验证码发送成功');
  const finish = page.getByRole('button', { name: '确认更换手机号' });
  await page.getByLabel('请输入验证码').fill('000000');
  await finish.tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await expect(page.getByLabel('请输入验证码')).toHaveValue('');
  await page.getByLabel('请输入验证码').fill(platform.control.sentCode('chen@varnel.example'));
  await app.loseAnswer('/system/user/verify-phone-secondstep-email');
  await finish.tap();
  await expect(page.getByText('修改登录手机号成功，之后可使用新手机号进行登录')).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  await expect(page.getByRole('button', { name: '手机号 13612345678' })).toBeVisible();
});

test('the login e-mail address is changed with a TOTP code', async ({ app, page, platform }) => {
  platform.control.requireTotp('13900139000');
  await app.logIn('13900139000');
  await app.open('LoginEmail');
  await page.getByLabel('新邮箱').fill('li@varnel.example');
  await typeCaptcha({ page, platform });
  await page.getByRole('button', { name: '获取验证码' }).first().tap();
  await app.shows('验证码发送成功');
  await page
    .getByPlaceholder('请输入邮箱验证码')
    .fill(platform.control.sentCode('li@varnel.example'));
  await page.getByRole('button', { name: '下一步' }).first().tap();

  const next = page.getByRole('button', { name: '下一步' }).last();
  await expect(next).toBeDisabled();
  await page.getByRole('radio', { name: /^TOTP验证/ }).tap();
  const field = page.getByPlaceholder('请输入6位TOTP验证码');
  await field.fill('12345');
  await next.tap();
  await app.shows('请输入正确的TOTP验证码');
  await field.fill(platform.control.totpCode('13900139000'));
  await next.tap();
  await expect(page.getByText('修改登录邮箱成功，之后可使用新邮箱进行登录')).toBeVisible();
  expect(platform.control.accounts().map(({ email }) => email)).toContain('li@varnel.example');
});

test('in the overseas edition, the login e-mail address is changed with a code sent to the phone', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn('mei@varnel-sg.example');
  await app.open('LoginEmail', { env: 'singapore', language: 'zh' });
  await page.getByLabel('新邮箱').fill('tan@varnel-sg.example');
  await typeCaptcha({ page, platform });
  await page.getByRole('button', { name: '获取验证码' }).first().tap();
  await app.shows('验证码发送成功');
  const code = platform.control.sentCode('tan@varnel-sg.example');
  await page.getByPlaceholder('请输入邮箱验证码').fill(code);
  await page.getByRole('button', { name: '下一步' }).first().tap();
  // a second toast with the same text would be merged with the visible one
  await expect(page.getByText('验证码发送成功')).toBeHidden();
  await page.getByRole('button', { name: '获取验证码' }).last().tap();
  await app.shows('验证码发送成功');
  await page.getByLabel('请输入验证码').fill(platform.control.sentCode('81234567'));
  await page.getByRole('button', { name: '确认更换邮箱' }).tap();
  await expect(page.getByText('修改登录邮箱成功，之后可使用新邮箱进行登录')).toBeVisible();
  const [proof] = platform.control.requests('/system/user/verify-email-secondstep-phone');
  expect(proof?.body).toMatchObject({ phoneCountryCode: '65', phoneNum: '81234567' });
});

test('WeChat is unbound with a code, then bound again with its profile', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('AccountSecurity', { simulate: { wechat: 'known' } });
  await page.getByRole('button', { name: '微信 已绑定' }).tap();
  await expect(page.getByText('微信昵称：晓岚在路上')).toBeVisible();
  await page.getByRole('button', { name: '一键解绑' }).tap();
  await page.getByPlaceholder('请输入短信验证码').fill('123');
  await page.getByRole('radio', { name: /^邮箱验证码/ }).tap();
  await expect(page.getByPlaceholder('请输入邮箱验证码')).toHaveValue('');
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await app.shows('验证码发送成功');
  const code = platform.control.sentCode('chen@varnel.example');
  await page.getByPlaceholder('请输入邮箱验证码').fill(code);
  // the old status can be reloaded once there is a network again
  await app.loseNetwork('/system/user/wechat/app/unbind');
  await page.getByRole('button', { name: '确认解绑' }).tap();
  await app.shows('可能已经成功');
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await page.context().setOffline(false);
  await page.getByRole('link', { name: '重新加载' }).tap();

  await app.loseAnswer('/system/user/wechat/app/bind');
  await page.getByRole('button', { name: '一键绑定' }).tap();
  await page.getByRole('button', { name: '同意', exact: true }).tap();
  await expect(page.getByText('微信昵称：晓岚在路上')).toBeVisible();
  await app.back();
  await expect(page.getByText('晓岚在路上')).toBeVisible();
  expect(bodies(platform.control.requests('/system/user/wechat/app/bind'))).toEqual([
    { code: 'known', syncProfile: true },
  ]);
});

test('a login phone can only be changed if a verification method exists', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn('13500135000');
  await app.open('LoginPhone');
  await expect(page.getByText('先绑定TOTP或邮箱')).toBeVisible();
  platform.control.answerNext('/system/user/getUserLoginAccount', { data: {} });
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByText('先绑定TOTP或邮箱')).toBeVisible();
});
