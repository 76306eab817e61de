import { expect, test } from '../journey';

test('a birth date can be selected by decade, and a range of days selected and cleared', async ({
  app,
  page,
}) => {
  await app.open('Gallery', { params: { section: 'Calendars' } });
  const sheet = page.getByRole('dialog', { name: '日期选择' });
  const tap = (name: string) => sheet.getByRole('button', { name, exact: true }).tap();
  const expectSelected = (text: string) =>
    expect(page.getByText(`Handed out: ${text}`)).toBeVisible();

  await page.getByRole('button', { name: 'Birth date' }).tap();
  for (const name of ['1980 - 1989', '1988', '三月', '1988年 二月', '1988-02-29', '确认']) {
    await tap(name);
  }
  await expect(sheet).toBeHidden();
  await expectSelected('"1988-02-29"');

  await page.getByRole('button', { name: 'Range' }).tap();
  const shown = await sheet.getByRole('button', { name: /-20$/ }).getAttribute('aria-label');
  const month = shown?.slice(0, 7);
  await tap(`${month}-20`);
  await expect(sheet.getByRole('button', { name: '确认' })).toBeDisabled();
  await tap(`${month}-11`);
  await tap(`${month}-17`);
  await tap('确认');
  await expectSelected(`["${month}-11 00:00:00","${month}-17 23:59:59"]`);

  await page.getByRole('button', { name: 'Range' }).tap();
  await expect(sheet.getByText('结束')).toBeVisible();
  await tap('清除');
  await expectSelected('cleared');
  await page.getByRole('button', { name: 'Range' }).tap();
  await expect(sheet.getByText('结束')).toBeHidden();
  await app.back();
  await expect(sheet).toBeHidden();
});
