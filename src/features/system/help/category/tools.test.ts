import { shownTools, toolOf } from './tools';

jest.mock('@/device/system', () => ({ system: { os: 'android' } }));

const opened = (code: string | null) => {
  const push = jest.fn();
  const tool = toolOf(code);
  if (typeof tool === 'function') tool(push);
  return typeof tool === 'string' ? tool : push.mock.calls[0];
};

test.each([
  [' Compute-Purchase ', ['RechargePage']],
  ['RechargeIAP', ['RechargePage']],
  ['compute exchange', ['ApplyEnterpriseList']],
  ['trade_settings', ['Settings', { tab: 'trade' }]],
  ['Trading-Vurl Clear Cache', ['UnityWebGL', { clearCacheOnOpen: true }]],
  ['user_migration', 'migration'],
  ['trading__vurl', undefined],
  ['constructor', undefined],
  ['', undefined],
  [null, undefined],
])('tool code %p opens %p', (code, expected) => {
  expect(opened(code)).toEqual(expected);
});

test('only enabled tools are shown, in their order', () => {
  const tools = [
    { name: 'last', sort: 2 },
    { name: 'first' },
    { name: 'second', status: 1 },
    { name: 'off', status: 0 },
    { name: 'unknown', status: null as unknown as number },
  ];
  expect(shownTools(tools).map(({ name }) => name)).toEqual(['first', 'second', 'last']);
  expect(shownTools(undefined)).toEqual([]);
});
