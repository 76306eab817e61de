import type { pageAddress as PageAddress } from './page-address';

const GAME = 'https://game.example';

test.each([
  ['prod', { gzip: true, brotli: true }, undefined, 'brotli'],
  ['preprod', { gzip: true, brotli: false }, undefined, 'gzip'],
  ['qvstage', { gzip: false, brotli: false }, '', 'none'],
  ['prod', null, undefined, 'none'],
  ['singapore', { gzip: true, brotli: true }, undefined, 'gzip'],
  ['prod', { gzip: true, brotli: true }, `${GAME}/other/`, undefined],
])('%s, device support %j, external URL %p', (environment, support, externalUrl, build) => {
  jest.resetModules();
  jest.doMock('@/core/environments', () => ({
    APP_ENV: environment,
    GAME_WEBVIEW_URL: `${GAME}/pellorun_gzip/`,
  }));
  const { pageAddress } = require('./page-address') as { pageAddress: typeof PageAddress };
  expect(pageAddress(externalUrl, support)).toBe(
    build ? `${GAME}/pellorun_${build}/` : externalUrl,
  );
});
