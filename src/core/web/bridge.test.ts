/*
 * Plays the web page's side of the bridge: messages to the page are collected in `sent`, and
 * `receive` delivers messages with a chosen origin. The tests cover event handlers, matching
 * responses to calls, and ignoring other origins.
 */
import { createBridge } from './bridge';

const PAGE = 'https://admin.varnel.example';

const open = () => {
  const sent: { type: string; payload?: unknown; requestId?: string }[] = [];
  const bridge = createBridge(text => sent.push(JSON.parse(text)));
  // Only the origin of this address matters; path, hash and query are not compared.
  bridge.trust(`${PAGE}/ex-h5/#/ekyc?token=abc`);
  // Strings are delivered unchanged, which allows text that isn't a JSON object.
  const receive = (message: unknown, origin = PAGE) =>
    bridge.onMessage({
      data: typeof message === 'string' ? message : JSON.stringify(message),
      origin,
    });
  return { bridge, sent, receive };
};

test('all handlers of an event are called in order until they are removed', () => {
  const { bridge, sent, receive } = open();
  const calls: unknown[] = [];
  const remove = bridge.register('result', payload => calls.push(['first', payload]));
  bridge.register('result', payload => calls.push(['second', payload]));

  receive({ type: 'result', payload: 1 });
  remove();
  receive({ type: 'result', payload: 2 });
  // Also removes the second handler, so payload 3 reaches nobody.
  bridge.clean();
  receive({ type: 'result', payload: 3 });
  expect(calls).toEqual([
    ['first', 1],
    ['second', 1],
    ['second', 2],
  ]);

  bridge.emit('init', { language: 'en' });
  expect(sent).toEqual([{ type: 'init', payload: { language: 'en' } }]);
});

test('responses resolve their calls, even after the event handlers were removed', async () => {
  const { bridge, sent, receive } = open();
  const responses = [bridge.call('a'), bridge.call('b')];
  // The ids are generated by the bridge, so they are read from the sent messages.
  const [a, b] = sent.map(({ requestId }) => requestId);
  bridge.clean();
  // Answered in reverse order, to show that the id decides which call is resolved.
  receive({ isResponse: true, requestId: b, payload: 'to b' });
  receive({ isResponse: true, requestId: a, payload: 'to a' });
  // The id is no longer pending after the first response, so this has no effect.
  receive({ isResponse: true, requestId: a, payload: 'late' });
  expect(await Promise.all(responses)).toEqual(['to a', 'to b']);
});

// 443 is the default port of https, so that origin equals the trusted one. The similar origin
// merely starts with the trusted text, so a prefix comparison would wrongly accept it.
test.each([
  ['plain text', 'hello', PAGE, 0],
  ['null', 'null', PAGE, 0],
  ['an array', '[]', PAGE, 0],
  ['an event', { type: 'close' }, PAGE, 1],
  ['an event from the same origin with its port', { type: 'close' }, `${PAGE}:443`, 1],
  ['an event from another origin', { type: 'close' }, 'https://elsewhere.example', 0],
  ['an event from a similar origin', { type: 'close' }, `${PAGE}.evil.example`, 0],
  ['an event without an origin', { type: 'close' }, 'null', 0],
])('handler calls for %s', (_, message, origin, times) => {
  const { bridge, receive } = open();
  const handler = jest.fn();
  bridge.register('close', handler);
  receive(message, origin);
  expect(handler).toHaveBeenCalledTimes(times);
});
