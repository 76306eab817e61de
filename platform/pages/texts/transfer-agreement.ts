/*
 * Holds the terms for transfers of QEL between users, as plain data in Chinese and English with
 * placeholders for details of the edition.
 */
import type { Text } from './text';

/**
 * Section 1 describes an order of steps that the later sections build on: request by the sender,
 * confirmation and proof of payment by the recipient, final confirmation with the transfer
 * password. Section 2 rests on that last step, after which nothing can be undone. {company} stands
 * in section 3, {law} and {court} in section 5, in both versions; a translation may move them
 * within a sentence but must keep their spelling.
 */
export const transferAgreement: Text = {
  zh: {
    title: '流转服务协议',
    sections: [
      ['', '本协议说明用户之间流转 QEL 的条件。发起或确认流转，即表示您理解并接受以下内容。'],
      [
        '一、双方确认',
        '流转由发起方提出，接收方确认并上传付款凭证，再由发起方输入流转密码完成二次确认。任何一方都可以在完成前拒绝。',
      ],
      [
        '二、不可撤销',
        '二次确认后，QEL 将直接划转至接收方账户，不可逆转、无法撤销。请仔细核对对方身份、数量与数额。',
      ],
      [
        '三、款项与凭证',
        '合同款项由双方自行结算。{company}不代收款项，也不对凭证的真实性作出保证。',
      ],
      [
        '四、风险提示',
        '请勿向陌生人流转，谨防诈骗。请勿把流转密码告诉任何人，包括自称客服的人员。',
      ],
      ['五、争议', '本协议适用{law}。因流转产生的争议，由双方协商；协商不成的，提交{court}处理。'],
    ],
  },
  en: {
    title: 'Transfer Service Agreement',
    sections: [
      [
        '',
        'This agreement says how users transfer QEL to each other. Whoever asks for a transfer or confirms one understands and accepts it.',
      ],
      [
        '1. Both sides confirm',
        'The sender asks for the transfer, the recipient confirms it and uploads proof of payment, and the sender gives the final confirmation with the transfer password. Until then either side can refuse.',
      ],
      [
        '2. It cannot be undone',
        'After the final confirmation the QEL goes straight to the recipient. Please check who it is, the quantity and the amount.',
      ],
      [
        '3. Money and vouchers',
        'The two sides settle the money between themselves. {company} collects none of it, and does not vouch for what the vouchers say.',
      ],
      [
        '4. Beware of fraud',
        'Transfer nothing to strangers. Tell nobody your transfer password, not even somebody who claims to be from our support.',
      ],
      [
        '5. Disputes',
        'This agreement is governed by {law}. Disputes that the two sides cannot settle go to {court}.',
      ],
    ],
  },
};
