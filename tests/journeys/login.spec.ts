import { expect, test } from '../journey';
import {
  dragHandle,
  startAndLogIn,
  logInByCode,
  openedScreens,
  passCaptcha,
  readCaptcha,
} from '../flows';

const PASSWORD = 'Varnel123';

test('first login by code; the back button does not return to the login', async ({
  app,
  page,
  platform,
}) => {
  await startAndLogIn({ app, page, platform });
  const screens = ['CodeLogin', 'EnterCodeLogin', 'Preference'];
  await expect.poll(() => openedScreens(platform)).toEqual(screens);
  await expect(page.getByText('验证码已发送到')).not.toBeAttached();

  const [login] = platform.control.requests('/system/auth/login/phone/v2');
  expect(login?.headers['x-device-model']).toBe('Google-Pixel 9');
  const identified = platform.control.events().find(({ event }) => event === '$identify');
  expect(identified).toMatchObject({ distinctId: '1935480127650349057' });

  // the next login is prefilled with the account
  platform.control.endLogin();
  await app.open('CodeLogin');
  await expect(page.getByLabel('请输入手机号')).toHaveValue('13800138000');
  await expect(page.getByRole('checkbox')).toBeChecked();
});

test('a wrong code is cleared, and a new one can be sent after a minute', async ({
  app,
  page,
  platform,
}) => {
  const account = 'lin@varnel.example';
  await page.clock.install();
  await app.open('EnterCodeLogin', { params: { type: 'email', account } });
  const code = page.getByLabel('请输入验证码');
  await code.fill('12-34-56');
  await app.shows('验证码错误或已失效');
  await expect(code).toHaveValue('');
  await expect(code).toBeFocused();
  await app.loseRequest('/system/auth/login/email');
  await code.fill('123456');
  await expect(page.getByText('网络异常，请稍后重试', { exact: true })).toBeVisible();

  await page.getByRole('button', { name: /^\d+s后可重新发送$/ }).tap({ force: true });
  await page.clock.fastForward(60_000);
  expect(platform.control.sentCodes()).toEqual([]);
  await page.getByRole('button', { name: '重新发送' }).tap();
  await expect(page.getByRole('button', { name: '60s后可重新发送' })).toBeVisible();
  await code.fill(platform.control.sentCode(account));
  await app.shows('登录成功');
});

test('a late response of an abandoned login does not replace a newer login', async ({
  app,
  page,
  platform,
}) => {
  const fixtures = { app, page, platform };
  const [slow, newer] = ['/system/auth/login/phone/v2', '/system/auth/login/email'] as const;
  const expectRequest = (path: string) =>
    expect.poll(() => platform.control.requests(path)).toHaveLength(1);
  await app.agree();
  await app.open('CodeLogin');
  platform.control.answerNext(slow, { hold: true });
  await logInByCode(fixtures, '13800138000');
  await expectRequest(slow);
  await page.getByRole('button', { name: '返回' }).tap();

  platform.control.answerNext(newer, { hold: true });
  await logInByCode(fixtures, 'wang@varnel.example');
  await expectRequest(newer);
  const late = page.waitForResponse(response => response.url().endsWith(slow));
  platform.control.release(slow);
  await (await late).finished();
  platform.control.release(newer);
  await app.shows('登录成功');
  const [wang] = platform.control.accounts().filter(({ email }) => email === 'wang@varnel.example');
  const users = () =>
    platform.control.events().flatMap(one => (one.event === '$identify' ? [one.distinctId] : []));
  await expect.poll(users).toEqual([wang?.id]);
});

test('the code screen without an account redirects; switching logins adds no screens to the stack', async ({
  app,
  page,
}) => {
  await app.open('EnterCodeLogin');
  await page.getByRole('link', { name: '密码登录' }).tap();
  await page.getByRole('link', { name: '验证码登录' }).tap();
  await expect(page.getByRole('button', { name: '获取短信验证码' })).toBeVisible();
  // only one login screen is in the stack
  await expect(page.getByText('密码登录')).toHaveCount(1);
});

test('the overseas edition offers login by e-mail, in English', async ({ app, page, platform }) => {
  const account = 'mei@varnel-sg.example';
  await app.open('CodeLogin', { env: 'singapore' });
  await expect(page.getByRole('tab')).toHaveText(['Email']);
  const getCode = page.getByRole('button', { name: 'Get Email Code' });
  await getCode.tap();
  await app.shows('Please enter a valid email address');
  await page.getByLabel('Please enter email').fill(account);
  await getCode.tap();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Agree' }).tap();
  await passCaptcha({ app, page, platform });
  await expect(page.getByText(`code has been sent to ${account}`)).toBeVisible();
  await page.getByLabel('Please enter verify code').fill(platform.control.sentCode(account));
  await app.shows('Logged in successfully');
});

test('login by password: wrong captcha, wrong password, success', async ({
  app,
  page,
  platform,
}) => {
  const fixtures = { app, page, platform };
  const captcha = page.getByRole('dialog', { name: '沃岚安全验证' });
  await app.open('PasswordLogin');
  await page.getByLabel('请输入手机号').fill('13800138000');
  await page.getByLabel('请输入密码').fill('Varnel12');
  // protected from screenshots and the app switcher
  await expect(page.locator('html')).toHaveAttribute('data-secret');
  await page.getByRole('checkbox').tap();
  const logIn = page.getByRole('button', { name: '登录', exact: true });

  await logIn.tap();
  await passCaptcha(fixtures, '99');
  await app.shows('图形验证码错误');
  // a new picture, with an empty answer
  await expect(captcha.getByText('请输入图中算式的结果')).toBeVisible();
  await passCaptcha(fixtures);
  await app.shows('账号或密码错误');
  await expect(captcha).toBeHidden();

  await page.getByLabel('请输入密码').fill(PASSWORD);
  await logIn.tap();
  await passCaptcha(fixtures);
  await app.shows('登录成功');
  expect(platform.control.requests('/system/auth/login/v3')).toHaveLength(3);
});

test('an account with TOTP codes needs one to log in', async ({ app, page, platform }) => {
  const account = '13700137000';
  await app.open('CodeLogin');
  await logInByCode({ app, page, platform }, account);
  const popup = page.getByRole('dialog', { name: '请输入TOTP验证码' });
  await expect(popup).toBeVisible();
  await app.press(platform.control.totpCode(account));
  await popup.getByRole('button', { name: '确定' }).tap();
  await app.shows('登录成功');
});

test('an error while sending the code is shown; unknown accounts are sent to registration', async ({
  app,
  page,
  platform,
}) => {
  const fixtures = { app, page, platform };
  const captcha = page.getByRole('dialog', { name: '沃岚安全验证' });
  const getCode = page.getByRole('button', { name: '获取短信验证码' });
  await app.open('CodeLogin');
  await page.getByLabel('请输入手机号').fill('13000000001');
  await page.getByRole('checkbox').tap();

  platform.control.answerNext('/system/auth/login/phone/captcha', {
    code: 5001,
    msg: '发送太频繁',
  });
  // the captcha can't be closed while it is checked
  const check = '/system/auth/verify/image/captcha';
  platform.control.answerNext(check, { hold: true });
  await getCode.tap();
  await passCaptcha(fixtures);
  await expect(page.getByText('正在发送验证码...')).toBeVisible();
  platform.control.release(check);
  await app.shows('发送太频繁');
  await expect(captcha).toBeHidden();

  await getCode.tap();
  await passCaptcha(fixtures);
  await expect(page.getByLabel('手机号', { exact: true })).toHaveValue('13000000001');
  await expect(page.getByLabel('手机号', { exact: true })).not.toBeEditable();
  await page.getByRole('button', { name: '返回' }).tap();
  await expect(getCode).toBeVisible();
  await expect(captcha).toBeHidden();
});

test('the captcha requires an answer, which is not reported to analytics', async ({
  app,
  page,
  platform,
}) => {
  const pictures = () => platform.control.requests('/auth/code/image').length;
  const fixtures = { app, page, platform };
  await app.agree();
  await app.open('CodeLogin');
  await page.getByLabel('请输入手机号').fill('13800138000');
  await page.getByRole('checkbox').tap();

  // after three automatic retries, the user must reload the picture
  platform.control.answerNext('/auth/code/image', { status: 500, times: 4 });
  await page.getByRole('button', { name: '获取短信验证码' }).tap();
  await page.getByRole('button', { name: '图片验证码' }).getByText('重新加载').tap();
  await expect.poll(pictures).toBe(5);

  await dragHandle(fixtures);
  await app.shows('请先输入验证码');
  await app.press('123');
  await expect(page.getByText('12', { exact: true })).toBeVisible();
  await dragHandle(fixtures, 200);
  await expect(page.getByText('验证成功')).toBeHidden();
  await page.getByText('12', { exact: true }).tap();
  await app.back();
  await expect(page.getByRole('slider')).toBeHidden();

  await page.getByRole('tab', { name: '邮箱' }).tap();
  const touches = () => JSON.stringify(platform.control.events());
  await expect.poll(touches).toContain('"邮箱"');
  expect(touches()).not.toMatch(/"(1|2|3|12)"/);
});

test('the legacy pages log in by password and by code', async ({ app, page, platform }) => {
  const captcha = page.getByLabel('请输入验证码').first();
  const typeCaptcha = async () => {
    await expect(captcha).toHaveValue('');
    await captcha.fill(await readCaptcha({ page, platform }));
  };
  await app.open('Login', { simulate: { wechat: 'known' } });
  await page.getByRole('button', { name: '微信登录' }).tap();
  await app.shows('请先阅读并同意协议');

  await page.getByLabel('请输入手机号或邮箱').first().fill('13800138000');
  await page.getByRole('checkbox').tap();
  await page.getByRole('button', { name: '下一步' }).tap();
  await page.getByLabel('请输入密码').fill('Varnel12');
  await typeCaptcha();
  await page.getByRole('button', { name: '登录', exact: true }).tap();
  await app.shows('账号或密码错误');
  await expect(captcha).toHaveValue('');

  await page.getByRole('button', { name: '邮箱验证码登录' }).tap();
  const send = page.getByRole('button', { name: '获取邮箱验证码' });
  await page.getByLabel('邮箱').fill('nobody@varnel.example');
  await page.getByRole('checkbox').tap();
  await typeCaptcha();
  await send.tap();
  await app.shows('该账号尚未注册');

  const account = 'lin@varnel.example';
  await page.getByLabel('邮箱').fill(account);
  await typeCaptcha();
  await send.tap();
  await expect(page.getByText(`验证码已发送到 ${account}`)).toBeVisible();
  await page.getByLabel('请输入验证码').last().fill(platform.control.sentCode(account));
  await app.shows('登录成功');
});

test('the legacy page logs in by WeChat', async ({ app, page }) => {
  await app.open('Login', { simulate: { wechat: 'known' } });
  await page.getByRole('checkbox').tap();
  await page.getByRole('button', { name: '微信登录' }).tap();
  await app.shows('登录成功');
});
