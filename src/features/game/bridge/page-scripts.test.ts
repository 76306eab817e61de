/*
 * Runs the injected scripts against simulated page globals and a fake clock, then checks what
 * reaches the engine and what is posted to the app. The scripts act only from timers, so a test
 * has to advance the clock after `run` before it can expect anything.
 */
import { base64ToUtf8, utf8ToBase64 } from './base64';
import { LOAD_MONITOR, sendScript } from './page-scripts';

/** Simulates the globals of a game page. The engine may be added later. */
const openPage = (engine?: object) => {
  const posted: { action: string; message: string }[] = [];
  const page = {
    window: {
      ReactNativeWebView: { postMessage: (text: string) => posted.push(JSON.parse(text)) },
    },
    document: { readyState: 'complete' },
    unityInstance: undefined,
    gameInstance: undefined,
    Module: { unityInstance: engine },
  };
  // The globals become function parameters, which shadow real ones of the same name. The engine is
  // passed by reference, so a test can still add `SendMessage` to it after the script has started.
  const run = (script: string) =>
    new Function(...Object.keys(page), script)(...Object.values(page));
  return { page, posted, run };
};

beforeEach(() => jest.useFakeTimers());

test('special characters and long texts arrive unchanged', () => {
  const text = '{"message":"他说：\\"好\\"\\n`${1}` </script> 👍"}';
  const SendMessage = jest.fn();
  const { run, posted } = openPage({ SendMessage });
  run(sendScript('BridgeService', 'ReceiveMessage', text));
  jest.advanceTimersByTime(100);
  expect(SendMessage.mock.calls).toEqual([['BridgeService', 'ReceiveMessage', text]]);
  // The one post is the success report of the script.
  expect(posted).toHaveLength(1);

  const long = '沃'.repeat(50_000);
  expect(base64ToUtf8(utf8ToBase64(long))).toBe(long);
});

test('a game that loads late still receives the text exactly once', () => {
  const engine: { SendMessage?: jest.Mock } = {};
  const { run } = openPage(engine);
  run(sendScript('BridgeService', 'ReceiveMessage', 'late'));
  // By now 19 attempts have failed, the last at 19.1 seconds; the next, at 20.1 seconds, finds the
  // method.
  jest.advanceTimersByTime(20_000);
  engine.SendMessage = jest.fn();
  jest.runAllTimers();
  expect(engine.SendMessage).toHaveBeenCalledTimes(1);
});

test('a failing call is tried 21 times within 21 seconds', () => {
  const start = Date.now();
  const times: number[] = [];
  const { run, posted } = openPage({
    SendMessage: () => {
      times.push(Date.now() - start);
      throw new Error('busy');
    },
  });
  run(sendScript('BridgeService', 'ReceiveMessage', 'text'));
  jest.runAllTimers();
  expect(times.slice(0, 3)).toEqual([100, 2100, 3100]);
  // One first attempt and 20 retries: the last falls at 2,100 + 19 × 1,000 = 21,100 ms.
  expect([times.length, times.at(-1)]).toEqual([21, 21_100]);
  expect(posted.at(-1)?.message).toContain('加载超时');
});

// An empty object counts as loaded, since the monitor only looks for a truthy engine.
test.each([
  ['a loaded engine', {}, { action: 'unityLoaded', message: 'Unity WebGL实例已成功加载' }],
  [
    'a missing engine',
    undefined,
    { action: 'debug', message: 'Unity加载超时，请检查网络连接或Unity文件是否正确' },
  ],
])('the load monitor reports %s', (_, engine, message) => {
  const { run, posted } = openPage(engine);
  run(LOAD_MONITOR);
  jest.runAllTimers();
  expect(posted).toEqual([message]);
});
