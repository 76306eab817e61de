import { expect, test } from '../journey';

test('a wheel picker works by touch, mouse wheel and keyboard, and changes the value on confirmation', async ({
  app,
  page,
}) => {
  await app.open('Gallery', { params: { section: 'Blocks' } });
  await page.getByRole('button', { name: '2026-5' }).tap();
  const month = page.getByRole('slider', { name: '月' });
  const { middle } = await app.finger.find(month);
  await app.finger.drag(middle, { x: middle.x, y: middle.y - 80 }, { rest: 200 });
  await expect(month).toHaveAttribute('aria-valuetext', '7月');
  await month.hover();
  await page.mouse.wheel(0, 100);
  await expect(month).toHaveAttribute('aria-valuetext', '8月');
  await month.press('ArrowUp');
  await page.getByRole('link', { name: '取消' }).tap();
  await page.getByRole('button', { name: '2026-5' }).tap();
  await page.getByRole('slider', { name: '年' }).press('ArrowUp');
  await page.getByRole('link', { name: '确定' }).tap();
  await expect(page.getByRole('button', { name: '2025-5' })).toBeVisible();
});

test('a carousel moves by one card per swipe, and wraps around', async ({ app, page }) => {
  await app.open('Gallery', { params: { section: 'Blocks' } });
  await app.finger.swipe('left', { on: page.getByText('Card 1', { exact: true }) });
  await expect(page.getByText('Card 2 is on show')).toBeVisible();
  await app.finger.swipe('right', { on: page.getByText('Card 2', { exact: true }) });
  await expect(page.getByText('Card 1 is on show')).toBeVisible();
  await app.finger.swipe('right', { on: page.getByText('Card 1', { exact: true }) });
  await expect(page.getByText('Card 4 is on show')).toBeVisible();
});
