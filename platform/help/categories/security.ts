import { article, type HelpCategory } from '../help-text';

export const security: HelpCategory = {
  name: ['安全', 'Security'],
  tools: [
    ['account_security', ['账号安全', 'Account security'], 'safety'],
    ['change_login_password', ['登录密码', 'Login password'], 'lock'],
  ],
  articles: [
    article(
      ['什么是动态口令？', 'What is a one-time code?'],
      ['动态口令，安全', 'authenticator, security'],
      [
        `动态口令由验证器应用每 30 秒生成一次。开启后，登录或流转时除了密码还需要口令，即使密码泄露，账号也是安全的。
# 开启
打开“账号安全 › 动态口令”，把密钥添加到验证器应用，输入口令完成绑定。
# 更换手机
请先在旧手机上解绑，再在新手机上重新绑定。`,
        `Your authenticator app makes a new code every 30 seconds. With it switched on, a stolen password alone opens nothing.
# Switch it on
Open "Account security › One-time codes", add the key to your authenticator and enter a code.
# A new phone
Unbind it on the old phone first, then bind it again on the new one.`,
      ],
    ),
    article(
      ['怎样识别诈骗？', 'How do I recognise fraud?'],
      ['防骗', 'fraud'],
      [
        `沃岚的工作人员不会索要您的密码、验证码或动态口令，也不会要求您把 QEL 流转到“安全账户”。
遇到这样的请求请不要回应，并在“问题反馈”中告诉我们。`,
        `Nobody from Varnel ever asks for your password or a code, or wants you to transfer QEL to a "safe account".
Do not answer such requests, and tell us about them under "Feedback".`,
      ],
    ),
    article(
      ['为什么需要实名认证？', 'Why must I verify my identity?'],
      ['实名认证', 'identity'],
      [
        `流转、提取和发布文章需要实名认证，以保护每一位用户的资产。证件照片加密传输，只用于核验。`,
        `Transfers, withdrawals and articles need a verified identity; it protects everybody's holdings. Photos of your documents are sent encrypted and used for the check alone.`,
      ],
    ),
    article(
      ['手机丢了怎么办？', 'What if I lose my phone?'],
      ['手机丢失', 'lost phone'],
      [
        `请尽快在另一台设备上登录并重置登录密码，旧手机会随之退出登录。然后修改流转密码。`,
        `Log in on another device as soon as you can and reset your login password: the lost phone is logged out. Then change your transfer password.`,
      ],
    ),
  ],
};
