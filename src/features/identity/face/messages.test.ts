import { completedCheckId, readFaceMessage } from './messages';

test.each<[object | string, object, check: string | undefined]>([
  [{ type: 'goback', code: 1000, certifyId: 'a' }, { action: 'goback' }, undefined],
  [{ type: 'retry' }, { action: 'retry' }, undefined],
  [{ type: 'submit', code: '1000', certifyId: 'a' }, { action: 'result', submits: true }, 'a'],
  [{ code: 2006, certifyId: 'a' }, { action: 'result', submits: false }, 'a'],
  [{ type: 'submit' }, { action: 'result', submits: true }, undefined],
  [{ type: 'submit', code: 1001, certifyId: 'a' }, { action: 'result', submits: true }, undefined],
  [{ type: 'submit', code: 1000 }, { action: 'result', submits: true }, undefined],
  [{ type: 'other', code: 0 }, { action: 'none' }, undefined],
  ['no JSON', { action: 'none' }, undefined],
  ['null', { action: 'none' }, undefined],
])('message of the face page: %j', (data, expected, checkId) => {
  const message = readFaceMessage(typeof data === 'string' ? data : JSON.stringify(data));
  expect(message).toMatchObject(expected);
  expect(message.action === 'result' ? completedCheckId(message.result) : undefined).toBe(checkId);
});
