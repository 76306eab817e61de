import { defineConfig } from '@playwright/test';

/** Runs side by side keep what they leave apart. The workers inherit the name. */
process.env.JOURNEY_RUN ??= String(process.pid);

export default defineConfig({
  testDir: 'tests/journeys',
  outputDir: `test-results/${process.env.JOURNEY_RUN}`,
  globalSetup: './tests/prepare.ts',
  fullyParallel: true,
  // journeys wait about as long as they compute
  workers: '150%',
  // only what fails ever waits as long; a busy machine may need it
  timeout: 180_000,
  expect: { timeout: 30_000 },
  forbidOnly: Boolean(process.env.CI),
  reporter: [['list']],
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM,
      // nothing outside this machine is asked
      args: ['--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE 127.0.0.1'],
    },
  },
});
