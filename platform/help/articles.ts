type Translated = readonly [zh: string, en: string];

export type HelpText = {
  title: Translated;
  /** Comma-separated. */
  tags: Translated;
  /**
   * One paragraph per line. Lines that start with "#" are headings, which the table of contents
   * lists.
   */
  body: Translated;
};

type HelpCategory = {
  name: Translated;
  tools: readonly (readonly [code: string, name: Translated, icon: string])[];
  articles: readonly HelpText[];
};

const article = (title: Translated, tags: Translated, body: Translated): HelpText => ({
  title,
  tags,
  body,
});

/** Help articles by category, with the tools that the app offers for each. */
export const HELP: readonly HelpCategory[] = [
  {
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
  },
  {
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
  },
  {
    name: ['流转与提取', 'Transfers and withdrawals'],
    tools: [
      ['transfer', ['词元流转', 'Transfer'], 'rightArrow'],
      ['pay_password', ['流转密码', 'Transfer password'], 'lock'],
    ],
    articles: [
      article(
        ['如何把 QEL 流转给别人？', 'How do I transfer QEL to somebody?'],
        ['流转', 'transfer'],
        [
          `# 发起
选择收款人，填写数量和合同金额，阅读协议后输入流转密码。
# 对方确认
对方在消息中心上传凭证并接收，或者拒绝。
# 您的二次确认
核对凭证无误后，再次输入流转密码，QEL 才会转出。`,
          `# Begin
Choose the person, enter the quantity and the amount of the contract, read the agreement and enter your transfer password.
# The other side accepts
They upload a voucher and accept in their message centre, or refuse.
# You confirm
Look at the voucher. Only when you enter your password a second time does the QEL leave your account.`,
        ],
      ),
      article(
        ['流转可以撤回吗？', 'Can I take a transfer back?'],
        ['流转，撤回', 'transfer, cancel'],
        [
          `在您二次确认之前可以拒绝凭证，QEL 不会转出。确认之后无法撤回，请务必先核对收款。`,
          `Until your second confirmation you can reject the voucher, and no QEL leaves your account. Afterwards it cannot be taken back, so check your payment first.`,
        ],
      ),
      article(
        ['提取需要多久到账？', 'How long does a withdrawal take?'],
        ['提取，到账', 'withdrawal'],
        [
          `提取申请需要人工审核，一般一至三个工作日到账。审核通过后可以在提取详情中申请发票。`,
          `People review each withdrawal; the money arrives within one to three working days. Afterwards you can ask for an invoice on its page.`,
        ],
      ),
      article(
        ['忘记流转密码怎么办？', 'What if I forget my transfer password?'],
        ['流转密码', 'transfer password'],
        [
          `点击上方工具“流转密码”，选择重置，通过手机或邮箱验证后设置新的六位密码。连续输错多次会被暂时锁定。`,
          `Use the tool "Transfer password" above, choose to reset it and prove that it is you. Too many wrong attempts lock it for a while.`,
        ],
      ),
      article(
        ['如何申请发票？', 'How do I get an invoice?'],
        ['发票', 'invoice'],
        [
          `在流转或提取的详情页选择“发票”，填写类型和抬头，上传所需文件。开具后可以在同一页面下载。`,
          `Choose "Invoice" on the page of a transfer or withdrawal, enter its kind and title and add the files asked for. You can download it there once it is issued.`,
        ],
      ),
    ],
  },
  {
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
  },
  {
    name: ['项目与路线图', 'Projects and roadmaps'],
    tools: [],
    articles: [
      article(
        ['项目的 QEL 池有什么用？', 'What is a project’s QEL pool for?'],
        ['项目，QEL 池', 'project, pool'],
        [
          `QEL 池支付项目运行的任务。余额低于警戒线时，项目会请大家充值；先充值的先核销，您可以在充值队列中看到自己的位置。`,
          `The pool pays for the project's tasks. When it runs low the project asks for more. Who pays in first is written off first: the queue shows your place.`,
        ],
      ),
      article(
        ['路线图是怎样推进的？', 'How does a roadmap move on?'],
        ['路线图，投票', 'roadmap, vote'],
        [
          `# 投票
持有者先对计划投票。
# 募集
通过后在限定时间内募集 QEL。不足时由大家投票决定下一步。
# 执行
达标后开始执行，完成里程碑时再次投票验收。`,
          `# Vote
Holders vote on the plan first.
# Fundraising
If it passes, QEL is raised within a fixed time. If that falls short, everybody votes on what to do.
# Execution
Then the work begins, and each milestone is accepted by another vote.`,
        ],
      ),
      article(
        ['参与募集有风险吗？', 'Is it risky to invest in a roadmap?'],
        ['募集，风险', 'fundraising, risk'],
        [
          `有。项目可能延期或失败，投入的 QEL 可能无法全部收回。参与前请完整阅读参与须知，只投入您能够承受的数量。`,
          `Yes. A project can be late or fail, and you may not get all of your QEL back. Read the notice to the end, and invest only what you can do without.`,
        ],
      ),
    ],
  },
  {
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
  },
  {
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
  },
  {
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
  },
];
