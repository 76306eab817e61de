import { renderHook } from '@testing-library/react-native';
import { sendEvent, useRefreshReceiver, useRefreshSender } from './events';

const EVENT = 'WITHDRAW_LIST_REFRESH_ITEM';

test('a detail screen notifies the list when it unmounts', () => {
  const received: string[] = [];
  const list = renderHook(
    ({ prefix }: { prefix: string }) =>
      useRefreshReceiver(EVENT, ({ id }) => received.push(prefix + id)),
    { initialProps: { prefix: 'a' } },
  );
  const detail = renderHook(({ id }: { id: string }) => useRefreshSender(EVENT, { id }), {
    initialProps: { id: '1' },
  });
  detail.rerender({ id: '2' });
  list.rerender({ prefix: 'b' });
  expect(received).toEqual([]);
  detail.unmount();
  sendEvent('MESSAGE_REFRESH_EVENT', { id: '3' });
  expect(received).toEqual(['b1']);

  list.unmount();
  sendEvent(EVENT, { id: '4' });
  expect(received).toEqual(['b1']);
});
