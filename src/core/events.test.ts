import { renderHook } from '@testing-library/react-native';
import { sendEvent, useRefreshReceiver, useRefreshSender } from './events';

const EVENT = 'WITHDRAW_LIST_REFRESH_ITEM';

test('a detail tells the list below it when it closes', () => {
  const heard: string[] = [];
  const list = renderHook(
    ({ mark }: { mark: string }) => useRefreshReceiver(EVENT, ({ id }) => heard.push(mark + id)),
    { initialProps: { mark: 'a' } },
  );
  const detail = renderHook(({ id }: { id: string }) => useRefreshSender(EVENT, { id }), {
    initialProps: { id: '1' },
  });
  detail.rerender({ id: '2' });
  list.rerender({ mark: 'b' });
  expect(heard).toEqual([]);
  detail.unmount();
  sendEvent('MESSAGE_REFRESH_EVENT', { id: '3' });
  expect(heard).toEqual(['b1']);

  list.unmount();
  sendEvent(EVENT, { id: '4' });
  expect(heard).toEqual(['b1']);
});
