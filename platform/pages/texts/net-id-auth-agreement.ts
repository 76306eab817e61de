/*
 * Holds the agreement on logging in or verifying a person with the national network identity, as
 * plain data in Chinese and English.
 */
import type { Text } from './text';

/**
 * Both versions have an introduction and four numbered sections in the same order. The type does
 * not compare them, so a section added to one must be added to the other by hand. The introduction
 * keeps its empty heading because the first string of a section is taken as the heading.
 */
export const netIdAuthAgreement: Text = {
  zh: {
    title: '国家网络身份认证服务协议',
    sections: [
      ['', '您可以使用国家网络身份认证登录沃岚或核验身份。使用前，请阅读以下说明。'],
      [
        '一、如何进行',
        '认证在国家网络身份认证应用中完成。我们只收到加密的认证结果，不会获得您的网证密码。',
      ],
      ['二、授权内容', '您授权我们使用认证结果，确认您是账户的持有人，并将该身份与您的账户绑定。'],
      ['三、解除绑定', '您可以随时在“账户安全”中解除绑定。解除后，仍可使用其他方式登录。'],
      ['四、请注意', '请勿代替他人认证，也不要在他人的引导下认证。'],
    ],
  },
  en: {
    title: 'Network Identity Service Agreement',
    sections: [
      [
        '',
        'You can use the national network identity to log in to Varnel or to verify who you are. Please read this first.',
      ],
      [
        '1. How it works',
        'The check takes place in the app of the national service. We receive its encrypted result only, never your password there.',
      ],
      [
        '2. What you allow',
        'You allow us to use the result to confirm that you are the holder of the account, and to bind this identity to it.',
      ],
      [
        '3. Unbinding',
        'You can unbind the identity at any time under “Account security”, and still log in by other means.',
      ],
      [
        '4. Please note',
        'Never pass this check for somebody else, nor because somebody else guides you through it.',
      ],
    ],
  },
};
