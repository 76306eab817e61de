import { expect, test } from '../journey';

test('a migration is declined, then accepted', async ({ app, page, platform }) => {
  await app.logIn();
  platform.control.offerMigration();
  const { data } = await platform.control.actAs('13800138000', 'GET', '/app/user/info');
  const { userMigrationVO } = data as { userMigrationVO: Record<string, string> };
  const { latestMigrationId = '', responseDeadline = '' } = userMigrationVO;
  const params = { latestMigrationId, responseDeadline };
  const sent = () => platform.control.requests('/migration/user/confirm').map(({ body }) => body);

  await app.open('UserMigration', { params });
  await expect(page.getByText(`请在 ${responseDeadline} 前`)).toBeVisible();
  const submit = page.getByRole('button', { name: '提交选择' });
  await expect(submit).toBeDisabled();
  await page.getByRole('radio', { name: /^留在原机构/ }).tap();
  await submit.tap();
  await page.getByRole('button', { name: '取消' }).tap();
  await expect(page.getByRole('radio', { checked: true })).toHaveText(/^留在原机构/);
  await submit.tap();
  platform.control.answerNext('/migration/user/confirm', { status: 503 });
  await page.getByRole('button', { name: '留在原机构' }).tap();
  await expect.poll(sent).toEqual([{ id: latestMigrationId, status: 0 }]);

  await page.getByRole('radio', { name: /^跟随迁移/ }).tap();
  await submit.tap();
  await page.getByRole('button', { name: '确认迁移' }).tap();
  await app.shows('操作成功');
  expect(sent().at(-1)).toEqual({ id: latestMigrationId, status: 1 });
});

test('a new nickname and a new avatar are submitted for review', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('EditPage');
  await page.getByRole('button', { name: /^昵称/ }).tap();
  const save = page.getByRole('button', { name: '保存' });
  const field = page.getByLabel('昵称');
  await expect(field).toHaveValue('陈晓岚');
  await expect(save).toBeDisabled();
  await field.fill('');
  await save.tap();
  await app.shows('请输入昵称');
  await field.fill('晓岚');
  await save.tap();
  await app.shows('新昵称已提交，待审核');
  await expect(page.getByRole('button', { name: /^昵称/ })).toContainText('陈晓岚');

  await page.getByRole('button', { name: '头像' }).tap();
  await page.getByRole('button', { name: '继续' }).tap();
  await page.getByRole('button', { name: '编辑' }).tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '从相册选择' }).tap();
  await (await chooser).setFiles('src/assets/images/common/icon-mark.png');
  await page.getByRole('button', { name: '确定' }).tap();
  await app.shows('头像上传成功，待审核');
  const [nickname, avatar] = platform.control.requests('/app/user/update/profile');
  expect(nickname?.body).toEqual({ id: expect.any(String), nickname: '晓岚' });
  expect(avatar?.body).toEqual({ id: expect.any(String), avatar: expect.stringMatching(/^http/) });
});

test('invite code and link can be copied; invitees are listed and filtered by date', async ({
  app,
  page,
  platform,
}) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  platform.control.acceptInvitation('13612345678');
  await app.logIn();
  await app.open('InvitationCode');
  const copy = page.getByRole('button', { name: '复制' });
  await copy.first().tap();
  await expect.poll(copied).toBe('CHENXL88');
  await copy.last().tap();
  await expect.poll(copied).toMatch(/#\/auth\/register\?inviteCode=CHENXL88$/);

  await expect(page.getByText('最近邀请 (35 人)')).toBeVisible();
  await expect(page.getByText('(136****5678)')).toBeVisible();
  platform.control.answerNext('/system/user/page/invite', { status: 503 });
  await page.getByText('点击加载下一页').tap();
  await expect(page.getByText('点击加载下一页')).toBeVisible();
  await page.getByText('点击加载下一页').tap();
  await expect(page.getByText('已加载全部邀请记录')).toBeVisible();
  const requests = platform.control.requests('/system/user/page/invite');
  expect(requests.map(({ body }) => (body as { current: number }).current)).toEqual([1, 2, 2]);

  await page.getByRole('button', { name: '日期选择' }).tap();
  const sheet = page.getByRole('dialog', { name: '日期选择' });
  const date = await page.evaluate(() => new Date().toLocaleDateString('sv'));
  const today = sheet.getByRole('button', { name: date });
  await today.tap();
  await today.tap();
  await sheet.getByRole('button', { name: '确认' }).tap();
  await expect(page.getByText(/最近邀请 \([12] 人\)/)).toBeVisible();
  await expect(page.getByText('已加载全部邀请记录')).toBeHidden();
  await page.getByRole('button', { name: '日期选择' }).tap();
  await sheet.getByRole('button', { name: '清除' }).tap();
  await expect(page.getByText('最近邀请 (35 人)')).toBeVisible();
});

test('the legacy settings revert a change that could not be saved', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('UserSettings');
  const search = page.getByPlaceholder('搜索设置');
  await search.fill('totp');
  await expect(page.getByRole('button', { name: 'TOTP两步认证' })).toBeVisible();
  await expect(page.getByText('修改登录密码')).toBeHidden();
  await search.fill('');

  await page.getByRole('tab', { name: '流通设置' }).tap();
  const cancelPrompt = page.getByRole('switch', { name: '撤销订单' });
  platform.control.answerNext('/order/preference/save', { status: 503 });
  await cancelPrompt.tap();
  await app.shows('正在保存...');
  await expect(page.getByText('正在保存...')).toBeHidden();
  await expect(cancelPrompt).toBeChecked();
  await cancelPrompt.tap();
  await app.shows('设置保存成功');
  await expect(cancelPrompt).not.toBeChecked();
  const saved = platform.control.requests('/order/preference/save').at(-1);
  expect(saved?.body).toMatchObject({ cancelAllPrompt: 2, limitPrompt: 1 });
});
