import { expect, test } from '../journey';

test('the app starts and shows its name', async ({ app, page }) => {
  await app.open();
  await expect(page.getByText('沃岚')).toBeVisible();
});
