/**
 * Keeps the page's texts as pairs, Chinese first and English second, and looks them up through one
 * shared language index. The index is read at each lookup, so text already on the page keeps its
 * old language after a change.
 */
const TEXTS = {
  greeting: ['你好，', 'Hello, '],
  slogan: ['读懂行情，抢占先机', 'Read the market, move first'],
  start: ['开始对局', 'Start a round'],
  shop: ['道具商店', 'Item shop'],
  services: ['更多功能', 'More'],
  buy: ['买入', 'Buy'],
  sell: ['卖出', 'Sell'],
  profit: ['本轮收益', 'Profit'],
  reward: ['奖励', 'Reward'],
  again: ['再来一局', 'Play again'],
  back: ['返回', 'Back'],
  password: ['流转密码', 'Transfer password'],
  purchase: ['购买', 'Purchase'],
  paying: ['正在购买…', 'Purchasing…'],
  bought: ['已放入背包', 'It is in your bag'],
  failed: ['购买失败', 'The purchase failed'],
  seconds: ['秒', 's'],
} as const;

let language: 0 | 1 = 0;

export const setLanguage = (code: string) => {
  // Only the exact code "en" selects English; "en-US" gives Chinese.
  language = code === 'en' ? 1 : 0;
  document.documentElement.lang = code;
};

export const t = (name: keyof typeof TEXTS): string => TEXTS[name][language];
