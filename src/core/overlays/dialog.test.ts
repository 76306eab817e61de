/*
 * Drives the dialog's state with fake timers and without rendering anything. The tests take the
 * component's part: they open, press and dismiss, then call `closed` where the closing animation
 * would end. Callbacks append their names to the `calls` array of the setup, so an exact
 * comparison checks their order and that none runs twice. Actions that must overlap with other
 * events are promises that the test settles by hand or leaves pending.
 */
import { Dialog, type DialogButton } from './dialog';

type Notice = { name: string; onDismiss?: () => void };

const setUp = () => {
  const dialog = new Dialog<Notice>(10);
  const calls: string[] = [];
  const record = (event: string) => () => {
    calls.push(event);
  };
  return { dialog, calls, record };
};

/** Action that keeps running until the test calls `finish`. */
const pendingAction = () => {
  let finish!: (outcome?: unknown) => void;
  const onPress = jest.fn(() => new Promise(resolve => (finish = resolve)));
  // `finish` is only assigned once `onPress` runs, so it is wrapped in a function that looks it up
  // when called. Returning the variable itself would hand out `undefined`.
  return { onPress, finish: (outcome?: unknown) => finish(outcome) };
};

const describeState = ({ dialog }: ReturnType<typeof setUp>) => {
  const { content, open } = dialog.current();
  // Gives `undefined` once `closed` has removed the content, which stays in the state while the
  // dialog is closing.
  return content && `${content.name} ${open ? 'open' : 'closing'}`;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['nothing', undefined, 'question closing'],
  ['true', true, 'question closing'],
  ['false', false, 'question open'],
])('state after an action that returns %s', async (_, outcome, expected) => {
  const test = setUp();
  test.dialog.show({ name: 'question' });
  await test.dialog.press({ onPress: async () => outcome });
  expect(describeState(test)).toBe(expected);
});

test('`onPressAfterClose` runs once, shortly after the dialog has closed', async () => {
  const { dialog, calls, record } = setUp();
  const button: DialogButton = { onPress: record('press'), onPressAfterClose: record('after') };
  dialog.show({ name: 'question', onDismiss: record('dismissed') });
  await dialog.press(button);
  // Ignored, because the first press has already set `open` to false.
  await dialog.press(button);
  // No timer exists yet: the callback waits in the dialog's list until `closed` is called.
  jest.runAllTimers();
  expect(calls).toEqual(['press']);

  dialog.closed();
  // One millisecond short of the delay of 10 passed in `setUp`.
  jest.advanceTimersByTime(9);
  expect(calls).toEqual(['press']);
  jest.runAllTimers();
  expect(calls).toEqual(['press', 'after']);
});

test('content shown by a running action stays open when the action ends', async () => {
  const test = setUp();
  const { dialog, calls, record } = test;
  const action = pendingAction();
  const button = { onPress: action.onPress, onPressAfterClose: record('after') };
  dialog.show({ name: 'question', onDismiss: record('dismissed') });
  const pressed = dialog.press(button);
  // Must be the same button object, since `running` is searched by identity. The action is still
  // pending, so this press is dropped.
  void dialog.press(button);
  expect(action.onPress).toHaveBeenCalledTimes(1);

  // Schedules no `onDismiss` for the question, because its action is still running and decides the
  // outcome. It also raises `openCount` from 1 to 2, so the action's later close, which carries 1,
  // leaves the notice open and only runs the callback.
  dialog.show({ name: 'notice' });
  action.finish();
  await pressed;
  jest.runAllTimers();
  expect(describeState(test)).toBe('notice open');
  expect(calls).toEqual(['after']);
});

test('content shown during the closing animation opens the dialog again', async () => {
  const test = setUp();
  const { dialog, calls, record } = test;
  dialog.show({ name: 'question' });
  await dialog.press({ onPressAfterClose: record('after') });
  dialog.show({ name: 'notice' });
  // The end of the first animation arrives after the reopening. It is ignored because `open` is
  // true again; the waiting callback was already started by `show`.
  dialog.closed();
  jest.runAllTimers();
  expect(describeState(test)).toBe('notice open');
  expect(calls).toEqual(['after']);
});

test('`onDismiss` is called once for content that closes without a button', () => {
  const { dialog, calls, record } = setUp();
  dialog.show({ name: 'first', onDismiss: record('first') });
  dialog.show({ name: 'second', onDismiss: record('second') });
  dialog.dismiss();
  // Has no effect: the dialog is no longer open, so `onDismiss` isn't scheduled again.
  dialog.dismiss();
  dialog.closed();
  jest.runAllTimers();
  expect(calls).toEqual(['first', 'second']);
});

test('a rejected action keeps the dialog open and can be repeated', async () => {
  const test = setUp();
  const button = { onPress: jest.fn(() => Promise.reject(new Error('offline'))) };
  test.dialog.show({ name: 'question' });
  await expect(test.dialog.press(button)).rejects.toThrow('offline');
  // The second press gets through because the button is removed from `running` even if its action
  // rejects.
  await expect(test.dialog.press(button)).rejects.toThrow('offline');
  expect(describeState(test)).toBe('question open');
});

test.each<[string, (setup: ReturnType<typeof setUp>) => void, wanted: boolean]>([
  ['the user has dismissed the dialog', t => t.dialog.dismiss(), false],
  ['the user has pressed another button', t => void t.dialog.press({}), false],
  ['other content has replaced the dialog', t => t.dialog.show({ name: 'notice' }), true],
])('a running action learns that %s', async (_, happen, wanted) => {
  const setup = setUp();
  // Starts with values that fail the first expectation, in case `onPress` is never called.
  let state = () => [false, false];
  setup.dialog.show({ name: 'question' });
  // Not awaited, as the action never ends. `press` calls `onPress` before its first `await`, so
  // `state` is already replaced when the next line runs.
  void setup.dialog.press({
    onPress: (isWanted, isOpen) => {
      state = () => [isWanted(), isOpen()];
      return new Promise(() => {});
    },
  });
  expect(state()).toEqual([true, true]);
  happen(setup);
  expect(state()).toEqual([wanted, false]);
  setup.dialog.show({ name: 'later' });
  // Later content must not revive an old action: `isWanted` depends on its own content object and
  // `isOpen` on its own `openCount`.
  expect(state()).toEqual([wanted, false]);
});

test.each<[string, (setup: ReturnType<typeof setUp>) => void, unknown, string]>([
  ['replaced content, success', t => t.dialog.show({ name: 'notice' }), true, 'after'],
  ['replaced content, failure', t => t.dialog.show({ name: 'notice' }), false, 'dismissed'],
  ['dismissed dialog, success', t => t.dialog.dismiss(), true, 'after'],
  ['dismissed dialog, failure', t => t.dialog.dismiss(), false, 'dismissed'],
])(
  'the result of a running action decides which callback is called: %s',
  async (_, leaveDialog, outcome, expected) => {
    const setup = setUp();
    const { dialog, calls, record } = setup;
    const action = pendingAction();
    dialog.show({ name: 'question', onDismiss: record('dismissed') });
    const pressed = dialog.press({ onPress: action.onPress, onPressAfterClose: record('after') });
    leaveDialog(setup);
    dialog.closed();
    jest.runAllTimers();
    // Neither callback may run yet, even though the dialog was left and `closed` was called,
    // because the outcome of the action is still unknown.
    expect(calls).toEqual([]);

    action.finish(outcome);
    await pressed;
    jest.runAllTimers();
    expect(calls).toEqual([expected]);
  },
);
