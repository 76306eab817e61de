import { expect, test } from '../journey';

const lookupPath = (code: string) => `/system/organization/invite/code/${code}`;

test('registration with the phone number from the login screen', async ({
  app,
  page,
  platform,
}) => {
  const phone = '51234567';
  await app.open('Register', { params: { type: 'phone', account: phone, areaCode: 852 } });
  await expect(page.getByLabel('手机号')).toHaveValue(phone);
  await expect(page.getByLabel('手机号')).not.toBeEditable();

  // the number is only valid with its calling code, 852
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await expect(page.getByRole('button', { name: /^\d+s 重新发送$/ })).toBeVisible();
  await page.getByLabel('短信验证码').fill(platform.control.sentCode(phone));
  await page.getByLabel('密码', { exact: true }).fill('secret-1');
  await page.getByLabel('确认密码').fill('secret-1');

  // the response for the previous code arrives last, and is ignored
  platform.control.answerNext(lookupPath('VARNEL01'), { hold: true });
  const invitation = page.getByLabel('邀请码');
  await invitation.fill('VARNEL01');
  await invitation.fill(' SHENZHEN ');
  await expect(invitation).toHaveValue('SHENZHEN');
  await expect(page.getByText('注册成功后您将加入【沃岚深圳运营中心】')).toBeVisible();
  const late = page.waitForResponse(response => response.url().endsWith(lookupPath('VARNEL01')));
  platform.control.release(lookupPath('VARNEL01'));
  await late;
  await expect(page.getByText('注册成功后您将加入【沃岚深圳运营中心】')).toBeVisible();

  await page.getByRole('button', { name: '注册' }).tap();
  await app.shows('登录成功');
  await expect(page.getByText('欢迎来到VARNEL')).toBeHidden();
  const [account] = platform.control.accounts().filter(one => one.phone === phone);
  expect(account).toMatchObject({ organisationId: '2', password: 'secret-1' });
});

test('registration by e-mail validates all fields before it sends a request', async ({
  app,
  page,
  platform,
}) => {
  const error = (text: string) => page.getByRole('alert').filter({ hasText: text });
  const register = page.getByRole('button', { name: 'Register' });
  await app.open('Register', { params: { type: 'email' }, language: 'en' });
  await register.tap();
  await expect(error('Please enter valid email')).toBeVisible();
  await expect(error('at least 6 characters')).toBeVisible();

  // suggestions of the keyboard end with a space
  await page.getByLabel('Email', { exact: true }).fill('ada@varnel.example ');
  await page.getByRole('button', { name: 'Get Code' }).tap();
  await expect(page.getByRole('button', { name: /Resend$/ })).toBeVisible();
  await page.getByLabel('Email Code').fill(platform.control.sentCode('ada@varnel.example'));
  await page.getByLabel('Password', { exact: true }).fill('secret-1');
  await page.getByLabel('Confirm Password').fill('secret-2');
  await expect(error('Passwords do not match')).toBeVisible();
  await page.getByLabel('Password', { exact: true }).fill('secret-2');
  await expect(error('Passwords do not match')).toBeHidden();

  // a server error does not make the code invalid
  platform.control.answerNext(lookupPath('VARNEL01'), { status: 502, body: 'Bad gateway' });
  await page.getByLabel('Invite Code').fill('VARNEL01');
  await app.shows('Service Temporarily Unavailable');
  await expect(error('Invalid invitation code')).toBeHidden();
  await page.getByLabel('Invite Code').fill('NOBODY00');
  await expect(error('Invalid invitation code')).toBeVisible();
  await register.tap();
  expect(platform.control.requests('/system/auth/register/email')).toEqual([]);
  await page.getByLabel('Invite Code').fill('NOBODY0');
  await expect(error('Invalid invitation code')).toBeHidden();
  await page.getByLabel('Invite Code').fill('');
  await register.tap();
  await app.shows('Logged in successfully');
  expect(platform.control.requests('/system/auth/register/email')).toHaveLength(1);
});

test('registration without a prefilled account validates the phone number', async ({
  app,
  page,
  platform,
}) => {
  await app.open('Register');
  await expect(page.getByRole('button', { name: /^\+86/ })).toBeVisible();
  await page.getByLabel('手机号', { exact: true }).fill('12345');
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await app.shows('请正确输入手机号');
  expect(platform.control.requests('/mobile/12345')).toEqual([]);
});
