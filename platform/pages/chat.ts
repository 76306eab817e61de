import { onAppMessage, sendToApp } from './app';
import { element } from './element';

/** User data from the app. */
type ChatConfig = { nickname: string; token: string };

const ANSWERS = [
  '这是本地平台的示例回答。真实环境中，这里会由大模型作答。',
  '我收到了您的问题。您还想了解什么？',
  '可以换个说法再问一次，我会尽力回答。',
];

/** Simulated chat, which is enabled once the app has sent the user's data. */
export const showChat = () => {
  document.title = '模型体验中心';
  const talk = element('div', { className: 'talk', ariaLive: 'polite' });
  const field = element('input', {
    placeholder: '输入您的问题',
    ariaLabel: '您的问题',
    disabled: true,
  });
  const button = element('button', { type: 'submit', disabled: true }, '发送');
  const form = element('form', { className: 'ask' }, field, button);

  const addMessage = (sender: 'model' | 'user', text: string) => {
    const bubble = element('p', { className: sender }, text);
    talk.append(bubble);
    bubble.scrollIntoView({ behavior: 'smooth', block: 'end' });
  };

  let answerCount = 0;
  form.addEventListener('submit', event => {
    event.preventDefault();
    const question = field.value.trim();
    if (!question) return;
    addMessage('user', question);
    field.value = '';
    const answer = ANSWERS[answerCount++ % ANSWERS.length] ?? '';
    setTimeout(() => addMessage('model', answer), 500);
  });

  onAppMessage(({ type, payload }) => {
    if (type !== 'LIBRECHAT_CONFIG' || !field.disabled) return;
    const { nickname, token } = payload as ChatConfig;
    addMessage(
      'model',
      token ? `${nickname}，您好！我能为您做些什么？` : '请先登录，再使用模型体验中心。',
    );
    field.disabled = button.disabled = !token;
  });
  sendToApp({ type: 'LIBRECHAT_READY' });
  return element('main', { className: 'chat' }, talk, form);
};
