/*
 * Supplies the help content on QEL: what it is, how to buy it or apply for it, how to activate
 * cards and when airdrops unlock. Tools and articles are plain data in Chinese and English pairs,
 * and the longer bodies are divided by "# " lines.
 */
import { article, type HelpCategory } from '../help-text';

/**
 * The first article explains the two libraries, fixed for transfers, withdrawals and projects,
 * circulation for market orders; the market category's advice on low balances builds on that
 * split, so change them together. The application article sends readers to "Circulation", which is
 * also the name of a tool here. The card article promises codes of 8 characters, in which capitals
 * do not matter and neither 0 nor O occurs, and must follow the format of the cards. The article
 * on buying opens directly with a heading, so a body need not have an introduction.
 */
export const compute: HelpCategory = {
  name: ['算力与 QEL', 'Compute and QEL'],
  tools: [
    ['compute_purchase', ['算力购买', 'Buy QEL'], 'add'],
    ['compute_exchange', ['算力流通', 'Circulation'], 'refresh'],
    ['apply_records', ['申请记录', 'Applications'], 'order'],
    ['compute_records', ['算力明细', 'QEL ledger'], 'detail'],
    ['pow_details', ['PoW 明细', 'PoW ledger'], 'detail'],
  ],
  articles: [
    article(
      ['QEL 是什么？', 'What is QEL?'],
      ['QEL，新手', 'QEL, beginners'],
      [
        `QEL 是平台的算力词元。您可以用它购买算力、参与项目、在市场中流通，也可以流转给其他用户。
# 两个词元库
固定词元库用于流转、提取和参与项目；流通词元库用于市场下单。两者之间可以随时互转，不收取费用。`,
        `QEL is the platform's token for compute power. With it you buy compute, take part in projects, trade on the markets, or transfer it to somebody else.
# Two libraries
The fixed library serves transfers, withdrawals and projects; the circulation library serves orders on the markets. You can move QEL between them at any time, free of charge.`,
      ],
    ),
    article(
      ['如何购买 QEL？', 'How do I buy QEL?'],
      ['购买，支付', 'buying, payment'],
      [
        `# 安卓手机
在“个人中心 › 购买”中输入数量，通过支付宝付款。
# iPhone
通过 App Store 购买固定档位，费用由苹果收取。
# 付款后没有到账
请不要重复付款。打开“购买记录”查看订单状态，通常几分钟内会自动更新。`,
        `# On Android
Enter a quantity under "Profile › Buy" and pay with Alipay.
# On an iPhone
Choose one of the fixed packages; the App Store takes the payment.
# Paid, but nothing arrived
Do not pay again. The order is listed under your purchases and is usually updated within minutes.`,
      ],
    ),
    article(
      ['如何向企业申请算力？', 'How do I apply to an enterprise?'],
      ['申请，企业', 'application, enterprise'],
      [
        `在“算力流通”中选择一家企业，填写数量和用途后提交。企业报价后，您会在消息中心和“流转记录 › 收到的”里看到订单，确认并上传凭证即可完成。`,
        `Choose an enterprise under "Circulation", enter the quantity and hand it in. Once it has quoted a price you find the order in your messages and under "Transfer records › Received". Confirm it there with a voucher.`,
      ],
    ),
    article(
      ['如何激活算力卡？', 'How do I activate a compute card?'],
      ['算力卡', 'compute card'],
      [
        `打开“个人中心 › 算力卡激活”，输入卡上的 8 位激活码，或扫描卡上的二维码。激活后词元立即到账，专用额度可在“额度使用”中查看。
# 提示激活码无效
字母不区分大小写，不含数字 0 和字母 O。每张卡只能激活一次。`,
        `Open "Profile › Activate a card" and enter the 8 characters on the card, or scan its QR code. The tokens arrive at once; what may only be spent for a purpose stands under "Quotas".
# The code is not accepted
Capitals do not matter, and there is neither a 0 nor an O. Each card works once.`,
      ],
    ),
    article(
      ['空投的 PoW 什么时候解锁？', 'When is an airdrop unlocked?'],
      ['空投，PoW', 'airdrop, PoW'],
      [
        `每次空投分多期解锁。在“个人中心 › 空投”中选择项目，可以看到每一期的时间和数量。`,
        `Each airdrop is unlocked in several periods. Choose a project under "Profile › Airdrops" to see when and how much.`,
      ],
    ),
  ],
};
