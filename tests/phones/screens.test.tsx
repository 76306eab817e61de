/**
 * Opens every screen with React Native's own components and data of the local platform: on Android in
 * Chinese, on iOS in English.
 */
import { format } from 'node:util';
import { render } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';
import { navigationRef, resetToSimple } from '@/core/navigation/ref';
import { ROUTES } from '@/core/navigation/route-names';
import type { RouteName, RouteParams, SimpleRouteName } from '@/core/navigation/routes';
import type { PageResult } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';
import { keyValueStorage } from '@/device/storage';
import { getAllArticleList } from '@/features/community/api';
import {
  getCardQuotas,
  getComputeApplyRecordList,
  getUserAirdropPage,
  getUserAirdropProjectPage,
} from '@/features/compute/api';
import {
  getGamePlayerMetricHistoryPage,
  getGamePlayerParticipationPage,
  getGamePlayerRoundPage,
} from '@/features/game/records/api';
import { getAllMessageList } from '@/features/messages/api';
import { getFeedbackList, getHelpBigTagList } from '@/features/system/api';
import { getOrderListByPage } from '@/features/trading/api';
import {
  getReceiveTransferRecords,
  getSendTransferRecords,
  getWithdrawalOrderPage,
  getWithdrawalTypeList,
} from '@/features/transfer/api';
import { getPowAssetDetailList } from '@/features/wallet/api';
import { LANG_STORAGE_KEY } from '@/localisation/i18n';
import { Root } from '@/startup/Root';
import type { Control } from '../../platform/control/control';
import { findComplaints } from './complaints';
import { network } from './native';

/** Calls a control function of the local platform. */
const control = async <Name extends keyof Control>(
  name: Name,
  ...given: Parameters<Control[Name]>
) => {
  const request = { method: 'POST', body: JSON.stringify(given) };
  const answer = await fetch(`${process.env.PLATFORM}/control/${name}`, request);
  if (!answer.ok) throw new Error(await answer.text());
  return (await answer.json()) as Awaited<ReturnType<Control[Name]>>;
};

const first = async <Row,>(
  list: Promise<ApiResult<PageResult<Row> | Row[] | null | undefined>>,
) => {
  const [, answer] = await list;
  const [row] = (Array.isArray(answer) ? answer : answer?.records) ?? [];
  if (!row) throw new Error('The platform has no record for this screen.');
  return row;
};

const ACCOUNT = '13800138000';
const OTHER = '13900139000';
const PROJECT = { projectId: '101', currencyPair: 'ZHIX/QEL' };

const page = { current: 1, size: 1 };
const transfers = { ...page, transferId: '', id: '' } as const;

const article = async () => {
  const { id, title, userId } = await first(getAllArticleList(page));
  return { articleId: id, title, userId };
};

const game = async () => {
  const { gameId } = await first(getGamePlayerParticipationPage({ ...page, period: 'ALL' }));
  return { id: String(gameId) };
};

const round = async () => {
  const { id: gameId } = await game();
  const { roundId } = await first(getGamePlayerRoundPage({ ...page, gameId, period: 'ALL' }));
  return { roundId: String(roundId) };
};

const airdrop = async () => ({ project: await first(getUserAirdropProjectPage(page)) });

const cardQuota = async () => {
  const { purposeId, purposeName, quotaBalance, relateProjects } = await first(getCardQuotas());
  const projects = (relateProjects ?? []).map(({ projectId, projectName }) => ({
    id: projectId,
    name: projectName,
  }));
  return { purposeId, name: purposeName, remaining: quotaBalance, projects };
};

type Opening<Name extends RouteName> = RouteParams[Name] | (() => Promise<RouteParams[Name]>);

/** Parameters of all routes that require some, and of others that look different with them. */
const OPENINGS: {
  readonly [Name in Exclude<RouteName, SimpleRouteName>]: Opening<Name> | readonly Opening<Name>[];
} & { readonly [Name in SimpleRouteName]?: readonly Opening<Name>[] } = {
  EnterCodeLogin: { type: 'phone', account: ACCOUNT },
  Register: [{ type: 'phone' }, { type: 'email' }],
  Tabbar: [
    { screen: 'Home' },
    { screen: 'Markets' },
    { screen: 'Community' },
    { screen: 'PersonalCenter' },
  ],

  OtherPeoplesHomepage: article,
  Settings: [{ tab: 'security' }, { tab: 'trade' }, { tab: 'about' }],
  FaqCategoryDetail: async () => {
    const { id, name } = await first(getHelpBigTagList());
    return { bigTagId: id, title: name };
  },
  FaqArticleDetail: { articleId: 101 },
  UserMigration: { latestMigrationId: '1', responseDeadline: '2030-01-01 00:00:00' },
  CompleteAccountInfo: { tempToken: 'token' },
  AirdropDetail: airdrop,
  AirdropUnlockDetail: async () => {
    const { projectId } = (await airdrop()).project;
    return { airdropId: (await first(getUserAirdropPage({ ...page, projectId }))).id };
  },

  TransferMsgDetail: async () => {
    await control('sendTransfer', OTHER, 5, ACCOUNT);
    return first(getAllMessageList(page));
  },

  GameParticipationDetail: game,
  GameMetricRoundDetail: async () => {
    const { id: gameId } = await game();
    const { roundId } = await first(getGamePlayerMetricHistoryPage({ ...page, gameId }));
    return { roundId: String(roundId) };
  },
  GameInvestRoundDetail: round,
  GameInvestAppeal: round,

  CommunityDetail: article,
  CommentList: article,
  PublishComment: article,

  WithdrawMethodInfo: [undefined, () => first(getWithdrawalTypeList())],
  ReceiveTransfer: () => first(getReceiveTransferRecords(transfers)),
  TransferToOthers: () => first(getSendTransferRecords(transfers)),
  WholesalerTransferDetail: async () => ({ id: await control('sendInstitutionalTransfer', 250) }),
  WithdrawDetail: () => first(getWithdrawalOrderPage({ ...page, id: '' })),
  Payment: () => control('placeMerchantOrder', { amount: 20 }),

  Webview: { uri: 'https://varnel.example' },
  LibreChat: {
    payload: {
      manageBaseURL: '',
      token: '',
      email: '',
      userName: '',
      nickname: '',
      userId: '',
      phone: '',
      isCertified: 1,
      timestamp: 0,
    },
  },
  FeedbackResult: { feedbackNo: 'FB1' },
  FeedbackDetail: () => first(getFeedbackList({ ...page, userId: '' })),
  VideoPlay: { url: 'https://varnel.example/film.mp4', isMinio: false },
  ConfirmLogin: { qrCode: 'web-login' },

  Market: PROJECT,
  ProductIntro: PROJECT,
  OrderList: [{ type: 'CurrentOrder' }, { type: 'HistoryOrder' }, { type: 'TradeRecord' }],
  OrderDetail: () =>
    first(getOrderListByPage({ ...page, currencyPair: '', statusList: [1, 2, 3, 4] })),

  RechargeQueue: PROJECT,
  QelPoolDetailList: PROJECT,
  QelPoolRechargeList: PROJECT,
  WriteOffList: PROJECT,
  Withhold: PROJECT,
  ProjectInfo: [PROJECT, { ...PROJECT, initialTab: 'roadmap' }],
  ProjectDetail: { id: PROJECT.projectId },
  // one for each status
  RoadMapDetail: Array.from({ length: 17 }, (_, place) => async () => ({
    id: await control('roadmapAt', place + 1),
  })),
  RoadMapGanttChart: PROJECT,
  RoadMapDaysSetting: async () => ({ roadmapId: await control('roadmapAt', 9), type: 1 }),

  ApplyDetail: () => first(getComputeApplyRecordList(page)),
  ComputeRecordDetail: () => first(getPowAssetDetailList(page)),
  ComputeCardActivationSuccess: { amount: 100, quota: 20, purposeId: '1', purposeName: 'Training' },
  ComputeCardSupportedProjects: cardQuota,
  ComputeCardUsageDetail: cardQuota,
};

/** Exceptions and console errors since the last screen was checked. */
const errors: string[] = [];

const describeError = (error: unknown): string => {
  if (!(error instanceof Error)) return String(error);
  if (error instanceof AggregateError) return error.errors.map(describeError).join('\n');
  return error.stack ?? error.message;
};

let app: ReturnType<typeof render> | undefined;

const TICK_MS = 20;
/** Upper limit for pages that wait for a web view. Counted in ticks, since a busy machine may be slow. */
const MOST_TICKS = 75;

const tick = () => new Promise(resolve => setTimeout(resolve, TICK_MS));

const isLoading = () =>
  network.requests > 0 ||
  Boolean(app?.UNSAFE_queryAllByProps({ accessibilityRole: 'progressbar' }).length);

/** Waits until nothing has been loading for three ticks. */
const settle = async () => {
  for (let ticks = 0, calm = 0; calm < 3 && ticks < MOST_TICKS; ticks += 1) {
    await tick();
    calm = isLoading() ? 0 : calm + 1;
  }
};

/** The first run compiles the whole app. */
const START_TIMEOUT_MS = 300_000;

/** Starts the app, also after a screen has crashed it. */
const startApp = async () => {
  app?.unmount();
  app = render(<Root />);
  while (!navigationRef.isReady()) await tick();
  await settle();
};

beforeAll(async () => {
  // React schedules its renders itself, as in the app, and needs no act()
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  jest.spyOn(console, 'error').mockImplementation((...given) => {
    const [text = '', ...values] = given.map(describeError);
    errors.push(format(text.replaceAll('%o', '%s'), ...values));
  });
  keyValueStorage.setItem(LANG_STORAGE_KEY, Platform.OS === 'ios' ? 'en' : 'zh');
  const { accessToken, refreshToken, userInfo } = await control('logIn', ACCOUNT);
  useUserInfo.getState().updateToken(accessToken, refreshToken);
  useUserInfo.getState().updateUser(userInfo);
  useUserSettings.setState({ isAgreePrivacy: true, appPreference: 'all' });
  await startApp();
}, START_TIMEOUT_MS);

const openings = Object.values(ROUTES).flatMap(name => {
  const variants: readonly unknown[] = [OPENINGS[name]].flat();
  return variants.map((opening, place) => ({
    name,
    opening,
    title: variants.length > 1 ? `${name} (${place + 1})` : name,
  }));
});

test.each(openings)(`$title on ${Platform.OS}`, async ({ name, opening }) => {
  try {
    const params = typeof opening === 'function' ? await opening() : opening;
    if (!navigationRef.isReady()) await startApp();
    resetToSimple(name, params);
    await settle();
    const shown = navigationRef.getRootState()?.routes.at(-1)?.name;
    if (shown !== name && name !== 'Welcome') errors.push(`The app shows ${shown} instead.`);
  } catch (error) {
    errors.push(describeError(error));
  }
  const complaints = [...errors.splice(0), ...findComplaints([app?.toJSON() ?? []].flat())];
  if (complaints.length) throw Object.assign(new Error(), { stack: complaints.join('\n') });
});
