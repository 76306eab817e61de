/*
 * Takes two callers, `pay` and `login`, through the queue without a popup; the tests call `closed`
 * where its closing animation would end. Each `onConfirm` stays pending until `finish` settles it.
 * Final outcomes are collected in `ends`, whose exact content shows that no caller ends twice or
 * is forgotten.
 */
import { StepUps } from './step-ups';

const createCaller = (name: string, ends: string[]) => {
  let finish!: (succeeded: boolean) => void;
  return {
    options: {
      title: name,
      onConfirm: (code: string) =>
        new Promise<void>((resolve, reject) => {
          finish = succeeded => {
            // A refusal isn't recorded, since it doesn't end the caller by itself: the user can
            // try another code.
            if (succeeded) ends.push(`${name} confirmed with ${code}`);
            if (succeeded) resolve();
            else reject(new Error('wrong code'));
          };
        }),
      onCancel: () => {
        ends.push(`${name} cancelled`);
      },
    },
    finish: (succeeded: boolean) => finish(succeeded),
  };
};

const setUp = () => {
  const ends: string[] = [];
  const steps = new StepUps();
  const pay = createCaller('pay', ends);
  const login = createCaller('login', ends);
  steps.show(pay.options);
  steps.show(login.options);
  // `options` are kept during the closing animation, so the title only counts while `visible` is
  // true.
  const shown = () => steps.current().visible && steps.current().options?.title;
  return { ends, steps, pay, login, shown };
};

test('callers are served one at a time, and each ends once', async () => {
  const { ends, steps, pay, shown } = setUp();
  const first = steps.confirm('111111');
  pay.finish(false);
  await expect(first).rejects.toThrow('wrong code');
  expect(shown()).toBe('pay');

  const second = steps.confirm('222222');
  // Dropped while the second code is being checked; otherwise the list would name 333333.
  void steps.confirm('333333');
  pay.finish(true);
  await second;
  // Too late to cancel: the success has already marked `pay` as dismissed. `login` still has to
  // wait for `closed`.
  steps.cancel();
  expect(shown()).toBe(false);

  steps.closed();
  expect(shown()).toBe('login');
  steps.cancel();
  steps.cancel();
  steps.closed();
  expect(shown()).toBe(false);
  expect(ends).toEqual(['pay confirmed with 222222', 'login cancelled']);
});

test.each([
  [true, ['pay confirmed with 111111']],
  [false, ['pay cancelled']],
])(
  'if the popup is closed while `onConfirm` is running, its result decides: %p',
  async (works, expected) => {
    const { ends, steps, pay } = setUp();
    const confirmed = steps.confirm('111111');
    steps.cancel();
    expect(ends).toEqual([]);
    pay.finish(works);
    // Resolves even if the code is refused, because the closed popup can no longer show an error.
    await confirmed;
    expect(ends).toEqual(expected);
  },
);

test('`cancelAll` cancels the open popup and all queued callers', () => {
  const { ends, steps, shown } = setUp();
  steps.cancelAll();
  // Finds nothing to show next, as `cancelAll` has already taken `login` out of the queue.
  steps.closed();
  expect(shown()).toBe(false);
  expect(ends).toEqual(['pay cancelled', 'login cancelled']);
});
