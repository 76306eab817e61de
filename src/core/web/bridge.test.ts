import { createBridge } from './bridge';

const PAGE = 'https://admin.varnel.example';

const open = () => {
  const sent: { type: string; payload?: unknown; requestId?: string }[] = [];
  const bridge = createBridge(text => sent.push(JSON.parse(text)));
  bridge.trust(`${PAGE}/ex-h5/#/ekyc?token=abc`);
  const receive = (message: unknown, origin = PAGE) =>
    bridge.onMessage({
      data: typeof message === 'string' ? message : JSON.stringify(message),
      origin,
    });
  return { bridge, sent, receive };
};

test('every handler of an event hears it, in their order, until it is removed', () => {
  const { bridge, sent, receive } = open();
  const heard: unknown[] = [];
  const remove = bridge.register('result', payload => heard.push(['first', payload]));
  bridge.register('result', payload => heard.push(['second', payload]));

  receive({ type: 'result', payload: 1 });
  remove();
  receive({ type: 'result', payload: 2 });
  bridge.clean();
  receive({ type: 'result', payload: 3 });
  expect(heard).toEqual([
    ['first', 1],
    ['second', 1],
    ['second', 2],
  ]);

  bridge.emit('init', { language: 'en' });
  expect(sent).toEqual([{ type: 'init', payload: { language: 'en' } }]);
});

test('answers find their requests, once, also after the handlers were removed', async () => {
  const { bridge, sent, receive } = open();
  const answers = [bridge.call('a'), bridge.call('b')];
  const [a, b] = sent.map(({ requestId }) => requestId);
  bridge.clean();
  receive({ isResponse: true, requestId: b, payload: 'to b' });
  receive({ isResponse: true, requestId: a, payload: 'to a' });
  receive({ isResponse: true, requestId: a, payload: 'late' });
  expect(await Promise.all(answers)).toEqual(['to a', 'to b']);
});

test.each([
  ['no JSON', 'hello', PAGE, 0],
  ['null', 'null', PAGE, 0],
  ['a list', '[]', PAGE, 0],
  ['an event', { type: 'close' }, PAGE, 1],
  ['the same page with its port', { type: 'close' }, `${PAGE}:443`, 1],
  ['another page', { type: 'close' }, 'https://elsewhere.example', 0],
  ['a page that looks alike', { type: 'close' }, `${PAGE}.evil.example`, 0],
  ['a page without an origin', { type: 'close' }, 'null', 0],
])('a message that is %s', (_, message, origin, times) => {
  const { bridge, receive } = open();
  const handler = jest.fn();
  bridge.register('close', handler);
  receive(message, origin);
  expect(handler).toHaveBeenCalledTimes(times);
});
