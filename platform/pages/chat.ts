import { hearApp, tellApp } from './app';
import { element } from './element';

/** What the app hands over about its user. */
type Handover = { nickname: string; token: string };

const ANSWERS = [
  '这是本地平台的示例回答。真实环境中，这里会由大模型作答。',
  '我收到了您的问题。您还想了解什么？',
  '可以换个说法再问一次，我会尽力回答。',
];

/** A chat that knows its user once the app has handed them over. */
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

  const say = (who: 'model' | 'user', text: string) => {
    const bubble = element('p', { className: who }, text);
    talk.append(bubble);
    bubble.scrollIntoView({ behavior: 'smooth', block: 'end' });
  };

  let asked = 0;
  form.addEventListener('submit', event => {
    event.preventDefault();
    const question = field.value.trim();
    if (!question) return;
    say('user', question);
    field.value = '';
    const answer = ANSWERS[asked++ % ANSWERS.length] ?? '';
    setTimeout(() => say('model', answer), 500);
  });

  hearApp(({ type, payload }) => {
    if (type !== 'LIBRECHAT_CONFIG' || !field.disabled) return;
    const { nickname, token } = payload as Handover;
    say(
      'model',
      token ? `${nickname}，您好！我能为您做些什么？` : '请先登录，再使用模型体验中心。',
    );
    field.disabled = button.disabled = !token;
  });
  tellApp({ type: 'LIBRECHAT_READY' });
  return element('main', { className: 'chat' }, talk, form);
};
