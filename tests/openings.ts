/** Opens every route with records of the local platform, for tests that go over all screens. */
import { ROUTES } from '@/core/navigation/route-names';
import type { RouteName, RouteParams, SimpleRouteName } from '@/core/navigation/routes';
import type { CardPurposeQuota } from '@/features/compute/api';
import type { Control } from '../platform/control/control';

export const ACCOUNT = '13800138000';
const OTHER = '13900139000';
const PROJECT = { projectId: '101', currencyPair: 'ZHIX/QEL' };

/** Access to a running platform from outside. */
export class PlatformClient {
  constructor(private readonly address: string) {}

  /** Calls a control function. */
  async control<Name extends keyof Control>(name: Name, ...given: Parameters<Control[Name]>) {
    const request = { method: 'POST', body: JSON.stringify(given) };
    const answer = await fetch(`${this.address}/control/${name}`, request);
    if (!answer.ok) throw new Error(await answer.text());
    return (await answer.json()) as Awaited<ReturnType<Control[Name]>>;
  }

  /** First record of a list, which is paged if it has a filter. */
  async first<Row>(path: string, filter?: object): Promise<Row> {
    const { accessToken } = await this.control('logIn', ACCOUNT);
    const answer = await fetch(`${this.address}/admin${path}`, {
      headers: { Authorization: `Bearer ${accessToken}`, 'Content-Type': 'application/json' },
      ...(filter && {
        method: 'POST',
        body: JSON.stringify({ current: 1, size: 1, ...filter }),
      }),
    });
    const { data } = (await answer.json()) as { data?: Row[] | { records: Row[] } | null };
    const [row] = (Array.isArray(data) ? data : data?.records) ?? [];
    if (!row) throw new Error(`${path} has no record.`);
    return row;
  }
}

const article = async (platform: PlatformClient) => {
  const { id, title, userId } = await platform.first<{ id: string; title: string; userId: string }>(
    '/community/article/pageInfo',
    {},
  );
  return { articleId: id, title, userId };
};

const game = async (platform: PlatformClient) => {
  const filter = { period: 'ALL' };
  const { gameId } = await platform.first<{ gameId: string }>(
    '/game/player/participation/page',
    filter,
  );
  return { id: String(gameId) };
};

/** Round from one of the two histories of a game. */
const roundOf = (history: 'round' | 'metric/history') => async (platform: PlatformClient) => {
  const { id: gameId } = await game(platform);
  const filter = { gameId, period: 'ALL' };
  const { roundId } = await platform.first<{ roundId: string }>(
    `/game/player/${history}/page`,
    filter,
  );
  return { roundId: String(roundId) };
};

const airdrop = async (platform: PlatformClient) => ({
  project: await platform.first<RouteParams['AirdropDetail']['project']>(
    '/airdrop/user/project/statistics/page',
    {},
  ),
});

const cardQuota = async (platform: PlatformClient) => {
  const quota = await platform.first<CardPurposeQuota>('/qel-card/purpose-quota/summary', {});
  const { purposeId, purposeName, quotaBalance, relateProjects } = quota;
  const projects = (relateProjects ?? []).map(({ projectId, projectName }) => ({
    id: projectId,
    name: projectName,
  }));
  return { purposeId, name: purposeName, remaining: quotaBalance, projects };
};

type Opening<Name extends RouteName> =
  RouteParams[Name] | ((platform: PlatformClient) => Promise<RouteParams[Name]>);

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
  FaqCategoryDetail: async platform => {
    const { id, name } = await platform.first<{ id: number; name: string }>('/help/big-tag/list');
    return { bigTagId: id, title: name };
  },
  FaqArticleDetail: { articleId: 101 },
  UserMigration: { latestMigrationId: '1', responseDeadline: '2030-01-01 00:00:00' },
  CompleteAccountInfo: { tempToken: 'token' },
  AirdropDetail: airdrop,
  AirdropUnlockDetail: async platform => {
    const { projectId } = (await airdrop(platform)).project;
    const { id } = await platform.first<{ id: string }>('/airdrop/user/project/page', {
      projectId,
    });
    return { airdropId: id };
  },

  TransferMsgDetail: async platform => {
    await platform.control('sendTransfer', OTHER, 5, ACCOUNT);
    return platform.first('/system/message/page', {});
  },

  GameParticipationDetail: game,
  GameMetricRoundDetail: roundOf('metric/history'),
  GameInvestRoundDetail: roundOf('round'),
  GameInvestAppeal: roundOf('round'),

  CommunityDetail: article,
  CommentList: article,
  PublishComment: article,

  WithdrawMethodInfo: [undefined, platform => platform.first('/user/account/list')],
  ReceiveTransfer: platform => platform.first('/user/qel/transfer/page/receive', {}),
  TransferToOthers: platform => platform.first('/user/qel/transfer/page/apply', {}),
  WholesalerTransferDetail: async platform => ({
    id: await platform.control('sendInstitutionalTransfer', 250),
  }),
  WithdrawDetail: platform => platform.first('/user/asset/withdrawal/detail/page', {}),
  Payment: platform => platform.control('placeMerchantOrder', { amount: 20 }),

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
  FeedbackDetail: platform => platform.first('/api/feedback/page', {}),
  VideoPlay: { url: 'https://varnel.example/film.mp4', isMinio: false },
  ConfirmLogin: { qrCode: 'web-login' },

  Market: PROJECT,
  ProductIntro: PROJECT,
  OrderList: [{ type: 'CurrentOrder' }, { type: 'HistoryOrder' }, { type: 'TradeRecord' }],
  OrderDetail: platform => platform.first('/order/page', { statusList: [1, 2, 3, 4] }),

  RechargeQueue: PROJECT,
  QelPoolDetailList: PROJECT,
  QelPoolRechargeList: PROJECT,
  WriteOffList: PROJECT,
  Withhold: PROJECT,
  ProjectInfo: [PROJECT, { ...PROJECT, initialTab: 'roadmap' }],
  ProjectDetail: { id: PROJECT.projectId },
  // one for each status
  RoadMapDetail: Array.from({ length: 17 }, (_, place) => async (platform: PlatformClient) => ({
    id: await platform.control('roadmapAt', place + 1),
  })),
  RoadMapGanttChart: PROJECT,
  RoadMapDaysSetting: async platform => ({
    roadmapId: await platform.control('roadmapAt', 9),
    type: 1,
  }),

  ApplyDetail: platform => platform.first('/user/compute/apply/page', {}),
  ComputeRecordDetail: platform => platform.first('/user/assets/detail/page', {}),
  ComputeCardActivationSuccess: { amount: 100, quota: 20, purposeId: '1', purposeName: 'Training' },
  ComputeCardSupportedProjects: cardQuota,
  ComputeCardUsageDetail: cardQuota,
};

/** Every route, once for each of its openings. */
export const openings = Object.values(ROUTES).flatMap(name => {
  const variants: readonly unknown[] = [OPENINGS[name]].flat();
  return variants.map((given, place) => ({
    name,
    title: variants.length > 1 ? `${name} (${place + 1})` : name,
    paramsFrom: async (platform: PlatformClient) =>
      (typeof given === 'function' ? await given(platform) : given) as never,
  }));
});
