/*
 * Supplies the help content on the game and the community, with two tools that open the game, as
 * Chinese and English pairs.
 */
import { article, type HelpCategory } from '../help-text';

/**
 * The article on slow loading quotes the second tool by its name and says that it stands above.
 * Renaming that tool or moving the tools below the articles would make the advice wrong in both
 * languages.
 */
export const community: HelpCategory = {
  name: ['游戏与社区', 'Game and community'],
  tools: [
    ['trading_vurl', ['进入游戏', 'Open the game'], 'enjoy'],
    ['trading_vurl_clear_cache', ['清除缓存进入', 'Open it afresh'], 'clean'],
  ],
  articles: [
    article(
      ['游戏加载很慢怎么办？', 'The game loads slowly. What can I do?'],
      ['游戏', 'game'],
      [
        `首次进入需要下载资源，请使用无线网络。仍然很慢时，点击上方工具“清除缓存进入”。`,
        `The first start downloads its data, so use Wi-Fi. If it stays slow, try the tool "Open it afresh" above.`,
      ],
    ),
    article(
      ['为什么我的文章没有显示？', 'Why is my article not shown?'],
      ['文章，审核', 'article, review'],
      [
        `文章发布后需要审核，一般几分钟内完成。请检查阅读权限是否设为公开。`,
        `Each article is reviewed first, which usually takes minutes. Check too whether everybody may read it.`,
      ],
    ),
    article(
      ['如何屏蔽或举报他人？', 'How do I block or report somebody?'],
      ['举报，屏蔽', 'report, block'],
      [
        `在对方主页右上角可以屏蔽；长按文章可以选择不感兴趣或举报。`,
        `You can block people on their page. Press long on an article to hide or report it.`,
      ],
    ),
  ],
};
