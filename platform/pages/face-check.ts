import { tellApp } from './app';
import { element } from './element';

/** The face verification has ended; whether it was passed the app asks the platform. */
const FINISHED = 1000;

/** Has the platform remember what was seen, and yields the name under which the app asks for it. */
const finish = async (token: string, passed: boolean) => {
  const answer = await fetch('../admin/alicloud/verify/finishFaceVerify', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    body: JSON.stringify({ passed }),
  });
  const { data } = (await answer.json()) as { data: string };
  return data;
};

/** Stands in for the camera: whoever looks at it says what it saw. */
export const showFaceCheck = () => {
  document.title = '人脸认证';
  const given = new URLSearchParams(location.hash.split('?')[1]);
  const submit = async (passed: boolean) => {
    const certifyId = await finish(given.get('token') ?? '', passed);
    tellApp({ type: 'submit', code: FINISHED, subCode: passed ? 'Z5120' : 'Z5131', certifyId });
  };
  const choice = (text: string, onclick: () => unknown, className = '') =>
    element('button', { type: 'button', className, onclick }, text);

  return element(
    'main',
    { className: 'face' },
    element('h1', {}, '人脸认证 · Face check'),
    element('div', { className: 'oval' }, element('span', {}, given.get('userName') ?? '')),
    element('p', {}, '这里代替摄像头，请选择结果。 Choose what the camera saw.'),
    choice('认证通过 · Passed', () => submit(true), 'main'),
    choice('不是本人 · Somebody else', () => submit(false)),
    element(
      'nav',
      {},
      choice('重试 · Retry', () => tellApp({ type: 'retry' })),
      choice('反馈 · Feedback', () => tellApp({ type: 'feedback' })),
      choice('返回 · Back', () => tellApp({ type: 'goback' })),
    ),
  );
};
