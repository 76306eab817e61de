import { expect, test } from '../journey';

test('tabs and cards of the help centre stay in sync, and a category offers its tools', async ({
  app,
  page,
}) => {
  await app.logIn();
  await app.open('FrequentlyAskedQuestions', { language: 'en' });
  const tab = (name: string) => page.getByRole('tab', { name });
  await expect(tab('Account and login')).toHaveAttribute('aria-selected', 'true');

  // the card cannot scroll to the top, but its tab stays selected
  await tab('The app').tap();
  await expect(page.getByText('How do I get important notices?')).toBeInViewport();
  await expect(tab('The app')).toHaveAttribute('aria-selected', 'true');
  await app.finger.swipe('down', { distance: 200 });
  await expect(tab('The app')).toHaveAttribute('aria-selected', 'false');

  await page.getByRole('button', { name: 'Show all' }).tap();
  await tab('Transfers and withdrawals').tap();
  await page.getByRole('button', { name: 'Transfers and withdrawals' }).tap();
  await page.getByRole('button', { name: 'Transfer password', exact: true }).tap();
  await expect(page.getByRole('button', { name: 'Reset Transfer Password' })).toBeVisible();
});

test('a failed check for a migration is not reported as "none"', async ({
  app,
  page,
  platform,
}) => {
  const tools = [{ toolCode: 'user_migration', name: 'Migration' }];
  await app.logIn();
  await app.open('FaqCategoryDetail', {
    params: { bigTagId: 1, title: 'Account', tools },
    language: 'en',
  });
  const tool = page.getByRole('button', { name: 'Migration' });
  await expect(tool).toBeVisible();
  platform.control.answerNext('/app/user/info', { code: 500, msg: 'Busy' });
  await tool.tap();
  await app.shows('Busy');
  await tool.tap();
  await app.shows('There is no pending account migration');
});

test('an article has a table of contents and accepts one vote', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('FaqArticleDetail', { params: { articleId: 101 }, language: 'en' });
  await page.getByRole('button', { name: 'Contents' }).tap();
  const panel = page.getByRole('button', { name: 'Still nothing' });
  await panel.tap();
  await expect(panel).toBeHidden();

  platform.control.answerNext('/help/article/like', { status: 503 });
  await page.getByRole('button', { name: 'Not helpful' }).tap();
  await expect.poll(() => platform.control.requests('/help/article/like')).toHaveLength(1);
  await page.getByRole('button', { name: 'Helpful', exact: true }).tap();
  await expect(page.getByText('Was this article helpful?')).toBeHidden();
  expect(platform.control.requests('/help/article/like').at(-1)?.body).toEqual({
    articleId: 101,
    status: 1,
  });

  // a related article replaces this one
  await page.getByText('1.How do I change my login phone?').tap();
  await expect(page.getByText('The old number is gone')).toBeVisible();
});

test('only the latest search counts, and without results popular articles are suggested', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('FaqSearch', { language: 'en' });
  const field = page.getByRole('textbox');
  platform.control.answerNext('/help/article/search', { hold: true });
  await field.fill('invoice');
  await field.press('Enter');
  await expect.poll(() => platform.control.requests('/help/article/search')).toHaveLength(1);
  await field.fill('unicorn');
  await field.press('Enter');
  await expect(page.getByText('Popular topics')).toBeVisible();
  platform.control.release('/help/article/search');
  await expect(page.getByText('How do I get an invoice?')).toBeHidden();

  await field.fill('authenticator');
  await field.press('Enter');
  await page.getByText('What is a one-time code?').tap();
  await expect(page.getByText('Switch it on')).toBeVisible();
});
