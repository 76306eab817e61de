import { onAppMessage, sendToApp } from './app';
import { element } from './element';

/** Code for a finished check. The app gets the result from the platform. */
const FINISHED = 1000;

/** Saves the result on the platform and returns its id, which the app uses to request it. */
const finish = async (token: string, passed: boolean) => {
  const response = await fetch('../admin/alicloud/verify/finishFaceVerify', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    body: JSON.stringify({ passed }),
  });
  const { data } = (await response.json()) as { data: string };
  return data;
};

const readToken = () => new URLSearchParams(location.hash.split('?')[1]).get('token') ?? '';

const button = (text: string, onclick: () => unknown, className = '') =>
  element('button', { type: 'button', className, onclick }, text);

/** Replaces the camera with buttons for the possible results. */
const camera = (title: string, person: Node | string, onResult: (passed: boolean) => unknown) => [
  element('h1', {}, title),
  element('div', { className: 'oval' }),
  element('p', { className: 'person' }, person),
  element('p', {}, '这里代替摄像头，请选择结果。 Choose what the camera saw.'),
  button('认证通过 · Passed', () => onResult(true), 'main'),
  button('不是本人 · Somebody else', () => onResult(false)),
];

export const showFaceCheck = () => {
  document.title = '人脸认证';
  const parameters = new URLSearchParams(location.hash.split('?')[1]);
  const submit = async (passed: boolean) => {
    const certifyId = await finish(readToken(), passed);
    sendToApp({ type: 'submit', code: FINISHED, subCode: passed ? 'Z5120' : 'Z5131', certifyId });
  };
  return element(
    'main',
    { className: 'face' },
    ...camera('人脸认证 · Face check', parameters.get('userName') ?? '', submit),
    element(
      'nav',
      {},
      button('重试 · Retry', () => sendToApp({ type: 'retry' })),
      button('反馈 · Feedback', () => sendToApp({ type: 'feedback' })),
      button('返回 · Back', () => sendToApp({ type: 'goback' })),
    ),
  );
};

/** Face and document check for overseas users, whose data the app sends. */
export const showEkyc = () => {
  document.title = 'eKYC';
  const person = element('span', {});
  const close = (payload: object) => sendToApp({ type: 'close', payload });
  const submit = async (passed: boolean) => {
    const certifyId = await finish(readToken(), passed);
    close({ type: 'submit', certifyId, merchantBizId: `biz-${certifyId}` });
  };
  onAppMessage(({ type, payload }) => {
    if (type !== 'init') return;
    const { userName, idCardNumber, certType, language } = payload as Record<string, string>;
    person.textContent = [userName, certType, idCardNumber, language].join(' · ');
  });
  sendToApp({ type: 'webReady' });
  return element(
    'main',
    { className: 'face' },
    ...camera('人脸与证件 · Face and document', person, submit),
    element(
      'nav',
      {},
      button('重试 · Retry', () => close({ type: 'retry' })),
      button('返回 · Back', () => close({ type: 'goback' })),
    ),
  );
};
