import Constants from 'expo-constants';
import { system } from '@/device/system';
import { checkStaticBrotliSupport } from './brotli-support';

jest.mock('@/device/system', () => ({ system: {} }));

const chrome = (version: string) => `Mozilla/5.0 (Linux; Android 15; wv) Chrome/${version} Safari`;

test.each([
  ['ios', '10.3.4', '', false],
  ['ios', '11.0', '', true],
  ['android', '15', chrome('118.0.1'), false],
  ['android', '15', chrome('119.0.1'), true],
  ['android', '15', 'Mozilla/5.0 Gecko', false],
  ['android', '15', new Error('no web view'), false],
] as const)('%s %s with %s: %s', async (os, systemVersion, agent, expected) => {
  Object.assign(system, { os, systemVersion });
  Constants.getWebViewUserAgentAsync = async () => {
    if (agent instanceof Error) throw agent;
    return agent;
  };
  expect(await checkStaticBrotliSupport()).toBe(expected);
});
