import type {
  BaseRoutes,
  CommunityRoutes,
  ComputeRoutes,
  GameRoutes,
  MessageRoutes,
  OrderRoutes,
  PaymentRoutes,
  ProjectRoutes,
  SystemRoutes,
  TabbarRoutes,
  TradeRoutes,
  UserRoutes,
} from './routes';

/** Each name under itself; none may be missing. */
type Table<Routes> = { readonly [Name in keyof Routes]: Name };

export const BASE_ROUTES: Table<BaseRoutes> = {
  Welcome: 'Welcome',
  Login: 'Login',
  LoginByVerifyCode: 'LoginByVerifyCode',
  LoginByEmailVerifyCode: 'LoginByEmailVerifyCode',
  Register: 'Register',
  CodeLogin: 'CodeLogin',
  PasswordLogin: 'PasswordLogin',
  EnterCodeLogin: 'EnterCodeLogin',
};

export const TABBAR_ROUTES: Table<TabbarRoutes> = {
  Tabbar: 'Tabbar',
};

export const USER_ROUTES: Table<UserRoutes> = {
  HomePage: 'HomePage',
  OtherPeoplesHomepage: 'OtherPeoplesHomepage',
  AuthCenter: 'AuthCenter',
  StartingAuth: 'StartingAuth',
  UserSettings: 'UserSettings',
  Settings: 'Settings',
  Avatar: 'Avatar',
  NickName: 'NickName',
  AssetOverview: 'AssetOverview',
  AssetDetailList: 'AssetDetailList',
  PayPassword: 'PayPassword',
  UserPassword: 'UserPassword',
  PayPasswordChange: 'PayPasswordChange',
  AccountSecurity: 'AccountSecurity',
  FrequentlyAskedQuestions: 'FrequentlyAskedQuestions',
  FaqCategoryDetail: 'FaqCategoryDetail',
  FaqArticleDetail: 'FaqArticleDetail',
  FaqSearch: 'FaqSearch',
  EditPage: 'EditPage',
  InvitationCode: 'InvitationCode',
  Wechat: 'Wechat',
  LoginPhone: 'LoginPhone',
  LoginEmail: 'LoginEmail',
  UserMigration: 'UserMigration',
  ReAuth: 'ReAuth',
  UserAuthInfo: 'UserAuthInfo',
  CompleteAccountInfo: 'CompleteAccountInfo',
  NetworkIdentity: 'NetworkIdentity',
  OverseasUserAuth: 'OverseasUserAuth',
  AirdropList: 'AirdropList',
  AirdropProjectSelect: 'AirdropProjectSelect',
  AirdropDetail: 'AirdropDetail',
  AirdropUnlockDetail: 'AirdropUnlockDetail',
};

export const MESSAGE_ROUTES: Table<MessageRoutes> = {
  MessageCenter: 'MessageCenter',
  TransferMsgDetail: 'TransferMsgDetail',
  Likes: 'Likes',
  Comments: 'Comments',
  Notices: 'Notices',
  Follows: 'Follows',
  Activitys: 'Activitys',
};

export const GAME_ROUTES: Table<GameRoutes> = {
  GameList: 'GameList',
  UnityWebGL: 'UnityWebGL',
  ParticipationRecords: 'ParticipationRecords',
  GameParticipationDetail: 'GameParticipationDetail',
  GameMetricRoundDetail: 'GameMetricRoundDetail',
  GameInvestRoundDetail: 'GameInvestRoundDetail',
  GameInvestAppeal: 'GameInvestAppeal',
};

export const COMMUNITY_ROUTES: Table<CommunityRoutes> = {
  CommunityList: 'CommunityList',
  CommunityDetail: 'CommunityDetail',
  CommunityPublish: 'CommunityPublish',
  History: 'History',
  CommentList: 'CommentList',
  PublishComment: 'PublishComment',
};

export const PAYMENT_ROUTES: Table<PaymentRoutes> = {
  PaymentDetailList: 'PaymentDetailList',
  RechargePage: 'RechargePage',
  RechargeList: 'RechargeList',
  Withdraw: 'Withdraw',
  WithdrawMethod: 'WithdrawMethod',
  WithdrawMethodInfo: 'WithdrawMethodInfo',
  PayPal: 'PayPal',
  RechargeIAP: 'RechargeIAP',
  Transfer: 'Transfer',
  TransferConfirm: 'TransferConfirm',
  TransferResult: 'TransferResult',
  TransferRecord: 'TransferRecord',
  ReceiveTransfer: 'ReceiveTransfer',
  WholesalerTransferDetail: 'WholesalerTransferDetail',
  TransferToOthers: 'TransferToOthers',
  WithdrawDetail: 'WithdrawDetail',
  WithdrawList: 'WithdrawList',
  Payment: 'Payment',
};

export const SYSTEM_ROUTES: Table<SystemRoutes> = {
  Search: 'Search',
  Preference: 'Preference',
  PrivacyPolicy: 'PrivacyPolicy',
  AboutUs: 'AboutUs',
  Webview: 'Webview',
  LibreChat: 'LibreChat',
  DeleteAccount: 'DeleteAccount',
  ScanCode: 'ScanCode',
  ScanCodeSignIn: 'ScanCodeSignIn',
  Feedback: 'Feedback',
  FeedbackResult: 'FeedbackResult',
  FeedbackHistory: 'FeedbackHistory',
  FeedbackDetail: 'FeedbackDetail',
  VideoPlay: 'VideoPlay',
  ConfirmLogin: 'ConfirmLogin',
  Notification: 'Notification',
};

export const TRADE_ROUTES: Table<TradeRoutes> = {
  Market: 'Market',
  ProductIntro: 'ProductIntro',
};

export const ORDER_ROUTES: Table<OrderRoutes> = {
  OrderList: 'OrderList',
  OrderDetail: 'OrderDetail',
};

export const PROJECT_ROUTES: Table<ProjectRoutes> = {
  RechargeQueue: 'RechargeQueue',
  QelPoolDetailList: 'QelPoolDetailList',
  QelPoolRechargeList: 'QelPoolRechargeList',
  WriteOffList: 'WriteOffList',
  Withhold: 'Withhold',
  ProjectInfo: 'ProjectInfo',
  RoadMapDetail: 'RoadMapDetail',
  RoadMapGanttChart: 'RoadMapGanttChart',
  RoadMapDaysSetting: 'RoadMapDaysSetting',
  ProjectDetail: 'ProjectDetail',
};

export const COMPUTE_ROUTES: Table<ComputeRoutes> = {
  Apply: 'Apply',
  ApplyDetail: 'ApplyDetail',
  ApplyRecords: 'ApplyRecords',
  AccountDetails: 'AccountDetails',
  PowTransfer: 'PowTransfer',
  ComputeRecords: 'ComputeRecords',
  ComputeRecordDetail: 'ComputeRecordDetail',
  ApplyEnterpriseList: 'ApplyEnterpriseList',
  PowDetails: 'PowDetails',
  ComputeCardActivation: 'ComputeCardActivation',
  ComputeCardActivationSuccess: 'ComputeCardActivationSuccess',
  ComputeCardUsage: 'ComputeCardUsage',
  ComputeCardSupportedProjects: 'ComputeCardSupportedProjects',
  ComputeCardUsageDetail: 'ComputeCardUsageDetail',
};

export const ROUTES = {
  ...BASE_ROUTES,
  ...TABBAR_ROUTES,
  ...USER_ROUTES,
  ...MESSAGE_ROUTES,
  ...GAME_ROUTES,
  ...COMMUNITY_ROUTES,
  ...PAYMENT_ROUTES,
  ...SYSTEM_ROUTES,
  ...TRADE_ROUTES,
  ...ORDER_ROUTES,
  ...PROJECT_ROUTES,
  ...COMPUTE_ROUTES,
};
