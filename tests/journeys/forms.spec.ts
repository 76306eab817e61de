import type { Page } from '@playwright/test';
import { expect, test } from '../journey';

const PHONE = '13900139000';

const error = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

test('a field shows its error until the input is valid', async ({ app, page }) => {
  await app.open('Gallery', { params: { section: 'Forms' } });
  await page.getByRole('button', { name: '提交' }).tap();
  await expect(error(page, '请输入数量')).toBeVisible();
  await expect(error(page, 'At least 8 characters')).toBeVisible();

  const password = page.getByLabel('Password').first();
  await password.pressSequentially('seven77');
  await expect(error(page, 'At least 8 characters')).toBeVisible();
  await password.pressSequentially('8');
  await expect(error(page, 'At least 8 characters')).toBeHidden();
  await expect(error(page, '请输入数量')).toBeVisible();
});

test('pressing the button for a verification code twice sends one code', async ({
  app,
  page,
  platform,
}) => {
  await app.open('Gallery', { params: { section: 'Forms' } });
  const code = page.getByLabel('短信验证码');
  await expect(code).not.toBeEditable();
  await page.getByLabel('手机号').fill(PHONE);
  await expect(code).toBeEditable();

  platform.control.answerNext(`/mobile/${PHONE}`, { hold: true });
  const send = page.getByRole('button', { name: '获取验证码' });
  const place = await send.boundingBox();
  if (!place) throw new Error('The button cannot be seen');
  for (let presses = 0; presses < 2; presses += 1) {
    await page.touchscreen.tap(place.x + place.width / 2, place.y + place.height / 2);
  }
  await expect(page.getByText('正在发送验证码...')).toBeVisible();
  platform.control.release(`/mobile/${PHONE}`);

  await expect(page.getByRole('button', { name: /^\d+s 重新发送$/ })).toBeDisabled();
  expect(platform.control.sentCodes()).toHaveLength(1);
  await code.fill(platform.control.sentCode(PHONE));
  await expect(error(page, '请输入验证码')).toBeHidden();
});

test('the phone number is validated for the selected calling code', async ({ app, page }) => {
  await app.open('Gallery', { params: { section: 'Forms' } });
  const phone = page.getByLabel('手机号');
  await phone.fill('98887777');
  await expect(error(page, '请正确输入手机号')).toBeVisible();

  await page.getByRole('button', { name: '+86 (中国)' }).tap();
  await page.getByRole('button', { name: '+65(新加坡)' }).tap();
  await expect(page.getByRole('button', { name: '+65 (新加坡)' })).toBeVisible();
  await expect(phone).toHaveValue('');
  await phone.fill('98887777');
  await expect(error(page, '请正确输入手机号')).toBeHidden();
});

test('tapping a digit of a code clears it from there, scrolling does not', async ({
  app,
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 300 });
  await app.open('Gallery', { params: { section: 'Codes' } });
  const code = page.getByLabel('Code of 6');
  await code.fill('482-913');
  await expect(page.getByText('Complete: 482913')).toBeVisible();

  await app.finger.swipe('up', { on: code, distance: 60 });
  await expect(code).toHaveValue('482913');
  await code.tap({ position: { x: 140, y: 20 } });
  await expect(code).toHaveValue('48');
  await page.keyboard.type('7');
  await expect(code).toHaveValue('487');
});
