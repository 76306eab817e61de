import { chromium } from '@playwright/test';
import { findChromium } from '../chromium';

type Picture = { svg: string; width: number; height: number };

/** Renders SVG markup as PNG files with a transparent background. */
export const render = async (pictures: readonly Picture[]): Promise<Buffer[]> => {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  const files: Buffer[] = [];
  for (const { svg, width, height } of pictures) {
    await page.setViewportSize({ width, height });
    await page.setContent(
      `<style>body{margin:0}svg{display:block;width:${width}px;height:${height}px}</style>${svg}`,
    );
    files.push(await page.screenshot({ omitBackground: true }));
  }
  await browser.close();
  return files;
};
