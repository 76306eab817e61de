import { article, type HelpCategory } from '../help-text';

export const transfers: HelpCategory = {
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
};
