/*
 * Supplies the help content on accounts and login as plain data, which the list of all categories
 * places first. Texts come in pairs, Chinese then English, and each article is built from a title
 * pair, a keyword pair and a body pair. Bodies are template literals whose line breaks are part of
 * the text, and lines that begin with "# " head a section. The tools pair a key with a name in
 * both languages and a further short string.
 */
import { article, type HelpCategory } from '../help-text';

/**
 * Body lines start at the left margin because indentation would end up in the text. When a section
 * is added or removed, change both languages, as their "# " headings run in parallel. The articles
 * state behaviour that must stay in step with the app: a code is valid for five minutes and works
 * once, a new code replaces the older one, a password reset logs other devices out while a new
 * login phone does not. They also quote menu paths such as "Settings › Account security", which go
 * stale if those labels are renamed.
 */
export const account: HelpCategory = {
  name: ['账号与登录', 'Account and login'],
  tools: [
    ['login_phone', ['登录手机号', 'Login phone'], 'user'],
    ['login_email', ['登录邮箱', 'Login email'], 'message'],
    ['wechat_binding', ['微信绑定', 'WeChat'], 'comment'],
    ['invitation_code', ['邀请好友', 'Invite friends'], 'share2'],
    ['user_migration', ['账号迁移', 'Migration'], 'refresh'],
    ['delete_account', ['注销账号', 'Delete account'], 'delete'],
  ],
  articles: [
    article(
      ['收不到验证码怎么办？', 'What if no verification code arrives?'],
      ['验证码，登录', 'code, login'],
      [
        `验证码一般在一分钟内送达，五分钟内有效，只能使用一次。
# 手机验证码
请确认手机号与区号填写正确，手机没有欠费，并查看短信应用的拦截记录。
重新获取后，只有最新的一条有效。
# 邮箱验证码
请查看垃圾邮件文件夹。企业邮箱可能会延迟几分钟。
# 仍然收不到
倒计时结束后再获取一次；连续多次仍未收到，请在“问题反馈”里告诉我们您的手机型号。`,
        `A code usually arrives within a minute, is valid for five, and works once.
# Codes by SMS
Check the number and its calling code, and look at the messages that your phone has blocked.
If you ask again, only the newest code counts.
# Codes by email
Look into the spam folder. Company mail servers may take a few minutes.
# Still nothing
Wait for the countdown and ask once more. If that fails too, tell us your phone's model under "Feedback".`,
      ],
    ),
    article(
      ['如何更换登录手机号？', 'How do I change my login phone?'],
      ['手机号，安全', 'phone, security'],
      [
        `打开“设置 › 账号安全 › 登录手机号”，先验证当前的手机号或邮箱，再绑定新的手机号。
# 旧号码已停用
选择“其他验证方式”，用登录邮箱或动态口令验证。
# 更换之后
下次登录请使用新的号码；通过旧号码登录的设备不会被退出。`,
        `Open "Settings › Account security › Login phone", prove that it is you, then bind the new number.
# The old number is gone
Choose another way to verify: your login email, or a one-time code of your authenticator.
# Afterwards
Log in with the new number from now on. Devices that are logged in stay so.`,
      ],
    ),
    article(
      ['忘记登录密码怎么办？', 'What if I forget my login password?'],
      ['密码，登录', 'password, login'],
      [
        `没有密码也可以用验证码登录。登录后在“设置 › 账号安全 › 登录密码”中选择重置，验证身份后设置新密码。
重置密码后，其他设备会退出登录。`,
        `You can always log in with a code instead. Then choose "Settings › Account security › Login password" and set a new one.
After a reset your other devices are logged out.`,
      ],
    ),
    article(
      ['微信登录提示没有账号？', 'WeChat says that I have no account?'],
      ['微信，登录', 'WeChat, login'],
      [
        `微信首次登录时，请选择“已有账号”并登录一次，微信就会与您的账号绑定；没有账号则选择新建。
解除绑定在“设置 › 账号安全 › 微信”中进行。`,
        `When you log in by WeChat for the first time, choose "existing account" and log in once: from then on the two belong together. Without an account, choose to create one.
To undo it, open "Settings › Account security › WeChat".`,
      ],
    ),
    article(
      ['如何邀请好友？', 'How do I invite friends?'],
      ['邀请', 'invitation'],
      [
        `在“个人中心 › 邀请码”中复制邀请链接或保存二维码。好友注册时填写您的邀请码，就会出现在您的邀请列表里。`,
        `Copy your link or save the QR code under "Profile › Invitation code". Friends who register with your code appear in your list.`,
      ],
    ),
    article(
      ['注销账号前需要做什么？', 'What must I do before I delete my account?'],
      ['注销', 'deletion'],
      [
        `注销不可恢复，请先处理好您的资产。
# 检查清单
账户中没有 QEL 和项目产品；没有进行中的订单、流转或提取；没有未处理的申诉。
# 冷静期
提交后有冷静期。在此期间登录并选择放弃，账号就会保留。`,
        `A deletion cannot be undone, so settle your holdings first.
# Checklist
No QEL and no products in the account; no open order, transfer or withdrawal; no open appeal.
# Time to think
After you hand it in there is a waiting period. Log in and choose to abandon the deletion, and the account stays.`,
      ],
    ),
  ],
};
