/*
 * Holds the general terms that a user accepts before registering, as plain data in Chinese and
 * English. It is a constant without logic, and its text carries placeholders for the company, the
 * law and the court.
 */
import type { Text } from './text';

/**
 * Both versions have an introduction and seven numbered sections in the same order. Sections 1 and
 * 3 have two paragraphs each, the others one. The introduction names {company} once and defines it
 * as "we", on which the wording of the later sections relies, so this definition must stay ahead
 * of them. {law} and {court} stand in section 7. The name of the app, by contrast, is written out
 * in the introduction, differently in each language, and does not change with a placeholder.
 * Section numbers are part of the headings, so inserting a section means renumbering those after
 * it in both versions.
 */
export const userAgreement: Text = {
  zh: {
    title: '用户协议',
    sections: [
      [
        '',
        '欢迎使用沃岚。本协议由您与{company}（以下称“我们”）订立。请在注册前完整阅读；点击同意即表示您已理解并接受全部内容。',
      ],
      [
        '一、账户',
        '您需使用本人的手机号或邮箱注册，并对账户下的操作负责。请妥善保管登录密码、交易密码和验证码，我们不会向您索要它们。',
        '账户仅限本人使用，不得出借、转让或出售。',
      ],
      [
        '二、实名认证',
        '转出、流通等功能需要完成身份认证。您提交的信息应真实、准确，信息变化时请及时更新。',
      ],
      [
        '三、算力权益',
        'QEL 代表您在平台上可使用的算力权益。它不是存款，也不承诺任何收益；其兑换比例由参与者的供需形成，可能上升，也可能下降。',
        '订单一经成交即不可撤销。提交前，请核对页面显示的数量、兑换比例与费用。',
      ],
      [
        '四、行为规范',
        '请勿利用平台从事违法活动、操纵兑换比例、干扰系统运行或侵犯他人权益。发现此类行为时，我们可以限制相关功能，并会告知您原因与申诉方式。',
      ],
      [
        '五、服务变更与中断',
        '系统维护前，我们会提前公告。因不可抗力造成的中断，我们会尽快恢复服务，并保留您的权益记录。',
      ],
      ['六、注销', '您可以随时在“账户安全”中申请注销。注销前，请先处理未完成的订单与剩余权益。'],
      [
        '七、适用法律',
        '本协议适用{law}。如有争议，请先与我们协商；协商不成的，可向{court}提起诉讼。',
      ],
    ],
  },
  en: {
    title: 'User Agreement',
    sections: [
      [
        '',
        'Welcome to Varnel. This agreement is made between you and {company} (“we”). Please read it in full before you register. By choosing “agree” you confirm that you understand and accept it.',
      ],
      [
        '1. Your account',
        'Register with a phone number or e-mail address of your own. You are responsible for what happens under your account. Keep your login password, transfer password and codes to yourself: we never ask for them.',
        'Your account is for you alone. It may not be lent, transferred or sold.',
      ],
      [
        '2. Identity verification',
        'Withdrawals and transfers need a verified identity. What you submit must be true and accurate; please update it when it changes.',
      ],
      [
        '3. Compute power',
        'QEL stands for compute power that you can use on the platform. It is no deposit and promises no return. Its exchange ratio follows from supply and demand, and may rise or fall.',
        'An order cannot be withdrawn once it has been filled. Check quantity, ratio and fee before you submit it.',
      ],
      [
        '4. Fair use',
        'Do not use the platform for anything unlawful, to manipulate exchange ratios, to disturb the service or to harm others. Where this happens we may limit functions, and will tell you why and how to object.',
      ],
      [
        '5. Changes and interruptions',
        'We announce maintenance in advance. After an interruption beyond our control we restore the service as soon as we can, with your records intact.',
      ],
      [
        '6. Closing your account',
        'You can ask for your account to be deleted at any time under “Account security”. Settle open orders and remaining assets first.',
      ],
      [
        '7. Governing law',
        'This agreement is governed by {law}. Please talk to us first if there is a dispute; what we cannot settle may be brought before {court}.',
      ],
    ],
  },
};
