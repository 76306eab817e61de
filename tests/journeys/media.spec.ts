import { truncate, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../journey';

const PHOTO = path.resolve('src/assets/images/common/icon.png');

/** Presses a button and selects a file in the dialog that it opens. */
const choose = async (page: Page, name: string, file: string) => {
  const opened = page.waitForEvent('filechooser');
  await page.getByRole('button', { name, exact: true }).tap();
  await (await opened).setFiles(file);
};

/** Size of a rendered image in pixels. */
const pixels = (picture: Locator) =>
  picture.evaluate(({ naturalWidth, naturalHeight }: HTMLImageElement) => [
    naturalWidth,
    naturalHeight,
  ]);

/** Blocks the main thread for 400 ms. */
const keepBusy = (page: Page) =>
  page.evaluate(() => {
    const end = performance.now() + 400;
    while (performance.now() < end);
  });

const tile = (page: Page) => page.getByRole('button', { name: '查看图片' });

test('an uploaded photo is displayed and opens full-screen', async ({ app, page, platform }) => {
  await app.logIn();
  await app.open('Gallery', { params: { section: 'Uploads' } });
  await choose(page, 'A photo', PHOTO);

  await expect(tile(page)).toBeVisible();
  await expect.poll(() => pixels(tile(page).getByRole('presentation'))).toEqual([1024, 1024]);
  expect(platform.control.requests('/system/file/stream')).toHaveLength(1);

  await tile(page).tap();
  await page.getByRole('button', { name: '关闭' }).tap();
  await expect(page.getByRole('button', { name: '关闭' })).toBeHidden();
  expect(platform.control.requests('/system/file/stream')).toHaveLength(1);
});

test('an avatar is cropped to a square and uploaded to the object storage', async ({
  app,
  page,
}) => {
  await app.logIn();
  await app.open('Gallery', { params: { section: 'Uploads' } });
  await choose(page, 'An avatar', PHOTO);
  await page.getByRole('button', { name: '确定' }).tap();
  await expect.poll(() => pixels(tile(page).getByRole('presentation'))).toEqual([300, 300]);
});

test('a rejected upload shows the reason', async ({ app, page, platform }, info) => {
  await app.logIn();
  await app.open('Gallery', { params: { section: 'Uploads' } });

  platform.control.answerNext('/system/file/upload', { code: 500, msg: '文件服务繁忙' });
  await choose(page, 'A photo', PHOTO);
  await app.shows('文件服务繁忙');
  await app.shows('图片上传失败，请稍后重试');

  await page.getByRole('button', { name: 'Any file' }).tap();
  const contract = info.outputPath('合同.pdf');
  await writeFile(contract, '');
  await truncate(contract, 10 * 1024 * 1024 + 1);
  await choose(page, '上传PDF', contract);
  await app.shows('文件大小不能超过 10MB');
  expect(platform.control.requests('/system/file/upload')).toHaveLength(1);
});

test('in a form, a failed upload can be retried and a file replaced', async ({
  app,
  page,
  platform,
}) => {
  await app.logIn();
  await app.open('Gallery', { params: { section: 'Uploads' } });
  const button = (name: string | RegExp) => page.getByRole('button', { name });

  platform.control.answerNext('/system/file/upload', { code: 500, msg: '文件服务繁忙' });
  await button('Add a file').tap();
  await choose(page, '上传图片', PHOTO);
  await button(/^重试/).tap();
  await expect(tile(page)).toHaveCount(1);
  await expect(button(/^重试/)).toHaveCount(0);

  await button('更换').tap();
  await choose(page, '上传图片', PHOTO);
  await expect.poll(() => platform.control.requests('/system/file/upload')).toHaveLength(3);
  await expect(tile(page)).toHaveCount(1);
});

test('swiping changes the image in the preview', async ({ app, page }) => {
  await app.logIn();
  await app.open('Gallery', { params: { section: 'Media' } });
  await page.getByRole('button', { name: 'Preview, from the third picture' }).tap();
  await expect(page.getByText('3 / 6')).toBeVisible();
  await app.finger.find(page.getByRole('dialog'));

  // on a busy phone, all events of the swipe arrive at once
  await Promise.all([keepBusy(page), app.finger.swipe('left', { withoutWaiting: true })]);
  await expect(page.getByText('4 / 6')).toBeVisible();
  await app.finger.swipe('right');
  await expect(page.getByText('3 / 6')).toBeVisible();
  await app.finger.swipe('right');
  await expect(page.getByText('2 / 6')).toBeVisible();
  await app.finger.swipe('up');
  await expect(page.getByText('2 / 6')).toBeVisible();

  await app.back();
  await expect(page.getByText('2 / 6')).toBeHidden();
});
