import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { expect, test } from '../journey';

const gameOf = (page: Page) => page.frameLocator('iframe');

/** Time until the app has detected the Unity engine and reports it. */
const LOADED_MS = 6000;

/** Time after a launch during which taps are ignored. */
const COOLDOWN_MS = 600;

/** Duration of a round. */
const ROUND_MS = 31_000;

const enterGame = async (page: Page) => {
  await expect(gameOf(page).getByRole('button', { name: '开始对局' })).toBeVisible();
  await page.clock.runFor(LOADED_MS);
  await expect(page.getByText('Unity WebGL Demo已加载完成！')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
};

/** Number of distinct colours in an image. A view that failed to render has one or two. */
const countColours = async (page: Page, file: string) => {
  const picture = (await readFile(file)).toString('base64');
  return page.evaluate(async data => {
    const response = await fetch(`data:image/png;base64,${data}`);
    const image = await createImageBitmap(await response.blob());
    const context = new OffscreenCanvas(image.width, image.height).getContext('2d');
    context?.drawImage(image, 0, 0);
    const pixels = context?.getImageData(0, 0, image.width, image.height).data.buffer;
    return new Set(new Uint32Array(pixels ?? new ArrayBuffer())).size;
  }, picture);
};

/** Account that has not checked in to the event. */
const NEW_PLAYER = '13900139000';

test('a game with check-in opens only after the user has checked in', async ({
  app,
  page,
  platform,
}) => {
  await page.clock.install();
  await app.logIn(NEW_PLAYER);
  await app.open('GameList');
  await page.getByRole('button', { name: '重新加载' }).tap();
  const game = page.getByRole('button', { name: '雎岙' });

  // a long press starts dragging and does not open the game
  await app.finger.longPress(game);
  expect(platform.control.requests('/app/user/activityId')).toHaveLength(0);

  await game.dblclick();
  await expect(page.getByText('您暂无「雎岙」游戏的体验权限，请联系管理员')).toBeVisible();
  expect(platform.control.requests('/app/user/activityId')).toHaveLength(1);
  await page.getByRole('button', { name: '知道了' }).tap();

  const { data } = await platform.control.actAs(NEW_PLAYER, 'GET', '/app/user/activityId');
  await platform.control.actAs(
    NEW_PLAYER,
    'GET',
    `/app/user/registration?activityId=${data}&isQuery=false`,
  );
  await page.clock.runFor(COOLDOWN_MS);
  await game.tap();
  await enterGame(page);
  await page.getByRole('button', { name: '关闭' }).tap();
  await expect(page.getByText('常用的工具')).toBeVisible();
});

test('an item is bought with biometric verification and paid in QEL', async ({
  app,
  page,
  platform,
}) => {
  await page.clock.install();
  await app.logIn();
  await app.open('UnityWebGL', { simulate: { biometrics: 'passed' } });
  await enterGame(page);
  const game = gameOf(page);
  await game.getByRole('button', { name: '道具商店' }).tap();
  await game.getByRole('button', { name: '购买 护盾' }).tap();
  await expect(game.getByText('购买失败: 密码错误')).toBeVisible();

  await game.getByLabel('流转密码').fill('123456');
  await game.getByRole('button', { name: '购买 护盾' }).tap();
  await expect(game.getByText('护盾 · 已放入背包')).toBeVisible();
  expect(platform.control.requests('/game/item/purchase').at(-1)?.body).toEqual({
    currency: 'QEL',
    itemId: '503',
    projectId: '1',
    payPassword: '123456',
    quantity: 1,
  });

  platform.control.deliverItems(false);
  await game.getByRole('button', { name: '购买 护盾' }).tap();
  await expect(game.getByText('购买失败: 购买失败')).toBeVisible();
});

test('after a purchase without a response, the user is asked before buying again', async ({
  app,
  page,
  platform,
}) => {
  const path = '/game/item/purchase';
  await page.clock.install();
  await app.logIn();
  await app.open('UnityWebGL', { simulate: { biometrics: 'passed' } });
  await enterGame(page);
  const game = gameOf(page);
  await game.getByRole('button', { name: '道具商店' }).tap();
  await game.getByLabel('流转密码').fill('123456');
  const buy = game.getByRole('button', { name: '购买 护盾' });
  const question = page.getByRole('alertdialog');
  await app.loseAnswer(path);
  await buy.tap();
  await expect(game.getByText('可能已经成功，请先查看记录')).toBeVisible();
  await buy.tap();
  await expect(question.getByText(/之前的提交可能已成功/)).toBeVisible();
  await question.getByRole('button', { name: '取消' }).tap();
  await expect(game.getByText('购买失败: 本次未提交')).toBeVisible();
  expect(platform.control.requests(path)).toHaveLength(1);

  await buy.tap();
  await question.getByRole('button', { name: '仍要提交' }).tap();
  await expect(game.getByText('护盾 · 已放入背包')).toBeVisible();
  expect(platform.control.requests(path)).toHaveLength(2);
});

test('a finished round is listed in the records', async ({ app, page }) => {
  await page.clock.install();
  await app.logIn();
  await app.open('UnityWebGL');
  await enterGame(page);
  const game = gameOf(page);
  await game.getByRole('button', { name: '开始对局' }).tap();
  await game.getByRole('button', { name: '买入' }).tap();
  await game.getByRole('button', { name: '卖出' }).tap();
  await page.clock.runFor(ROUND_MS);
  await expect(game.getByRole('button', { name: '再来一局' })).toBeVisible();

  await app.open('ParticipationRecords');
  await page.getByRole('button', { name: /雎岙.*第64轮/ }).tap();
  await page.getByRole('tab', { name: '指标明细' }).tap();
  await expect(page.getByText(/^R64 · .* · 7项指标$/)).toBeVisible();
});

test('games can take screenshots; links, exit and clearing the cache need a confirmation', async ({
  app,
  page,
}) => {
  await page.clock.install();
  await app.logIn();
  await app.open('UnityWebGL', { params: { clearCacheOnOpen: true } });
  await expect(page.getByText('是否确认清除缓存并重新加载游戏？')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).tap();
  await enterGame(page);
  const game = gameOf(page);
  await game.getByRole('button', { name: '更多功能' }).tap();

  const download = page.waitForEvent('download');
  await game.getByRole('button', { name: '181 screenshot' }).tap();
  expect((await download).suggestedFilename()).toMatch(/^varnel-\d+\.png$/);
  expect(await countColours(page, await (await download).path())).toBeGreaterThan(20);
  await expect(game.getByText('← 181 {"success":true}')).toBeVisible();

  await game.getByRole('button', { name: '182 browser' }).tap();
  await expect(page.getByText('在外部浏览器中打开 www.varnel.example')).toBeVisible();
  await page.context().route('https://www.varnel.example/**', route => route.fulfill({ body: '' }));
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '确定' }).tap();
  await (await opened).waitForURL('https://www.varnel.example/help');
  await expect(game.getByText('← 182 {"status":true}')).toBeVisible();

  await game.getByRole('button', { name: '108 exit' }).tap();
  await expect(page.getByText('确定要退出游戏吗？')).toBeVisible();
  // a message from the game does not replace the question
  await game.getByRole('button', { name: 'hello' }).dispatchEvent('click');
  await expect(page.getByText('Unity问候')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).last().tap();
  await expect(page.getByText('Unity问候')).toBeHidden();
  await page.getByRole('button', { name: '取消' }).tap();
  await page.getByRole('button', { name: '更多' }).tap();
  const sheet = page.getByRole('dialog', { name: '游戏页面' });
  await expect(sheet).toBeVisible();
  await app.back();
  await expect(sheet).toBeHidden();
  await page.getByRole('button', { name: '更多' }).tap();
  await page.getByRole('button', { name: '清除缓存' }).tap();
  await page.getByRole('button', { name: '确认' }).tap();
  await app.shows('正在清除缓存...');
  await page.clock.runFor(2000);
  await expect(game.getByRole('button', { name: '开始对局' })).toBeVisible();
});
