import type { Amount } from '@/core/formats/numbers';

/* All routes with their parameters. The names as constants are in route-names.ts. */

/** The route has no parameters. */
type None = undefined;

type ById = { id: string };
type ByProject = { projectId: string };

type BaseRoutes = {
  Welcome: None;
  Login: None;
  LoginByVerifyCode: None;
  LoginByEmailVerifyCode: None;
  /** If `account` is set, users can't edit it. `areaCode`: calling code of a phone number. */
  Register: { type?: AccountKind; account?: string; areaCode?: number } | None;
  CodeLogin: None;
  PasswordLogin: None;
  /** `account`: phone number or e-mail address that received the code. */
  EnterCodeLogin: { type: AccountKind; account: string };
};

type AccountKind = 'phone' | 'email';

type TabbarRoutes = { Tabbar: { screen?: TabName } | None };

/** The tabs inside `Tabbar`. */
export type TabName = 'Home' | 'Markets' | 'Community' | 'PersonalCenter';

type UserRoutes = {
  HomePage: None;
  /** `isOfficial`: 1 for an official account. */
  OtherPeoplesHomepage: { userId: string; isOfficial?: number };
  AuthCenter: None;
  StartingAuth: None;
  UserSettings: None;
  Settings: { tab?: 'security' | 'trade' | 'about' } | None;
  Avatar: None;
  NickName: None;
  AssetOverview: None;
  AssetDetailList: { assetCode?: string } | None;
  PayPassword: None;
  UserPassword: { type?: PasswordChange } | None;
  PayPasswordChange: { type?: PasswordChange } | None;
  AccountSecurity: None;
  FrequentlyAskedQuestions: None;
  FaqCategoryDetail: { bigTagId: string | number; title: string; tools?: HelpTool[] };
  FaqArticleDetail: { articleId: string | number };
  FaqSearch: None;
  EditPage: None;
  InvitationCode: None;
  Wechat: None;
  /** `redirectTo`: route that replaces the screen after the phone number is saved. */
  LoginPhone: { redirectTo?: SimpleRouteName } | None;
  LoginEmail: None;
  UserMigration: { latestMigrationId: string; responseDeadline: string };
  ReAuth: None;
  UserAuthInfo: None;
  /** `tempToken`: from a network identity login without an existing account. */
  CompleteAccountInfo: { tempToken: string };
  NetworkIdentity: None;
  OverseasUserAuth: None;
  /** `selectedProject`: selection from `AirdropProjectSelect`; null for all projects. */
  AirdropList: { selectedProject?: { id: string; name: string } | null } | None;
  AirdropProjectSelect: { selectedProjectId?: string } | None;
  AirdropDetail: { project: AirdropProjectStatistics };
  AirdropUnlockDetail: { airdropId: string };
};

/** "reset" doesn't require the old password. */
type PasswordChange = 'reset' | 'edit';

/** A self-service tool of a help category. */
export type HelpTool = {
  id?: string | number;
  toolCode?: string | null;
  name: string;
  /** URL of an image, SVG markup, or the name of an icon. */
  icon?: string | null;
  /** Visible if missing or 1. */
  status?: number;
  sort?: number;
};

export type AirdropProjectStatistics = {
  projectId?: string;
  projectCode: string;
  projectName: string;
  projectDesc?: string;
  projectIcon?: string;
  lastAirdropTime?: string;
  totalReceivedPow: Amount;
  estimatedQelValue: Amount;
  totalUnlockedPow: Amount;
  lockedPow: Amount;
};

type MessageRoutes = {
  MessageCenter: None;
  TransferMsgDetail: ById;
  Likes: None;
  Comments: None;
  Notices: None;
  Follows: None;
  Activitys: None;
};

type GameRoutes = {
  GameList: None;
  UnityWebGL: { externalUrl?: string; clearCacheOnOpen?: boolean } | None;
  ParticipationRecords: None;
  GameParticipationDetail: ById & {
    name?: string;
    icon?: string;
    cumulativePoints?: number;
    cumulativeIncome?: number;
    weeklyPoints?: number;
  };
  GameMetricRoundDetail: GameRound;
  GameInvestRoundDetail: GameRound & Complaint;
  GameInvestAppeal: GameRound & Complaint;
};

type GameRound = { roundId: string; gameName?: string; gameIcon?: string };
type Complaint = { complaintStatus?: number | null; refundStatus?: number | null };

type CommunityRoutes = {
  CommunityList: None;
  CommunityDetail: { articleId: string };
  CommunityPublish: None;
  History: None;
  CommentList: { articleId: string; title: string };
  /** For a reply, `parentCommentId` and `userName` are the parent comment's id and author. */
  PublishComment: { articleId: string; parentCommentId?: string; userName?: string };
};

type PaymentRoutes = {
  /** `businessType`: numeric string; "-1" or missing for all types. */
  PaymentDetailList: { businessType?: string } | None;
  RechargePage: None;
  RechargeList: None;
  Withdraw: None;
  WithdrawMethod: None;
  /** Adds a new account if `id` is missing. */
  WithdrawMethodInfo: { id?: string } | None;
  PayPal: { amount?: number; currency?: string } | None;
  RechargeIAP: None;
  Transfer: None;
  TransferConfirm: None;
  TransferResult: None;
  TransferRecord: { initialTab?: 'transfer' | 'received' } | None;
  ReceiveTransfer: ById;
  WholesalerTransferDetail: ById;
  TransferToOthers: ById;
  WithdrawDetail: ById;
  WithdrawList: None;
  Payment: { transactionNo: string; varnelOrderNo: string };
};

type SystemRoutes = {
  Search: None;
  Preference: None;
  PrivacyPolicy: None;
  AboutUs: None;
  Webview: { uri: string; title?: string; fullScreen?: boolean };
  /** `uri` is missing in environments without a chat service. */
  LibreChat: { uri?: string; title?: string; payload: ChatConfiguration };
  DeleteAccount: None;
  ScanCode: None;
  ScanCodeSignIn: None;
  Feedback: None;
  FeedbackResult: { feedbackNo: string };
  FeedbackHistory: None;
  FeedbackDetail: ById;
  /** `isMinio`: whether `url` is a path in the file service. Default: true. */
  VideoPlay: { url: string; isMinio?: boolean };
  /** `qrCode`: scanned code of the browser that wants to log in. */
  ConfirmLogin: { qrCode: string };
  Notification: None;
};

/** Message to the chat page once it is ready. */
type ChatConfiguration = {
  manageBaseURL: string;
  token: string;
  email: string;
  userName: string;
  nickname: string;
  userId: string;
  phone: string;
  isCertified: number;
  timestamp: number;
};

type TradeRoutes = {
  Market: ByProject & { currencyPair: string };
  ProductIntro: ByProject;
};

type OrderRoutes = {
  OrderList:
    { currencyPair?: string; type?: 'CurrentOrder' | 'HistoryOrder' | 'TradeRecord' } | None;
  OrderDetail: { orderId: string };
};

type ProjectRoutes = {
  RechargeQueue: ByProject;
  QelPoolDetailList: ByProject;
  QelPoolRechargeList: ByProject;
  WriteOffList: ByProject;
  Withhold: ByProject;
  ProjectInfo: ByProject & { currencyPair: string; initialTab?: 'roadmap' };
  RoadMapDetail: ById;
  RoadMapGanttChart: ByProject;
  /**
   * `type`: 1 after the funding first fell short, 2 after the second time. `messageId`: message to refresh after
   * saving.
   */
  RoadMapDaysSetting: {
    roadmapId: string;
    type: 1 | 2;
    isPreview?: boolean;
    messageId?: string;
  };
  /** `id`: same type as in the product list, since ids are compared strictly. */
  ProjectDetail: { id: string | number };
};

type ComputeRoutes = {
  Apply: { enterpriseId?: string; enterpriseName?: string; exchangeRate?: Amount } | None;
  ApplyDetail: ById;
  ApplyRecords: None;
  AccountDetails: None;
  PowTransfer: None;
  ComputeRecords: None;
  ComputeRecordDetail: { businessId: string; id?: string };
  /** Opened from `Apply`, the selection is returned to its form. */
  ApplyEnterpriseList: { from?: 'Apply' } | None;
  PowDetails: None;
  ComputeCardActivation: None;
  ComputeCardActivationSuccess: CardRedeemResult;
  ComputeCardUsage: None;
  ComputeCardSupportedProjects: CardQuota;
  ComputeCardUsageDetail: CardQuota & { purposeId: string };
};

/** Result of redeeming a compute card. `quota` is only set for cards with a purpose. */
export type CardRedeemResult = {
  amount: Amount;
  quota?: Amount;
  purposeId?: string | null;
  purposeName?: string | null;
  relateProjects?: { projectId: string; projectName: string; projectIcon?: string }[] | null;
};

export type CardProject = { id: string; name: string; projectIcon?: string };

type CardQuota = { name: string; remaining: Amount; projects: CardProject[] };

/** Screens that only exist in development builds. */
export type DevelopmentRoutes = { Gallery: { section?: string } | None };

export type RouteParams = BaseRoutes &
  TabbarRoutes &
  UserRoutes &
  MessageRoutes &
  GameRoutes &
  CommunityRoutes &
  PaymentRoutes &
  SystemRoutes &
  TradeRoutes &
  OrderRoutes &
  ProjectRoutes &
  ComputeRoutes &
  DevelopmentRoutes;

export type RouteName = keyof RouteParams;

/** Routes without required parameters. */
export type SimpleRouteName = {
  [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never;
}[RouteName];

/** Parameters as a rest argument, which is optional for routes without required parameters. */
export type ParamsArgument<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];
