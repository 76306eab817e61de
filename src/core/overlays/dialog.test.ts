import { Dialog, type DialogButton } from './dialog';

type Notice = { name: string; onDismiss?: () => void };

const setUp = () => {
  const dialog = new Dialog<Notice>(10);
  const seen: string[] = [];
  const tell = (event: string) => () => {
    seen.push(event);
  };
  return { dialog, seen, tell };
};

/** An action that ends when the test says so. */
const slow = () => {
  let finish!: (outcome?: unknown) => void;
  const onPress = jest.fn(() => new Promise(resolve => (finish = resolve)));
  return { onPress, finish: (outcome?: unknown) => finish(outcome) };
};

const seenNow = ({ dialog }: ReturnType<typeof setUp>) => {
  const { content, open } = dialog.current();
  return content && `${content.name} ${open ? 'open' : 'closing'}`;
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['nothing', undefined, 'question closing'],
  ['true', true, 'question closing'],
  ['false', false, 'question open'],
])('an action that yields %s', async (_, outcome, expected) => {
  const test = setUp();
  test.dialog.show({ name: 'question' });
  await test.dialog.press({ onPress: async () => outcome });
  expect(seenNow(test)).toBe(expected);
});

test('what follows a press runs once, shortly after the dialog has gone', async () => {
  const { dialog, seen, tell } = setUp();
  const button: DialogButton = { onPress: tell('press'), onPressAfterClose: tell('after') };
  dialog.show({ name: 'question', onDismiss: tell('dismissed') });
  await dialog.press(button);
  await dialog.press(button);
  jest.runAllTimers();
  expect(seen).toEqual(['press']);

  dialog.closed();
  jest.advanceTimersByTime(9);
  expect(seen).toEqual(['press']);
  jest.runAllTimers();
  expect(seen).toEqual(['press', 'after']);
});

test('a notice that a running action raises stays when the action ends', async () => {
  const test = setUp();
  const { dialog, seen, tell } = test;
  const action = slow();
  const button = { onPress: action.onPress, onPressAfterClose: tell('after') };
  dialog.show({ name: 'question', onDismiss: tell('dismissed') });
  const pressed = dialog.press(button);
  void dialog.press(button);
  expect(action.onPress).toHaveBeenCalledTimes(1);

  dialog.show({ name: 'notice' });
  action.finish();
  await pressed;
  jest.runAllTimers();
  expect(seenNow(test)).toBe('notice open');
  expect(seen).toEqual(['after']);
});

test('a notice that comes while the dialog fades out opens it again', async () => {
  const test = setUp();
  const { dialog, seen, tell } = test;
  dialog.show({ name: 'question' });
  await dialog.press({ onPressAfterClose: tell('after') });
  dialog.show({ name: 'notice' });
  dialog.closed();
  jest.runAllTimers();
  expect(seenNow(test)).toBe('notice open');
  expect(seen).toEqual(['after']);
});

test('a content that no button ends tells its owner once', () => {
  const { dialog, seen, tell } = setUp();
  dialog.show({ name: 'first', onDismiss: tell('first') });
  dialog.show({ name: 'second', onDismiss: tell('second') });
  dialog.dismiss();
  dialog.dismiss();
  dialog.closed();
  jest.runAllTimers();
  expect(seen).toEqual(['first', 'second']);
});

test('a failing action leaves the dialog open and can be tried again', async () => {
  const test = setUp();
  const button = { onPress: jest.fn(() => Promise.reject(new Error('offline'))) };
  test.dialog.show({ name: 'question' });
  await expect(test.dialog.press(button)).rejects.toThrow('offline');
  await expect(test.dialog.press(button)).rejects.toThrow('offline');
  expect(seenNow(test)).toBe('question open');
});

test.each<[string, (setup: ReturnType<typeof setUp>) => void, wanted: boolean]>([
  ['the user leaves', t => t.dialog.dismiss(), false],
  ['another button ends it', t => void t.dialog.press({}), false],
  ['a notice takes its place', t => t.dialog.show({ name: 'notice' }), true],
])('an action hears whether it is still wanted: %s', async (_, happen, wanted) => {
  const setup = setUp();
  let isWanted = () => false;
  setup.dialog.show({ name: 'question' });
  void setup.dialog.press({ onPress: ask => ((isWanted = ask), new Promise(() => {})) });
  expect(isWanted()).toBe(true);
  happen(setup);
  setup.dialog.show({ name: 'later' });
  expect(isWanted()).toBe(wanted);
});

test.each<[string, (setup: ReturnType<typeof setUp>) => void, unknown, string]>([
  ['left for a notice, one that succeeds', t => t.dialog.show({ name: 'notice' }), true, 'after'],
  ['left for a notice, one that fails', t => t.dialog.show({ name: 'notice' }), false, 'dismissed'],
  ['left by the back button, one that succeeds', t => t.dialog.dismiss(), true, 'after'],
  ['left by the back button, one that fails', t => t.dialog.dismiss(), false, 'dismissed'],
])('an action answers for its dialog alone: %s', async (_, leaveDialog, outcome, expected) => {
  const setup = setUp();
  const { dialog, seen, tell } = setup;
  const action = slow();
  dialog.show({ name: 'question', onDismiss: tell('dismissed') });
  const pressed = dialog.press({ onPress: action.onPress, onPressAfterClose: tell('after') });
  leaveDialog(setup);
  dialog.closed();
  jest.runAllTimers();
  expect(seen).toEqual([]);

  action.finish(outcome);
  await pressed;
  jest.runAllTimers();
  expect(seen).toEqual([expected]);
});
