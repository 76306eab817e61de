import { expect, test } from '../journey';

test('feedback with a screenshot is sent once, listed, and answered', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Feedback');
  await page.getByRole('button', { name: '提交反馈' }).tap();
  await app.shows('请输入问题描述');
  expect(platform.control.requests('/api/feedback/submit')).toHaveLength(0);

  await page.getByRole('button', { name: '优化建议' }).tap();
  await page.getByLabel('问题描述').fill('希望支持导出账单');
  await expect(page.getByText('8/500')).toBeVisible();
  await page.getByRole('button', { name: '添加截图/视频' }).tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '上传图片' }).tap();
  await (await chooser).setFiles('src/assets/images/common/icon-mark.png');
  await expect(page.getByRole('button', { name: '查看图片' })).toBeVisible();

  // a failed upload is discarded together with its form
  platform.control.answerNext('/system/file/upload', { code: 500, msg: '文件服务繁忙' });
  await page.getByRole('button', { name: '添加截图/视频' }).tap();
  const another = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '上传图片' }).tap();
  await (await another).setFiles('src/assets/images/common/icon-mark.png');
  await expect(page.getByRole('button', { name: /^重试/ })).toBeVisible();

  platform.control.answerNext('/api/feedback/submit', { hold: true });
  const submit = page.getByRole('button', { name: '提交反馈' });
  await submit.dblclick();
  platform.control.release('/api/feedback/submit');
  await expect(page.getByText(/反馈编号：FB\d+/)).toBeVisible();
  const sent = platform.control.requests('/api/feedback/submit');
  expect(sent).toHaveLength(1);
  expect(sent[0]?.body).toMatchObject({
    feedbackType: 4,
    images: expect.stringMatching(/^http[^,]+$/),
    phoneModel: 'Google(Pixel 9)',
    networkStatus: 'wifi',
  });

  await page.getByRole('button', { name: '查看反馈记录' }).tap();
  await page.getByText('希望支持导出账单').tap();
  await expect(page.getByText('正在处理中...')).toBeVisible();
  platform.control.answerFeedback('已排入下个版本');
  await app.back();
  await page.getByText('希望支持导出账单').tap();
  await expect(page.getByText('已排入下个版本')).toBeVisible();

  await app.back();
  await page.getByRole('link', { name: '继续反馈' }).tap();
  await expect(page.getByLabel('问题描述')).toHaveValue('');
  await expect(page.getByRole('button', { name: /^重试/ })).toBeHidden();
});

test('failed requests show an error and can be retried', async ({ app, page, platform }) => {
  await app.logIn('13900139000');
  platform.control.answerNext('/api/feedback/detail/*', { status: 503 });
  await app.open('FeedbackDetail', { params: { id: '7' }, language: 'en' });
  await expect(page.getByText('Failed to load data')).toBeVisible();
  await page.getByRole('button', { name: 'Reload' }).tap();
  await expect.poll(() => platform.control.requests('/api/feedback/detail/7')).toHaveLength(2);

  await app.open('FeedbackHistory', { language: 'en' });
  await expect(page.getByText('No feedback records')).toBeVisible();

  platform.control.answerNext('/system/dict/getDictDetailByDictCode', { status: 503 });
  await app.open('Feedback', { language: 'en' });
  await page.getByRole('link', { name: 'Reload' }).tap();
  await expect(page.getByRole('button', { name: 'Suggestion' })).toBeVisible();
  await expect(page.getByRole('link', { name: 'Reload' })).toBeHidden();
});

test('after feedback with a lost response, the next one needs a confirmation', async ({
  app,
  page,
  platform,
}) => {
  const path = '/api/feedback/submit';
  await app.logIn();
  await app.open('Feedback');
  const submit = page.getByRole('button', { name: '提交反馈' });
  await page.getByLabel('问题描述').fill('图表不动');
  await app.loseAnswer(path);
  await submit.tap();
  await app.shows('可能已经成功，请先查看记录');
  await page.getByLabel('问题描述').fill('图表不动了');
  await submit.tap();
  await page.getByRole('button', { name: '仍要提交' }).tap();
  await expect(page.getByText(/反馈编号：FB\d+/)).toBeVisible();
  expect(platform.control.requests(path).map(({ body }) => body)).toMatchObject([
    { content: '图表不动' },
    { content: '图表不动了' },
  ]);
});
