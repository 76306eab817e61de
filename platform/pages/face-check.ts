import { hearApp, tellApp } from './app';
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

const tokenOf = () => new URLSearchParams(location.hash.split('?')[1]).get('token') ?? '';

const choice = (text: string, onclick: () => unknown, className = '') =>
  element('button', { type: 'button', className, onclick }, text);

/** Stands in for the camera: whoever looks at it says what it saw. */
const camera = (title: string, person: Node | string, judge: (passed: boolean) => unknown) => [
  element('h1', {}, title),
  element('div', { className: 'oval' }),
  element('p', { className: 'person' }, person),
  element('p', {}, '这里代替摄像头，请选择结果。 Choose what the camera saw.'),
  choice('认证通过 · Passed', () => judge(true), 'main'),
  choice('不是本人 · Somebody else', () => judge(false)),
];

export const showFaceCheck = () => {
  document.title = '人脸认证';
  const given = new URLSearchParams(location.hash.split('?')[1]);
  const submit = async (passed: boolean) => {
    const certifyId = await finish(tokenOf(), passed);
    tellApp({ type: 'submit', code: FINISHED, subCode: passed ? 'Z5120' : 'Z5131', certifyId });
  };
  return element(
    'main',
    { className: 'face' },
    ...camera('人脸认证 · Face check', given.get('userName') ?? '', submit),
    element(
      'nav',
      {},
      choice('重试 · Retry', () => tellApp({ type: 'retry' })),
      choice('反馈 · Feedback', () => tellApp({ type: 'feedback' })),
      choice('返回 · Back', () => tellApp({ type: 'goback' })),
    ),
  );
};

/** The same overseas, where the person shows their document too. The app says whose it should be. */
export const showEkyc = () => {
  document.title = 'eKYC';
  const person = element('span', {});
  const close = (payload: object) => tellApp({ type: 'close', payload });
  const submit = async (passed: boolean) => {
    const certifyId = await finish(tokenOf(), passed);
    close({ type: 'submit', certifyId, merchantBizId: `biz-${certifyId}` });
  };
  hearApp(({ type, payload }) => {
    if (type !== 'init') return;
    const { userName, idCardNumber, certType, language } = payload as Record<string, string>;
    person.textContent = [userName, certType, idCardNumber, language].join(' · ');
  });
  tellApp({ type: 'webReady' });
  return element(
    'main',
    { className: 'face' },
    ...camera('人脸与证件 · Face and document', person, submit),
    element(
      'nav',
      {},
      choice('重试 · Retry', () => close({ type: 'retry' })),
      choice('返回 · Back', () => close({ type: 'goback' })),
    ),
  );
};
