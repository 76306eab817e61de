import { element } from './element';
import { netIdAuthAgreement } from './texts/net-id-auth-agreement';
import { privacyPolicy } from './texts/privacy-policy';
import { refundAgreement } from './texts/refund-agreement';
import type { Text } from './texts/text';
import { transferAgreement } from './texts/transfer-agreement';
import { userAgreement } from './texts/user-agreement';

const TEXTS: Readonly<Record<string, Text>> = {
  'user-agreement': userAgreement,
  'privacy-policy': privacyPolicy,
  'net-id-auth-agreement': netIdAuthAgreement,
  'refund-agreement': refundAgreement,
  'transfer-agreement': transferAgreement,
};

type Words = Readonly<Record<string, string>>;

const MAINLAND: { zh: Words; en: Words } = {
  zh: {
    company: '沃岚科技（上海）有限公司',
    law: '中华人民共和国法律',
    court: '公司所在地人民法院',
    contact: 'privacy@varnel.example',
  },
  en: {
    company: 'Varnel Technology (Shanghai) Co., Ltd.',
    law: 'the laws of the People’s Republic of China',
    court: 'the court at our place of business',
    contact: 'privacy@varnel.example',
  },
};

const OVERSEAS: { zh: Words; en: Words } = {
  zh: {
    company: 'Varnel Pte. Ltd.',
    law: '新加坡法律',
    court: '新加坡法院',
    contact: 'privacy@varnel-sg.example',
  },
  en: {
    company: 'Varnel Pte. Ltd.',
    law: 'the laws of Singapore',
    court: 'the courts of Singapore',
    contact: 'privacy@varnel-sg.example',
  },
};

const NOTE = { zh: '开发环境的示例文本', en: 'Sample text of the development platform' };

/**
 * Creates the page for a name such as "user-agreement", "user-agreement-en" or "user-agreement-sg-
 * zh".
 */
export const showAgreement = (name: string) => {
  const [, key = '', overseas, ending] = /^(.+?)(-sg)?(?:-(en|zh))?$/.exec(name) ?? [];
  const text = TEXTS[key];
  if (!text) return undefined;
  const language = ending === 'en' ? 'en' : 'zh';
  const placeholders = (overseas ? OVERSEAS : MAINLAND)[language];
  const fill = (part: string) =>
    part.replace(/\{(\w+)\}/g, (_, word: string) => placeholders[word] ?? '');
  const { title, sections } = text[language];

  document.title = title;
  document.documentElement.lang = language;
  return element(
    'article',
    {},
    element('h1', {}, title),
    ...sections.map(([heading, ...paragraphs]) =>
      element(
        'section',
        {},
        ...(heading ? [element('h2', {}, heading)] : []),
        ...paragraphs.map(paragraph => element('p', {}, fill(paragraph))),
      ),
    ),
    element('footer', {}, NOTE[language]),
  );
};
