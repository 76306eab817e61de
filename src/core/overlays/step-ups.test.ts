import { StepUps } from './step-ups';

const call = (name: string, ends: string[]) => {
  let answer!: (succeeded: boolean) => void;
  return {
    options: {
      title: name,
      onConfirm: (code: string) =>
        new Promise<void>((resolve, reject) => {
          answer = succeeded => {
            if (succeeded) ends.push(`${name} confirmed with ${code}`);
            if (succeeded) resolve();
            else reject(new Error('wrong code'));
          };
        }),
      onCancel: () => {
        ends.push(`${name} cancelled`);
      },
    },
    answer: (succeeded: boolean) => answer(succeeded),
  };
};

const setUp = () => {
  const ends: string[] = [];
  const steps = new StepUps();
  const pay = call('pay', ends);
  const login = call('login', ends);
  steps.show(pay.options);
  steps.show(login.options);
  const shown = () => steps.current().visible && steps.current().options?.title;
  return { ends, steps, pay, login, shown };
};

test('callers take turns, and each ends once', async () => {
  const { ends, steps, pay, shown } = setUp();
  const first = steps.confirm('111111');
  pay.answer(false);
  await expect(first).rejects.toThrow('wrong code');
  expect(shown()).toBe('pay');

  const second = steps.confirm('222222');
  void steps.confirm('333333');
  pay.answer(true);
  await second;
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
  'closed while its confirm runs, a call ends as the confirm does: %p',
  async (works, expected) => {
    const { ends, steps, pay } = setUp();
    const confirmed = steps.confirm('111111');
    steps.cancel();
    expect(ends).toEqual([]);
    pay.answer(works);
    await confirmed;
    expect(ends).toEqual(expected);
  },
);

test('the end of a login cancels everybody who waits', () => {
  const { ends, steps, shown } = setUp();
  steps.cancelAll();
  steps.closed();
  expect(shown()).toBe(false);
  expect(ends).toEqual(['pay cancelled', 'login cancelled']);
});
