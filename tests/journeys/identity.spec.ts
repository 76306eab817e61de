import { readFile, writeFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import type { UserCertificateForm } from '@/features/identity/api';
import type { Platform } from '../../platform/server';
import { expect, test } from '../journey';
import { afterStepChange, openedScreens } from '../flows';

const NEWCOMER = '13500135000';
/** Account with an organisation, but without a verified identity. */
const UNVERIFIED = '13400134000';
const CARD = 'src/assets/images/common/icon.png';
/** The second number has a wrong last digit. */
const [BANK_CARD, OTHER_CARD] = ['6222021001116245702', '6222021001116245703'];

const CHECK = '/system/user/certificate/check';
const SAVE = '/app/user/certificate/save';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const choice = (page: Page, label: string) =>
  page.getByRole('combobox', { name: new RegExp(`^${label}`) });
const face = (page: Page) => page.frameLocator('iframe[title="人脸认证"]');

/** Chooses the result on the simulated face page. Waits until the page is uncovered and accepts touches. */
const finishFaceCheck = async (page: Page, name: '认证通过' | '不是本人') => {
  const middle = () => document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.tagName;
  await expect.poll(() => page.evaluate(middle)).toBe('IFRAME');
  await face(page).getByRole('button', { name }).tap();
};

const calls = (platform: Platform, path: string) => platform.control.requests(path).length;

/** Selects a file in the file chooser that `open` opens. */
const choosePhoto = async (page: Page, open: () => Promise<void>, photo = CARD) => {
  const chooser = page.waitForEvent('filechooser');
  await open();
  await (await chooser).setFiles(photo);
};

const uploadSide = async (page: Page, title: string) => {
  const photo = button(page, title).locator('img');
  const before = (await photo.count()) ? await photo.getAttribute('src') : null;
  await button(page, title).tap();
  await choosePhoto(page, () => button(page, '从手机相册上传').tap());
  await expect(photo).toBeVisible();
  if (before) await expect(photo).not.toHaveAttribute('src', before);
};

/** Uploads both photos and confirms the recognised data. */
const passDocument = async (page: Page) => {
  await uploadSide(page, '上传人像面');
  await uploadSide(page, '上传国徽面');
  await button(page, '开始识别').tap();
  await button(page, '确定').tap();
  await expect(page.getByLabel('本人姓名')).toBeVisible();
  await afterStepChange(page);
};

test('verification of a new user: organisation, document, data, face and review', async ({
  app,
  page,
  platform,
}) => {
  const ORGANISATIONS = '/system/organization/list/user/certificate';
  platform.control.answerNext(ORGANISATIONS, { status: 503, times: 2 });
  await app.logIn(NEWCOMER);
  await app.open('Tabbar');
  await button(page, '常用功能').tap();
  await button(page, '模型体验中心').tap();
  await button(page, '去认证').tap();
  await button(page, '立即认证').tap();
  await button(page, '继续').tap();
  await expect(page.getByText('选择流通平台企业（1/3）')).toBeVisible();

  await button(page, '下一步').tap();
  await expect(page.getByRole('alert').getByText('请选择流通平台企业')).toBeVisible();
  await choice(page, '请选择流通平台企业').tap();
  const search = page.getByLabel('输入企业名称或邀请码搜索');
  // failed to load when the wizard opened, and again when the list did
  await search.fill('无此企业');
  await expect(page.getByText('请输入正确的企业名称')).toBeHidden();
  await button(page, '重新加载').tap();
  await expect(page.getByText('请输入正确的企业名称')).toBeVisible();
  await search.fill('NOBODY00');
  await expect(page.getByText('请输入正确的邀请码')).toBeVisible();
  await app.loseRequest('/invite/code/v2/QINGHE88');
  await search.fill('QINGHE88');
  await button(page, '重新加载').tap();
  await expect(page.getByText(/其所属机构是“青禾数据合作社”/)).toBeVisible();
  await button(page, '确定').tap();
  // the second tap must not press the button of the next step
  await button(page, '下一步').dblclick();
  await expect(page.getByText('证件上传（2/3）')).toBeVisible();
  await expect(page.getByText('请上传证件照片')).toHaveCount(0);

  await passDocument(page);
  await expect(choice(page, '性别')).toContainText(/男|女/);
  await expect(choice(page, '出生日期')).toContainText(/\d{4}-\d{2}-\d{2}/);
  await choosePhoto(page, () => button(page, '图片识别').tap());
  await button(page, '确定').tap();
  await expect(page.getByLabel('银行卡号')).toHaveValue(/^\d{19}$/);
  await page.getByLabel('银行预留手机号').fill('12000000000');
  await page.getByLabel('电子邮箱').fill('zhou@varnel.example');
  await button(page, '提交').tap();
  await expect(page.getByText('请输入正确的手机号')).toBeVisible();
  expect(calls(platform, CHECK)).toBe(0);

  await page.getByLabel('银行预留手机号').fill(NEWCOMER);
  await button(page, '提交').tap();
  await finishFaceCheck(page, '认证通过');
  await app.shows('提交成功，请您耐心等待审核');
  await expect(button(page, '常用功能')).toBeVisible();
  expect(platform.control.requests(SAVE)[0]?.body).toMatchObject({
    organizationId: '8',
    inviteCode: 'QINGHE88',
    identifyType: 0,
    name: '周舟',
    birthdate: expect.stringMatching(/^\d{4}-\d{2}-\d{2}$/),
    mailingAddress: '',
    userCertificateAttachmentVOList: [
      { type: 1, url: expect.stringMatching(/^http/) },
      { type: 2, url: expect.stringMatching(/^http/) },
    ],
  });

  platform.control.review(NEWCOMER);
  await app.open('Tabbar');
  await button(page, '常用功能').tap();
  await button(page, '模型体验中心').tap();
  await expect.poll(() => openedScreens(platform).at(-1)).toBe('LibreChat');
});

test('data that failed the check are marked, and not checked a second time', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn(UNVERIFIED);
  await app.open('UserAuthInfo');
  await passDocument(page);
  await page.getByLabel('银行卡号').fill(OTHER_CARD);
  await page.getByLabel('银行预留手机号').fill(UNVERIFIED);
  await page.getByLabel('电子邮箱').fill('shen@varnel.example');
  await button(page, '提交').tap();
  const marks = page.getByText(/^信息校验异常，请检查/);
  await expect(marks).toHaveCount(4);
  await button(page, '提交').tap();
  await expect(page.getByText('您提交的信息不匹配，请修改')).toBeVisible();
  await button(page, '去修改').tap();
  expect(calls(platform, CHECK)).toBe(1);
  const stored = await page.evaluate(() => localStorage.getItem('CertificateCheckErrorInfo'));
  expect(stored).toContain('fingerprint');
  expect(stored).not.toMatch(/沈一诺|13400134000|6222/);

  await page.getByLabel('银行卡号').fill(BANK_CARD);
  await expect(marks).toHaveCount(0);
  await button(page, '提交').tap();
  await finishFaceCheck(page, '不是本人');
  await app.shows('人脸认证未通过');

  // data that have passed are not checked again
  await button(page, '提交').tap();
  platform.control.answerNext(SAVE, { code: 500, msg: '系统繁忙' });
  await finishFaceCheck(page, '认证通过');
  await app.shows('系统繁忙');
  expect(calls(platform, CHECK)).toBe(2);

  // another name needs a new face verification
  const name = page.getByLabel('本人姓名');
  await name.fill('沈一');
  await button(page, '提交').tap();
  await expect(face(page).getByText('沈一', { exact: true })).toBeVisible();
  await button(page, '关闭').tap();
  await name.fill('');
  await button(page, '提交').tap();
  await expect(page.getByText('请输入本人姓名')).toBeVisible();
  await name.fill('沈一诺');
  await button(page, '提交').tap();
  await app.shows('提交成功，请您耐心等待审核');
  const saved = platform.control.requests(SAVE).map(({ body }) => body as UserCertificateForm);
  expect(saved.map(record => record.name)).toEqual(['沈一诺', '沈一诺']);
});

test('after a submission without a response, a corrected record does not count as saved', async ({
  app,
  page,
  platform,
}) => {
  const submit = button(page, '提交');
  await app.logIn(UNVERIFIED);
  await app.open('UserAuthInfo');
  await passDocument(page);
  await page.getByLabel('银行卡号').fill(BANK_CARD);
  await page.getByLabel('银行预留手机号').fill(UNVERIFIED);
  await page.getByLabel('电子邮箱').fill('shen@varnel.example');
  await app.loseNetwork(SAVE);
  await submit.tap();
  await finishFaceCheck(page, '认证通过');
  await app.shows('可能已经成功');
  await page.context().setOffline(false);

  await page.getByLabel('电子邮箱').fill('nuo@varnel.example');
  platform.control.answerNext(SAVE, { status: 503, msg: '服务繁忙' });
  await submit.tap();
  await app.shows('服务繁忙');
});

test('every failure during the verification can be retried', async ({ app, page, platform }) => {
  const VERDICT = '/alicloud/verify/describeFaceVerify';
  const submit = button(page, '提交');
  const passFace = () => finishFaceCheck(page, '认证通过');
  await page.setViewportSize({ width: 320, height: 640 });
  await app.logIn(UNVERIFIED);
  await app.open('AuthCenter');
  await button(page, '立即认证').tap();
  await button(page, '继续').tap();
  await passDocument(page);

  // scrolls to the first invalid field
  await submit.tap();
  await expect(page.getByText('银行卡号为16-19位数字')).toBeInViewport();
  await page.getByLabel('银行卡号').fill(BANK_CARD);
  await page.getByLabel('银行预留手机号').fill(UNVERIFIED);
  await page.getByLabel('电子邮箱').fill('shen@varnel.example');

  // a lost identity check doesn't count as failed
  await app.loseRequest(CHECK);
  await submit.tap();
  await app.shows('网络异常');

  // the face page is closed without a result, then its result fails to load
  await submit.tap();
  await expect(face(page).getByText('沈一诺')).toBeVisible();
  await button(page, '关闭').tap();
  platform.control.answerNext(VERDICT, { code: 500, msg: '系统繁忙' });
  await submit.tap();
  await passFace();
  await app.shows('系统繁忙');

  // closing the face page while its result loads doesn't submit the record
  platform.control.answerNext(VERDICT, { hold: true });
  await submit.tap();
  await passFace();
  await expect.poll(() => calls(platform, VERDICT)).toBe(2);
  await button(page, '关闭').tap();
  platform.control.release(VERDICT);
  await app.shows('人脸认证通过');
  expect(calls(platform, SAVE)).toBe(0);

  // the wizard closes even if the new user record doesn't load
  platform.control.answerNext('/app/user/info', { hold: true });
  await submit.tap();
  await app.shows('提交成功，请您耐心等待审核');
  await expect(button(page, '立即认证')).toBeVisible();
  platform.control.release('/app/user/info');
  expect([calls(platform, SAVE), calls(platform, CHECK)]).toEqual([1, 1]);
});

test('document photos: camera, cropping, preview, and errors of upload and recognition', async ({
  app,
  page,
  platform,
}) => {
  const BOUND = '/third-part-other/net-card/check-bind-status';
  platform.control.answerNext(BOUND, { data: true, times: 9 });
  await app.logIn(UNVERIFIED);
  await app.open('UserAuthInfo', { simulate: { netCard: 'known' } });
  await button(page, '开始识别').tap();
  await expect(page.getByText('请上传证件照片')).toHaveCount(2);

  await button(page, '上传人像面').tap();
  await button(page, '拍摄').tap();
  await choosePhoto(page, () => page.getByLabel('拍摄').tap());
  await button(page, '确认').tap();
  // the preview has the same buttons as the cropper, which is still closing
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(button(page, '上一步')).toBeVisible();
  await button(page, '确认').tap();
  await expect(page.getByText('请上传证件照片')).toHaveCount(1);
  await uploadSide(page, '上传国徽面');

  // a lost request says nothing about the photo
  await app.loseRequest('/cardocr/idcard');
  await button(page, '开始识别').tap();
  await app.shows('网络异常');
  await expect(page.getByText(/^证件识别失败/)).toBeHidden();

  platform.control.answerNext('/cardocr/idcard', { data: { name: '沈一诺', id: '' } });
  await button(page, '开始识别').tap();
  await expect(page.getByText(/^证件识别失败/)).toBeVisible();
  await button(page, '确定').tap();
  await expect(page.getByText('请上传正确的证件照')).toBeVisible();

  await button(page, '上传人像面').tap();
  await choosePhoto(page, () => button(page, '从手机相册上传').tap(), 'package.json');
  await expect(page.getByText(/^证件识别失败/)).toBeVisible();
  await button(page, '确定').tap();

  const large = test.info().outputPath('large.png');
  await writeFile(large, Buffer.concat([await readFile(CARD), Buffer.alloc(10 * 1024 * 1024)]));
  await button(page, '上传人像面').tap();
  await choosePhoto(page, () => button(page, '从手机相册上传').tap(), large);
  await app.shows('文件大小不能超过 10MB');

  // a photo that failed to upload doesn't replace the previous one
  const before = await button(page, '上传人像面').locator('img').getAttribute('src');
  platform.control.answerNext('/system/file/upload', { code: 500, msg: '上传失败' });
  await button(page, '上传人像面').tap();
  await choosePhoto(page, () => button(page, '从手机相册上传').tap());
  await app.shows('上传失败');
  await expect(button(page, '上传人像面').locator('img')).toHaveAttribute('src', before ?? '');
  await expect(page.getByText('请上传正确的证件照')).toBeVisible();

  await uploadSide(page, '上传人像面');
  await button(page, '开始识别').tap();
  await expect(page.getByText(/本人姓名：沈一诺/)).toBeVisible();

  // the network identity belongs to another person, then to the user
  await button(page, '确定').tap();
  await expect(page.getByText(/需要进行国家网络身份校验/)).toBeVisible();
  await button(page, '确定').tap();
  await app.shows('身份验证失败');
  platform.control.answerNext('/third-part-other/net-card/identity-card-face', { data: true });
  await button(page, '开始识别').tap();
  await button(page, '确定').tap();
  await expect(page.getByText(/需要进行国家网络身份校验/)).toBeVisible();
  await button(page, '确定').tap();
  await expect(page.getByLabel('本人姓名')).toHaveValue('沈一诺');
});

test('the photo of a document is deleted when the login ends', async ({ app, page, platform }) => {
  const EMAIL = '/system/user/email';
  platform.control.answerNext(EMAIL, { status: 401, hold: true });
  await app.logIn(UNVERIFIED);
  await app.open('UserAuthInfo');
  await button(page, '上传人像面').tap();
  await button(page, '拍摄').tap();
  await choosePhoto(page, () => page.getByLabel('拍摄').tap());
  await expect(button(page, '确认')).toBeVisible();
  const photo = await page.locator('img[src^="blob:"]').last().getAttribute('src');
  const isKept = () =>
    page.evaluate(
      address =>
        fetch(address).then(
          () => true,
          () => false,
        ),
      photo ?? '',
    );
  expect(await isKept()).toBe(true);
  platform.control.release(EMAIL);
  await app.shows('登录过期，请重新登录');
  await expect(button(page, '确认')).toHaveCount(0);
  await expect.poll(isKept).toBe(false);
});

test('leaving during the identity check does not submit the record', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn(UNVERIFIED);
  await app.open('AuthCenter');
  await button(page, '立即认证').tap();
  await button(page, '继续').tap();
  await passDocument(page);
  await page.getByLabel('银行卡号').fill(BANK_CARD);
  await page.getByLabel('银行预留手机号').fill(UNVERIFIED);
  await page.getByLabel('电子邮箱').fill('shen@varnel.example');
  platform.control.answerNext(SAVE, { code: 500, msg: '系统繁忙' });
  await button(page, '提交').tap();
  await finishFaceCheck(page, '认证通过');
  await app.shows('系统繁忙');

  // the face is verified, so a passed check would submit the record immediately
  await page.getByLabel('电子邮箱').fill('yinuo@varnel.example');
  platform.control.answerNext(CHECK, { hold: true });
  await button(page, '提交').tap();
  await expect.poll(() => calls(platform, CHECK)).toBe(2);
  await app.back();
  await expect(button(page, '立即认证')).toBeVisible();
  platform.control.release(CHECK);
  await page.waitForTimeout(500);
  expect(calls(platform, SAVE)).toBe(1);
});

test('the verification needs an allowed location and remaining attempts', async ({
  app,
  page,
  platform,
}) => {
  const LOCATION = '/system/location/verify';
  const relocate = button(page, '重新定位');
  const start = async (simulate: Record<string, string> = {}, settings = {}) => {
    await app.open('AuthCenter', { simulate, settings });
    await button(page, '立即认证').tap();
  };
  /** Waits for the event. Call it before the next start of the app, which drops unsent events. */
  const expectEvent = async (result: string) => {
    const results = () =>
      platform.control
        .events()
        .filter(({ event }) => event === 'loc_check_result')
        .map(({ properties }) => `${properties?.result} ${properties?.failure_reason}`);
    await expect.poll(() => results().at(-1)).toBe(result);
  };
  await app.logIn(UNVERIFIED);

  await start({ position: 'singapore' });
  await expect(page.getByText(/暂不对您所在区域开放/)).toBeVisible();
  await expect(relocate).toHaveCount(0);
  await expectEvent('overseas gps_overseas');

  await start({ position: 'timeout' });
  await expect(page.getByText(/定位耗时过长/)).toBeVisible();
  await expectEvent('timeout timeout');

  await start({ ACCESS_FINE_LOCATION: 'denied', ACCESS_COARSE_LOCATION: 'denied' });
  await expect(page.getByText(/需要您授权定位权限/)).toBeVisible();
  await expectEvent('denied permission_denied');

  // refused without a code, then allowed
  platform.control.answerNext(LOCATION, { data: { pass: false } });
  await start();
  await expect(page.getByText(/系统定位服务不可用/)).toBeVisible();
  await expectEvent('overseas system_unavailable');
  await relocate.tap();
  await expect(page.getByText('权限申请说明')).toBeVisible();
  await expectEvent('domestic ');

  platform.control.useUpChecks(UNVERIFIED);
  const callsBefore = calls(platform, LOCATION);
  await start({}, { emulator: '' });
  await expect(page.getByText(/错误提交次数已达5次/)).toBeVisible();
  expect(calls(platform, LOCATION)).toBe(callsBefore);
  expect(openedScreens(platform)).not.toContain('UserAuthInfo');
});

test('re-authentication, when the server requires it', async ({ app, page, platform }) => {
  await app.logIn('13900139000');
  platform.control.askToConfirmIdentity('13900139000');
  platform.control.answerNext('/api/feedback/page', { code: 5144 });
  await app.open('FeedbackHistory');
  await button(page, '去认证').tap();

  await button(page, '提交').tap();
  await app.shows('本人姓名、证件号、银行卡号、银行预留手机号、手机验证码未填写');
  await page.getByLabel('本人姓名').fill('王立');
  await page.getByLabel('证件号').fill('310101199001011234');
  await choice(page, '证件类型').tap();
  await button(page, '港澳居民居住证').tap();
  await expect(page.getByLabel('证件号')).toHaveValue('');
  await page.getByLabel('证件号').fill('810000199001011234');
  await page.getByLabel('银行卡号').fill('6222 0210 0111 6245 702');
  await page.getByLabel('银行预留手机号').fill('12900139000');
  await button(page, '获取验证码').tap();
  await app.shows('请输入正确的手机号');
  await page.getByLabel('银行预留手机号').fill('13900139000');
  await button(page, '获取验证码').tap();
  await app.shows('验证码发送成功');
  await expect(page.getByText(/^\d+s 重新发送$/)).toBeVisible();
  await page.getByLabel('手机验证码').fill(platform.control.sentCode('13900139000'));

  await app.loseAnswer('/system/user/certificate/reAuth/update');
  await button(page, '提交').dblclick();
  await app.shows('提交成功');
  await expect.poll(() => page.getByText('重新认证').count()).toBe(0);
  const sent = platform.control.requests('/system/user/certificate/reAuth/update');
  expect(sent.map(({ body }) => body)).toEqual([
    expect.objectContaining({ identityType: '10', bankAccountNumber: BANK_CARD }),
  ]);
  expect(
    await platform.control.actAs('13900139000', 'GET', '/system/user/certificate/reAuth/checking'),
  ).toMatchObject({ data: 0 });
});

test('legacy order of the steps: data, photos, face', async ({ app, page, platform }) => {
  await app.logIn(UNVERIFIED);
  await app.open('StartingAuth');
  await expect(page.getByText('填写身份信息（1/3）')).toBeVisible();
  await choosePhoto(page, () => button(page, '图片识别').first().tap());
  await button(page, '确定').tap();
  await expect(page.getByLabel('本人姓名')).toHaveValue('沈一诺');
  await page.getByLabel('银行卡号').fill(BANK_CARD);
  await page.getByLabel('银行预留手机号').fill(UNVERIFIED);
  await page.getByLabel('电子邮箱').fill('shen@varnel.example');
  await page.getByLabel('邮寄地址').fill('上海市黄浦区');
  await button(page, '下一步').tap();
  await app.shows('身份信息校验通过');

  await expect(page.getByText('证件上传（2/3）')).toBeVisible();
  await afterStepChange(page);
  await button(page, '下一步').tap();
  await expect(page.getByText('请上传证件照片')).toHaveCount(1);
  await uploadSide(page, '上传国徽面');
  await button(page, '下一步').tap();

  await expect(page.getByText('人脸认证（3/3）')).toBeVisible();
  await afterStepChange(page);
  await button(page, '去认证').tap();
  await finishFaceCheck(page, '不是本人');
  await button(page, '认证失败，点击重新进行人脸认证').tap();
  await button(page, '关闭').tap({ trial: true });
  await finishFaceCheck(page, '认证通过');
  await expect(page.getByText('认证通过，可点击提交认证数据')).toBeVisible();
  expect(calls(platform, SAVE)).toBe(0);
  await button(page, '提交').tap();
  await app.shows('提交成功，请您耐心等待审核');
  expect(platform.control.requests(SAVE)[0]?.body).toMatchObject({
    name: '沈一诺',
    mailingAddress: '上海市黄浦区',
    identifyType: 0,
  });
});

test('in the legacy order, an invite code selects its organisation', async ({ app, page }) => {
  await app.logIn(NEWCOMER);
  await app.open('StartingAuth');
  const code = page.getByLabel('邀请码');
  const organisation = choice(page, '请选择流通平台企业');
  await code.fill('NOBODY00');
  await expect(page.getByText('未匹配到有效机构，请确认邀请码是否正确')).toBeVisible();
  await code.fill('SHENZHEN');
  await expect(organisation).toContainText('沃岚深圳运营中心');
  await code.fill('SHENZHE');
  await expect(organisation).not.toContainText('沃岚深圳运营中心');
  await button(page, '下一步').tap();
  await expect(page.getByText('选择流通平台企业（1/4）')).toBeVisible();
  await code.fill('SHENZHEN');
  await expect(organisation).toContainText('沃岚深圳运营中心');
  await button(page, '下一步').tap();
  await expect(page.getByText('填写身份信息（2/4）')).toBeVisible();
});
