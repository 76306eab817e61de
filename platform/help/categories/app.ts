/*
 * Supplies the help content on the app itself, namely language, notices, updates and the cache, as
 * Chinese and English pairs.
 */
import { article, type HelpCategory } from '../help-text';

/**
 * The bodies are single paragraphs without "# " headings. They name menu entries in each language,
 * so a renamed entry needs a change in both texts.
 */
export const app: HelpCategory = {
  name: ['应用', 'The app'],
  tools: [
    ['check_update', ['检查更新', 'Check for updates'], 'refresh'],
    ['clear_app_cache', ['清除缓存', 'Clear cache'], 'clean'],
  ],
  articles: [
    article(
      ['如何切换语言？', 'How do I change the language?'],
      ['语言', 'language'],
      [
        `打开“设置 › 语言设置”，选择简体中文或 English，立即生效。`,
        `Open "Settings › Language" and choose. It changes at once.`,
      ],
    ),
    article(
      ['如何收到重要通知？', 'How do I get important notices?'],
      ['通知', 'notifications'],
      [
        `请在手机设置中允许沃岚发送通知。您也可以在“消息通知”中绑定微信服务号，重要消息会同时发送到微信。`,
        `Allow notifications for Varnel in your phone's settings. You can also bind the WeChat service account under "Notifications".`,
      ],
    ),
  ],
};
