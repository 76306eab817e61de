import type { Page } from '@playwright/test';
import { expect, test } from '../journey';
import { afterStepChange } from '../flows';

const NEWCOMER = '13500135000';
const SAVE = '/app/user/certificate/save';
const CARD = '6222021001116245702';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const choice = (page: Page, label: string) =>
  page.getByRole('combobox', { name: new RegExp(`^${label}`) });
const ekyc = (page: Page) => page.frameLocator('iframe[title="人脸认证"]');

/** Presses a button of the eKYC page. Waits until its sheet has stopped moving. */
const pressInPage = async (page: Page, name: string) => {
  await button(page, '关闭').tap({ trial: true });
  await ekyc(page).getByRole('button', { name }).tap();
};

test('overseas verification: form, face and document', async ({ app, page, platform }) => {
  await app.logIn(NEWCOMER);
  await app.open('AuthCenter', { env: 'singapore', language: 'zh' });
  await button(page, '立即认证').tap();
  await button(page, '继续').tap();
  await expect(page.getByText('选择流通平台企业（1/2）')).toBeVisible();
  await choice(page, '请选择流通平台企业').tap();
  await page.getByRole('radio').first().tap();
  await button(page, '确定').tap();
  await button(page, '下一步').tap();
  await expect(page.getByText('填写身份信息（2/2）')).toBeVisible();

  await afterStepChange(page);
  await button(page, '开始人脸认证').tap();
  await expect(page.getByRole('alert').getByText('请输入 名')).toBeVisible();
  await expect(page.getByRole('alert').getByText('请输入正确的手机号')).toBeVisible();
  await expect(page.getByRole('alert').getByText('银行卡号为16-19位数字')).toBeVisible();

  await page.getByLabel('名', { exact: true }).fill('John');
  await page.getByLabel('姓', { exact: true }).fill('Smith');
  await page.getByLabel('证件号').fill('S1234567D');
  await expect(page.getByText('请输入正确的证件号码')).toBeVisible();
  await choice(page, '证件类型').tap();
  await page.getByRole('radio', { name: '新加坡身份证（NRIC）' }).tap();
  await expect(page.getByText('请输入证件号')).toBeVisible();
  await page.getByLabel('证件号').fill('S1234567D');
  await choice(page, '性别').tap();
  await page.getByRole('radio', { name: '男' }).tap();
  await choice(page, '出生日期').tap();
  await button(page, /-01$/).first().tap();
  await button(page, '确认').tap();
  await page.getByLabel('银行卡号').fill(CARD);
  await page.getByLabel('手机号').fill('81234567');
  await page.getByLabel('电子邮箱').fill('john@varnel-sg.example');
  await page.getByLabel('居住地址').fill('8 Marina View');

  // the page reloads and receives the user's data again
  await button(page, '开始人脸认证').tap();
  await pressInPage(page, '重试');
  const shown = ekyc(page).getByText('SmithJohn · SGP01001 · S1234567D · zh');
  await expect(shown).toBeVisible();
  await pressInPage(page, '不是本人');
  await app.shows('人脸认证未通过');

  platform.control.answerNext(SAVE, { code: 500, msg: '系统繁忙' });
  await button(page, '开始人脸认证').tap();
  await pressInPage(page, '认证通过');
  await app.shows('系统繁忙');
  await expect(button(page, '提交')).toBeVisible();

  // another name needs a new check
  await page.getByLabel('名', { exact: true }).fill('Jack');
  await expect(button(page, '开始人脸认证')).toBeVisible();
  await page.getByLabel('名', { exact: true }).fill('John');
  await button(page, '提交').tap();
  await app.shows('提交成功，请您耐心等待审核');
  const saved = platform.control.requests(SAVE).at(-1)?.body as Record<string, unknown>;
  const idImage = expect.stringMatching(/^http.*documents/);
  expect(saved).toMatchObject({
    name: 'SmithJohn',
    gender: 1,
    identifyType: 0,
    mailingAddress: '',
    userCertificateAttachmentVOList: [
      { type: 1, url: idImage },
      { type: 2, url: idImage },
    ],
  });
  expect(saved).not.toHaveProperty('firstName');
});
