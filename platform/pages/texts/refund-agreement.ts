/*
 * Holds the refund terms for purchases of QEL, and for game rounds with invalid data, as plain
 * data in Chinese and English.
 */
import type { Text } from './text';

/**
 * The periods are written into the sentences of both versions: seven days to apply, three working
 * days for the review, one to seven working days for the money to arrive. A changed period must be
 * edited in both. Sections 1 to 4 concern QEL bought with money, while section 5 concerns tickets
 * and items, refunded to the PoW account. The text contains no placeholders.
 */
export const refundAgreement: Text = {
  zh: {
    title: '退款协议',
    sections: [
      ['', '本协议说明买入 QEL 后的退款条件。'],
      ['一、可以退款的情形', '支付成功但 QEL 未到账；同一订单被重复扣款；因系统故障造成数量错误。'],
      ['二、不支持退款的情形', '已使用、已流转或已兑换的 QEL，以及因兑换比例变化产生的差额。'],
      [
        '三、如何申请',
        '请在支付后七日内，通过“帮助与反馈”提交订单号与支付凭证。我们会在三个工作日内审核。',
      ],
      ['四、到账时间', '审核通过后，款项按原支付方式退回，通常需要一至七个工作日。'],
      [
        '五、游戏轮次的退款',
        '被判定为无效数据的轮次，门票及道具可申请一次性退款，由游戏的项目发起人处理，原路退回 PoW 账户。',
      ],
    ],
  },
  en: {
    title: 'Refund Agreement',
    sections: [
      ['', 'This agreement says when a purchase of QEL is refunded.'],
      [
        '1. What is refunded',
        'Payments for which no QEL arrived, payments taken twice for one order, and wrong quantities after a fault of the system.',
      ],
      [
        '2. What is not',
        'QEL that has been used, transferred or exchanged, and differences that come from a changed exchange ratio.',
      ],
      [
        '3. How to ask',
        'Within seven days of the payment, send the order number and the receipt through “Help and feedback”. We review it within three working days.',
      ],
      [
        '4. When it arrives',
        'An approved refund goes back the way the payment came, usually within one to seven working days.',
      ],
      [
        '5. Rounds of a game',
        'For a round whose data were found invalid, tickets and items can be refunded once. The owner of the game decides, and the refund goes back to the PoW account.',
      ],
    ],
  },
};
