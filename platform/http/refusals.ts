/** Business codes with their user messages. The comments describe the app's reaction. */
export const REFUSALS = {
  badRequest: [400, '参数错误', 'Wrong parameter'],
  notFound: [404, '记录不存在', 'There is no such record'],
  /** The app asks for a TOTP code and repeats the request with it. */
  totpRequired: [3500, '请输入TOTP验证码', 'Please enter your one-time code'],
  wrongTotp: [3500, 'TOTP验证码错误', 'Wrong one-time code'],

  wrongLogin: [3001, '账号或密码错误', 'Wrong account or password'],
  /** Offers registration. */
  notRegistered: [3004, '该账号尚未注册', 'This account is not registered'],
  alreadyRegistered: [
    3005,
    '该账号已注册，请直接登录',
    'This account exists already, please log in',
  ],
  wrongSentCode: [3006, '验证码错误或已失效', 'Wrong or expired verification code'],
  weakPassword: [3007, '密码长度需为6至20位', 'The password needs 6 to 20 characters'],
  passwordsDiffer: [3008, '两次输入的密码不一致', 'The passwords differ'],
  unknownInviteCode: [3009, '邀请码无效', 'Invalid invite code'],
  wrongAddress: [3010, '手机号或邮箱格式错误', 'Invalid phone number or e-mail address'],
  spentTicket: [
    3011,
    '授权已失效，请重新授权',
    'The authorisation has expired, please start again',
  ],
  wechatNotBound: [3012, '该微信尚未绑定账号', 'This WeChat is not bound to an account'],
  boundElsewhere: [3013, '该身份已绑定其他账号', 'This identity is bound to another account'],
  boundAlready: [3021, '已绑定，请先解绑或更换', 'Bound already: unbind or change it first'],
  anotherPerson: [
    3016,
    '认证身份与账号绑定的身份不一致',
    'This is not the identity of the account',
  ],
  wrongPassword: [3017, '密码错误', 'Wrong password'],
  /** The password sheet stays open. */
  wrongPayPassword: [5012, '流转密码错误', 'The transfer password is wrong'],
  noPayPassword: [
    5012,
    '您还未设置流转密码，请先在“账号安全”中设置',
    'Please set a transfer password under Account Security first',
  ],
  payPasswordForm: [3018, '交易密码需为6位数字', 'The transfer password needs 6 digits'],
  payPasswordExists: [3019, '已设置交易密码', 'There is a transfer password already'],
  migrationOver: [3020, '已超过选择期限', 'The time to choose is over'],
  marketClosed: [4001, '非交易时间', 'The market is closed'],
  priceOutOfRange: [4002, '下单价格超出范围', 'The price is out of range'],
  tooLittle: [4003, '可用数量不足', 'The available quantity is not enough'],
  orderClosed: [4004, '订单已完成，不能撤销', 'The order is closed and cannot be cancelled'],
  /** The change of the phone number or e-mail address starts again. */
  phoneTaken: [5160, '该手机号已绑定其他账号', 'This phone number belongs to another account'],
  phoneUnproven: [5161, '请重新验证新手机号', 'Please verify the new phone number again'],
  emailTaken: [5170, '该邮箱已绑定其他账号', 'This e-mail address belongs to another account'],
  emailUnproven: [5171, '请重新验证新邮箱', 'Please verify the new e-mail address again'],
  /** Opens the screen for confirming the identity. */
  confirmIdentity: [5144, '请重新认证身份', 'Please confirm your identity again'],
  /** Opens the identity verification. */
  notCertified: [5175, '未认证四要素，不能操作', 'Please verify your identity first'],
  /** The captcha stays open and shows a new picture. */
  wrongCaptcha: [3014, '图形验证码错误', 'Wrong captcha'],
  spentCaptcha: [3015, '图形验证码已失效', 'The captcha has expired'],
} as const satisfies Record<string, readonly [code: number, zh: string, en: string]>;

export type RefusalName = keyof typeof REFUSALS;
