/*
 * Supplies the help content on market orders, from order types and trading hours to cancelling and
 * low balances, as Chinese and English pairs.
 */
import { article, type HelpCategory } from '../help-text';

/**
 * Trading hours are given in Beijing time in the Chinese text and as UTC+8 in the English one,
 * which is the same offset. The last article assumes that orders draw on the circulation library
 * alone, and that QEL in the fixed library must be moved first.
 */
export const market: HelpCategory = {
  name: ['市场与订单', 'Markets and orders'],
  tools: [['trade_settings', ['流通设置', 'Trade settings'], 'setting']],
  articles: [
    article(
      ['限价单和市价单有什么区别？', 'Limit or market order?'],
      ['订单', 'orders'],
      [
        `# 限价单
按您指定的价格或更好的价格成交，可能不会立刻成交。
# 市价单
按当前最优价格立刻成交，实际价格可能与看到的略有不同。`,
        `# Limit order
It is filled at your price or a better one, and may have to wait.
# Market order
It is filled at once at the best price there is, which may differ a little from the one you saw.`,
      ],
    ),
    article(
      ['什么时候可以下单？', 'When can I place orders?'],
      ['交易时段', 'trading hours'],
      [
        `每个交易对都有自己的流通时段，以北京时间计算。时段之外可以查看行情，不能下单。`,
        `Each pair has trading hours of its own, in UTC+8. Outside them you can follow the market but place no orders.`,
      ],
    ),
    article(
      ['如何撤销订单？', 'How do I cancel an order?'],
      ['订单，撤销', 'orders, cancel'],
      [
        `在“订单 › 当前订单”中打开订单并选择撤销。已成交的部分不会退回，未成交部分的 QEL 会立即解冻。`,
        `Open it under "Orders › Open" and cancel it. What was filled stays filled; the rest of your QEL is free again at once.`,
      ],
    ),
    article(
      ['为什么下单时提示余额不足？', 'Why is my balance too low for an order?'],
      ['余额', 'balance'],
      [
        `下单使用流通词元库。请在“算力账户”中把 QEL 从固定词元库转入流通词元库，再重新下单。`,
        `Orders use your circulation library. Move QEL there from the fixed library under "Compute account", then try again.`,
      ],
    ),
  ],
};
