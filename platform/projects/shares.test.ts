/*
 * Runs a whole platform and takes one offer of products from the sender to the receiver's answer
 * and into both record lists. The tests share the platform started before them.
 */
import { startPlatform, type Platform } from '../server';

let platform: Platform;
beforeAll(async () => {
  // Port 0 lets the system choose a free port.
  platform = await startPlatform({ port: 0 });
});
afterAll(() => platform.close());

const [SENDER, RECEIVER] = ['13800138000', '13900139000'];

const post = async (name: string, path: string, body: object) => {
  const { code, data } = await platform.control.actAs(name, 'POST', path, body);
  return { code, data: data as { records: Record<string, unknown>[] } };
};

test('an offer of products can be accepted once, and both users see it in their records', async () => {
  const receiver = platform.control.accounts().find(({ phone }) => phone === RECEIVER);
  // Project 101 is the first seeded one. The offer of 1e9 products must fail because the sender
  // does not hold that many, and it leaves no record.
  const offer = { projectId: '101', transferId: receiver?.id, amount: 1, payAmount: 10 };
  expect(
    (await post(SENDER, '/system/project/share/apply', { ...offer, amount: 1e9 })).code,
  ).not.toBe(200);
  const { code, data: id } = await post(SENDER, '/system/project/share/apply', offer);
  expect(code).toBe(200);

  const answer = { id, status: 6, payPassword: receiver?.payPassword };
  const confirm = '/system/project/share/confirm/v2';
  // The order matters: the sender's attempt must fail while the offer is still open, and the
  // receiver's second attempt fails because an answer is stored.
  expect((await post(SENDER, confirm, answer)).code).not.toBe(200);
  expect((await post(RECEIVER, confirm, answer)).code).toBe(200);
  expect((await post(RECEIVER, confirm, answer)).code).not.toBe(200);

  const page = { current: 1, size: 5, projectId: '101' };
  for (const name of [SENDER, RECEIVER]) {
    // Records come newest first, so the first one is this offer.
    const [products] = (await post(name, '/system/project/share/pagePowTransfer', page)).data
      .records;
    const [paid] = (await post(name, '/system/project/share/pageQelTransfer', page)).data.records;
    expect(products).toMatchObject({ id, amount: 1, status: 6 });
    expect(paid).toMatchObject({ id, payAmount: 10, status: 6 });
  }
});
