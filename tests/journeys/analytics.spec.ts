import { expect, test } from '../journey';

type Element = { $el_text?: string; attr__accessibilityLabel?: string };

test('touches are captured without secret or personal data', async ({ app, page, platform }) => {
  const touches = () =>
    platform.control
      .events()
      .filter(({ event }) => event === '$autocapture')
      .map(({ properties }) =>
        (properties?.$elements as Element[])
          .map(({ $el_text, attr__accessibilityLabel: label }) => $el_text ?? label)
          .find(Boolean),
      );

  await app.agree();
  await app.open('Gallery', { params: { section: 'Passwords' } });
  await page.getByRole('button', { name: 'One-time code' }).tap();
  const popup = page.getByRole('dialog', { name: '请输入TOTP验证码' });
  await app.press('123456');
  await popup.getByLabel('6/6').getByText('1').tap();
  await popup.getByRole('button', { name: '确定' }).tap();
  await expect(popup).toBeHidden();

  await page.getByRole('button', { name: 'Transfer password' }).tap();
  await app.press('123456');
  await app.shows('流转成功');
  await page.getByText('Sent: 123456').tap();

  await expect.poll(touches).toEqual(['One-time code', 'Transfer password', 'Sent: …']);
});
