import { finishedCheck, readFaceMessage } from './messages';

test.each<[object | string, object, check: string | undefined]>([
  [{ type: 'goback', code: 1000, certifyId: 'a' }, { act: 'goback' }, undefined],
  [{ type: 'retry' }, { act: 'retry' }, undefined],
  [{ type: 'submit', code: '1000', certifyId: 'a' }, { act: 'result', submits: true }, 'a'],
  [{ code: 2006, certifyId: 'a' }, { act: 'result', submits: false }, 'a'],
  [{ type: 'submit' }, { act: 'result', submits: true }, undefined],
  [{ type: 'submit', code: 1001, certifyId: 'a' }, { act: 'result', submits: true }, undefined],
  [{ type: 'submit', code: 1000 }, { act: 'result', submits: true }, undefined],
  [{ type: 'other', code: 0 }, { act: 'nothing' }, undefined],
  ['no JSON', { act: 'nothing' }, undefined],
  ['null', { act: 'nothing' }, undefined],
])('%j', (message, expected, check) => {
  const heard = readFaceMessage(typeof message === 'string' ? message : JSON.stringify(message));
  expect(heard).toMatchObject(expected);
  expect(heard.act === 'result' ? finishedCheck(heard.result) : undefined).toBe(check);
});
