import type { Locator, Page } from '@playwright/test';
import { expect, test, type App } from '../journey';

const ROW = /No\. \d+ /;

const open = async (app: App, page: Page, name: string, section = 'Lists') => {
  await app.open('Gallery', { params: { section } });
  await page.getByRole('button', { name, exact: true }).tap();
  return page.getByRole('region', { name, exact: true });
};

/** Whether a matching element is currently visible on the screen. */
const isInView = (wanted: Locator) =>
  wanted.evaluateAll(found =>
    found
      .map(element => element.getBoundingClientRect())
      .some(({ top, bottom }) => bottom > 0 && top < innerHeight),
  );

/**
 * Scrolls a list down until it shows a text. `rest` is the time in milliseconds that the finger stays down after each
 * swipe, which prevents the list from scrolling past the text.
 */
const scrollTo = async (app: App, list: Locator, text: string | RegExp, rest = 0) => {
  const wanted = list.getByText(text);
  const scrollOn = async () => {
    if (await isInView(wanted)) return true;
    await app.finger.swipe('up', { on: list, distance: 300, duration: 100, rest });
    return false;
  };
  await expect.poll(scrollOn, { intervals: [0], timeout: 120_000 }).toBe(true);
};

test('a list can be refreshed and scrolled to its end', async ({ app, page }) => {
  const list = await open(app, page, 'many pages');
  await expect(list.getByText(ROW).first()).toBeVisible();
  await app.finger.pull(list, {
    meanwhile: () => expect(list.getByText('松手刷新')).toBeVisible(),
  });
  await app.shows('正在刷新...');
  await app.shows('刷新成功');
  await expect(list.getByText('刷新成功')).toBeHidden();

  await scrollTo(app, list, '没有更多数据了');
  await expect(list.getByText(/No\. 1 /)).toBeInViewport();
});

test('the state of a row is kept with its record while other rows reuse its view', async ({
  app,
  page,
}) => {
  const list = await open(app, page, 'rows that remember');
  await list.getByRole('button', { name: 'Note on No. 44', exact: true }).tap();
  await list.getByPlaceholder('Note').fill('Rent');

  await scrollTo(app, list, /No\. 30 /, 100);
  await expect(list.getByPlaceholder('Note')).toHaveCount(0);
  await expect(async () => {
    await app.finger.swipe('down', { on: list, distance: 400, duration: 100 });
    await expect(list.getByPlaceholder('Note')).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [0] });
  await expect(list.getByPlaceholder('Note')).toHaveValue('Rent');
});

test('a failed refresh keeps the rows, and offers to reload them', async ({ app, page }) => {
  const list = await open(app, page, 'failed refresh');
  await expect(list.getByText(ROW).first()).toBeVisible();
  await app.finger.pull(list);
  await app.shows('正在刷新...');
  await expect(list.getByText('正在刷新...')).toBeHidden();
  await expect(list.getByText('刷新成功')).toBeHidden();
  await expect(list.getByText(/No\. 45 /)).toBeInViewport();
  await expect(list.getByText('数据加载失败')).toBeVisible();
  await list.getByRole('link', { name: '重新加载' }).tap();
  await app.shows('刷新成功');
  await expect(list.getByText('数据加载失败')).toBeHidden();
});

test('a failed next page is loaded when the user reaches the end again', async ({ app, page }) => {
  const list = await open(app, page, 'failed next page');
  await scrollTo(app, list, /No\. 26 /, 100);
  await expect(list.getByRole('progressbar')).toBeHidden();
  await expect(list.getByText('没有更多数据了')).toBeHidden();
  await scrollTo(app, list, /No\. 1 /);
});

test('a failed list shows the error and can be reloaded', async ({ app, page }) => {
  const list = await open(app, page, 'failed first load');
  await expect(list.getByText('服务器错误，请稍后重试')).toBeVisible();
  await list.getByRole('button', { name: '重新加载' }).tap();
  await expect(list.getByText(ROW)).toHaveCount(3);
});

test('cards in columns are tall enough for their titles', async ({ app, page }) => {
  const list = await open(app, page, 'cards', 'Masonry');
  const below = list.getByText('林晓雨').or(list.getByText('M. Okonkwo'));
  await expect(below.first()).toBeInViewport({ ratio: 1 });
  await expect(below.nth(1)).toBeInViewport({ ratio: 1 });

  await app.finger.pull(list);
  await app.shows('刷新成功');
  await scrollTo(app, list, '没有更多数据了');
});

test('a list with its own data loads more at its end and is reset by a refresh', async ({
  app,
  page,
}) => {
  const list = await open(app, page, 'held', 'Waterfalls');
  await scrollTo(app, list, 'Last: No. 1');
  await expect(async () => {
    await app.finger.swipe('down', { on: list, distance: 500, duration: 80 });
    await expect(list.getByText(/No\. 100 /)).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [0] });
  await app.finger.pull(list);
  await expect(list.getByRole('progressbar')).toBeVisible();
  await expect(list.getByText('Last: No. 81')).toBeAttached();
});
