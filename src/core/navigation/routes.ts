import type { Amount } from '@/core/formats/numbers';

/**
 * Every route with its parameters. Screens meet by these names, so a wrong name or parameter does not
 * compile. The names as values stand in route-names.ts.
 */
type None = undefined;

type ById = { id: string };
type ByProject = { projectId: string };

type BaseRoutes = {
  Welcome: None;
  Login: None;
  LoginByVerifyCode: None;
  LoginByEmailVerifyCode: None;
  /** A given account cannot be edited; `areaCode` is the calling code of a phone. */
  Register: { type?: AccountKind; account?: string; areaCode?: number } | None;
  CodeLogin: None;
  PasswordLogin: None;
  /** `account`: where the code was sent. */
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
  /** `redirectTo`: what takes the screen's place after a successful binding. */
  LoginPhone: { redirectTo?: SimpleRouteName } | None;
  LoginEmail: None;
  UserMigration: { latestMigrationId: string; responseDeadline: string };
  ReAuth: None;
  UserAuthInfo: None;
  /** From the network-identity login that found no account. */
  CompleteAccountInfo: { tempToken: string };
  NetworkIdentity: None;
  OverseasUserAuth: None;
  /** What was chosen on `AirdropProjectSelect`; null for all projects. */
  AirdropList: { selectedProject?: { id: string; name: string } | null } | None;
  AirdropProjectSelect: { selectedProjectId?: string } | None;
  AirdropDetail: { project: AirdropProjectStatistics };
  AirdropUnlockDetail: { airdropId: string };
};

/** "reset" asks for no old password. */
type PasswordChange = 'reset' | 'edit';

/** A self-service tool of a help category. */
export type HelpTool = {
  id?: string | number;
  toolCode?: string | null;
  name: string;
  /** The address of a picture, SVG markup, or the name of an icon. */
  icon?: string | null;
  /** Absent or 1: shown. */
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
  /** With a comment to answer and the name of its author, it publishes a reply. */
  PublishComment: { articleId: string; parentCommentId?: string; userName?: string };
};

type PaymentRoutes = {
  /** `businessType`: a number as text; "-1" or absent for all. */
  PaymentDetailList: { businessType?: string } | None;
  RechargePage: None;
  RechargeList: None;
  Withdraw: None;
  WithdrawMethod: None;
  /** Without an id it adds an account. */
  WithdrawMethodInfo: { id?: string } | None;
  /** `currency`: "USD". */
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
  /** Not every environment has a chat address. */
  LibreChat: { uri?: string; title?: string; payload: ChatConfiguration };
  DeleteAccount: None;
  ScanCode: None;
  ScanCodeSignIn: None;
  Feedback: None;
  FeedbackResult: { feedbackNo: string };
  FeedbackHistory: None;
  FeedbackDetail: ById;
  /** `isMinio`: a path of the file service, not an address; true unless said otherwise. */
  VideoPlay: { url: string; isMinio?: boolean };
  /** The code of the browser that wants to log in. */
  ConfirmLogin: { qrCode: string };
  Notification: None;
};

/** What the chat page is told once it is ready. */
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
  /** `type`: 1 after the first shortfall, 2 after the second. `messageId` is refreshed after saving. */
  RoadMapDaysSetting: {
    roadmapId: string;
    type: 1 | 2;
    isPreview?: boolean;
    messageId?: string;
  };
  /** The id as the product list has it: a number never matches its text. */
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
  /** From `Apply` the choice goes back to the form. */
  ApplyEnterpriseList: { from?: 'Apply' } | None;
  PowDetails: None;
  ComputeCardActivation: None;
  ComputeCardActivationSuccess: CardRedeemResult;
  ComputeCardUsage: None;
  ComputeCardSupportedProjects: CardQuota;
  ComputeCardUsageDetail: CardQuota & { purposeId: string };
};

/** What a compute card brought; without a purpose there is no quota. */
export type CardRedeemResult = {
  amount: Amount;
  quota?: Amount;
  purposeId?: string | null;
  purposeName?: string | null;
  relateProjects?: { projectId: string; projectName: string; projectIcon?: string }[] | null;
};

export type CardProject = { id: string; name: string; projectIcon?: string };

type CardQuota = { name: string; remaining: Amount; projects: CardProject[] };

/** Pages for those who build the app; no production build holds them. */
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

/** The routes that open by their name alone. */
export type SimpleRouteName = {
  [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never;
}[RouteName];

/** The parameters as a call passes them: left out where the route has none. */
export type ParamsArgument<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];
