import { expect, test } from '../journey';

test('only the latest search counts in both lists, and a found user can be followed', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Search', { language: 'en' });
  const field = page.getByRole('textbox');
  await expect(page.getByText('Trend Topics')).toBeVisible();
  await page.getByRole('button', { name: 'Search' }).tap();
  await app.shows('Please enter keywords');

  const articles = '/community/article/pageInfo';
  platform.control.answerNext(articles, { hold: true });
  await field.fill('Notes');
  await field.press('Enter');
  await field.fill('one small');
  await field.press('Enter');
  const card = page.getByRole('button', { name: 'A week with one small model' });
  await expect(card).toBeVisible();
  platform.control.release(articles);
  await expect(page.getByText('Notes from the Singapore meetup')).toBeHidden();

  // a swipe that starts on a card switches the tab and does not open the card
  const content = page.getByRole('tab', { name: 'Content', selected: true });
  await app.finger.swipe('left', { on: card, distance: 160 });
  await expect(content).toBeHidden();
  await app.finger.swipe('right');
  await expect(content).toBeVisible();

  const users = '/system/user/pageInfoForFollow';
  platform.control.answerNext(users, { hold: true });
  await field.fill('Lin');
  await field.press('Enter');
  await expect.poll(() => platform.control.requests(users)).toHaveLength(2);
  await page.getByRole('tab', { name: 'Users' }).tap();
  await field.fill('Tan');
  await field.press('Enter');
  const found = page.getByRole('button', { name: 'Tan Mei Ling' });
  await expect(found).toBeVisible();
  const late = page.waitForResponse(/pageInfoForFollow/);
  platform.control.release(users);
  await (await late).finished();
  await expect(page.getByRole('button', { name: 'Lin Yue' })).toBeHidden();
  await page.getByRole('button', { name: '+ Follow', exact: true }).tap();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Confirm' }).tap();
  await expect(page.getByRole('button', { name: 'Following' })).toBeVisible();
  await found.tap();
  await expect
    .poll(() => platform.control.requests('/community/user-follow/follow'))
    .toHaveLength(1);
});

test('users load page by page, and a failed page is retried', async ({ app, page, platform }) => {
  const path = '/system/user/pageInfoForFollow';
  const answer = (from: number, to: number) => {
    const records = Array.from({ length: to - from + 1 }, (_, place) => ({
      userId: `${from + place}`,
      nickname: `Person ${from + place}`,
      follow: false,
    }));
    platform.control.answerNext(path, { data: { records, pages: 2 } });
  };
  answer(1, 10);
  platform.control.answerNext(path, { status: 503, hold: true });
  answer(11, 13);

  await app.logIn();
  await app.open('Search', { language: 'en' });
  const field = page.getByRole('textbox');
  await field.fill('Person');
  await field.press('Enter');
  await page.getByRole('tab', { name: 'Users' }).tap();
  await expect(page.getByText('Person 1', { exact: true })).toBeVisible();
  // waits for the slide-in animation of the list
  const row = page.getByRole('button', { name: 'Person 5', exact: true });
  // the list must not move after the failure, which would already retry the page
  await app.finger.swipe('up', { on: row, distance: 500, rest: 100 });
  platform.control.release(path);
  await expect(page.getByText('Loading failed, please try again')).toBeVisible();
  await app.finger.swipe('down', { distance: 200 });
  await app.finger.swipe('up', { distance: 500 });
  await expect(page.getByText('No more data')).toBeAttached();
  await expect(page.getByText('Person 13')).toBeAttached();
  const requested = platform.control.requests(path).map(({ body }) => body);
  expect(requested).toEqual([1, 2, 2].map(current => ({ current, size: 10, nickname: 'Person' })));
});

test('the preference page reopens until a preference is selected', async ({ app, page }) => {
  await app.logIn();
  const settings = { state: { isAgreePrivacy: true, appPreference: null }, version: 0 };
  await app.store({ 'user-settings-storage': JSON.stringify(settings) });
  await app.open();
  await expect(page.getByText('快乐')).toBeVisible();
  await app.finger.swipe('left');
  await page
    .getByRole('button', { name: /脑洞大开的趣味工具/ })
    .first()
    .tap();
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
  await app.open();
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
});
