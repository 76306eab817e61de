import { defineConfig } from '@playwright/test';

/** Separate output folders for parallel runs. Worker processes inherit the variable. */
process.env.JOURNEY_RUN ??= String(process.pid);

export default defineConfig({
  testDir: 'tests/journeys',
  outputDir: `test-results/${process.env.JOURNEY_RUN}`,
  globalSetup: './tests/prepare.ts',
  fullyParallel: true,
  // journeys spend much of their time waiting
  workers: '150%',
  // generous for busy machines; only failing journeys take this long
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
      // blocks requests to other machines
      args: ['--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE 127.0.0.1'],
    },
  },
});
