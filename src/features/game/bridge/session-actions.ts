import { paged, plain, record, type Action } from './action';
import * as api from './game-page-api';
import { pick } from './game-page-api';
import { dataReply, recordsReply, statusReply } from './replies';

/** Actions for game sessions, from joining one to its rewards. */
export const SESSION_ACTIONS: Readonly<Record<number, Action>> = {
  120: {
    label: '游戏请求发放游戏奖励',
    run: record(
      message => api.grantGameReward(pick(message, 'projectId', 'sessionId')),
      statusReply,
    ),
  },
  121: { label: '游戏请求查询奖励发放状态', run: plain(api.getRewardStatus, dataReply()) },
  123: { label: '游戏请求获取Session列表', run: plain(api.getSessionList, recordsReply) },
  125: {
    label: '游戏请求开始/进入一个对局, 校验 (返回bool状态)',
    run: plain(sessionId => api.startGame({ sessionId }), statusReply),
  },
  126: {
    label: '上报Metrics',
    run: record(
      message => api.reportMetrics(pick(message, 'projectId', 'sessionId', 'settlementResult')),
      statusReply,
    ),
  },
  128: {
    label: '游戏请求创建资产消耗分配池',
    secret: true,
    run: record(
      message =>
        api.createAssetConsumptionPool(pick(message, 'sessionId', 'assets'), message.token),
      statusReply,
    ),
  },
  130: {
    label: '游戏请求结束当前对局,校验,(返回bool状态)',
    run: record(message => api.endGame(pick(message, 'sessionId')), statusReply),
  },
  131: {
    label: '获取奖励历史',
    run: record(
      message => api.getRewardHistory({ ...pick(message, 'projectId'), ...paged(message) }),
      dataReply(),
    ),
  },
  133: {
    label: '校验支付密码和 totp 并生成token',
    secret: true,
    run: record(
      message => api.checkPasswordAndTOTP(pick(message, 'sessionId', 'payPassword', 'totpCode')),
      dataReply('{}'),
    ),
  },
  135: { label: '获取session metrics指标', run: record(api.getSessionMetrics, dataReply('{}')) },
};
