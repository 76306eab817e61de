import { settings } from '@/core/settings';
import { useUserInfo } from '@/core/stores/session';
import { none, paged, plain, record, server, type Action } from './action';
import {
  handleCaptureScreenshot,
  handleNativeCapability,
  handleOpenExternalBrowser,
} from './device-actions';
import * as api from './game-page-api';
import { pick } from './game-page-api';
import {
  handleExitGame,
  handleGetEnv,
  handleLanguageSelect,
  handleSendUserInfo,
} from './local-actions';
import { handleDynamicPassThrough } from './pass-through';
import { PLR_ACTIONS } from './plr-actions';
import {
  handlePay,
  handlePurchaseMultiCurrency,
  handlePurchaseProp,
  transferPowOnce,
} from './purchases';
import {
  auditReply,
  dataReply,
  envelopeReply,
  statusReply,
  symbolsReply,
  textReply,
} from './replies';
import { SESSION_ACTIONS } from './session-actions';
import { handleGetTask, handleRunUnityTask } from './tasks';

const AUDIT = [
  'projectId',
  'yieldWithCosts',
  'yieldWithoutCosts',
  'volarity',
  's_ratio',
  'i_ratio',
  'md',
  'match_id',
  'r_duration',
];

const INVOICE = [
  'businessId',
  'transactionType',
  'invoiceType',
  'headerType',
  'headerName',
  'taxId',
  'headerId',
];

/** Actions by number. The numbers and the format of the replies are fixed, as released games rely on them. */
export const ACTIONS: Readonly<Record<number, Action>> = {
  ...SESSION_ACTIONS,
  ...PLR_ACTIONS,
  102: { run: handleSendUserInfo },
  103: { run: handleRunUnityTask },
  104: { run: handleGetTask },
  105: { label: '获取资源' },
  106: {
    run: record(
      message =>
        api.genericQuery({
          tableName: 'us_stocks_symbols',
          selectColumns: ['symbol', 'market_capitalization', 'name'],
          conditions: message.keyContentSearch ? { symbol: message.keyContentSearch } : {},
          orderBy: {},
          ...paged(message),
        }),
      symbolsReply,
    ),
  },
  107: {
    run: record(message => {
      const { name, description, volume } = message;
      return api.systemProjectSave({ name, intro: description, total: volume, ...message });
    }, dataReply()),
  },
  108: { run: handleExitGame },
  109: { label: '游戏请求保存业务数据', run: record(api.saveBusinessData, statusReply) },
  110: { label: '游戏请求获取业务数据', run: record(api.getBusinessData, dataReply()) },
  111: {
    label: '游戏请求获取道具列表',
    run: record(
      message => api.tradingVurlItemPage({ projectId: message.rootProjectId, ...paged(message) }),
      dataReply(),
    ),
  },
  112: {
    label: '游戏请求获取单个道具信息',
    run: record(({ propId }) => api.tradingVurlItemDetail(propId), dataReply()),
  },
  113: { label: '游戏请求购买道具', secret: true, run: handlePurchaseProp },
  114: {
    label: '游戏请求获取维基列表',
    run: record(message => api.getWikiList({ ...message, ...paged(message) }), dataReply('[]')),
  },
  115: { label: '游戏请求获取单个维基信息', run: plain(api.getWikiDetail, dataReply('{}')) },
  116: { label: '游戏请求获取单个股票详情' },
  117: { label: '游戏查询密码状态', run: none(api.checkPayPassword, statusReply) },
  118: {
    label: '游戏请求设置支付密码',
    secret: true,
    run: plain(payPassword => api.setPayPassword({ payPassword }), statusReply),
  },
  119: {
    label: '游戏请求获取系统项目信息',
    secret: true,
    run: record(
      ({ apiKey, secretKey }) =>
        api.systemProjectInfo({
          apiKey: String(apiKey || settings.game.apiKey),
          apiSecret: String(secretKey || settings.game.apiSecret),
        }),
      envelopeReply,
    ),
  },
  122: { label: '游戏请求查询是否免密', run: none(api.checkPasswordFree, statusReply) },
  124: { label: '游戏请求查询指定 Session' },
  127: {
    label: '游戏请求查询用户是否开启TOTP',
    run: none(
      () => api.checkTOTPStatus({ userId: useUserInfo.getState().user?.id ?? '' }),
      statusReply,
    ),
  },
  129: { label: '游戏请求获取环境变量', run: handleGetEnv },
  132: { label: '多币种购买游戏物品', run: handlePurchaseMultiCurrency },
  134: {
    label: '提交训练审核数据',
    run: record(message => api.submitTrainingAuditData(pick(message, ...AUDIT)), auditReply),
  },
  136: { label: '查询训练进度', run: record(api.queryTrainingProgress, dataReply('{}')) },
  137: { label: '发起项目 Pow 转移请求', run: server(transferPowOnce) },
  138: {
    label: '查询待处理或历史的转入记录',
    run: server(message =>
      api.getTransferRecord(pick(message, 'current', 'size', 'projectId', 'status')),
    ),
  },
  139: {
    label: '分页查询消息',
    run: server(({ current, size, messageTypeList }) =>
      api.getMessagePage({ current, size, messageTypeList: messageTypeList ?? [] }),
    ),
  },
  140: { label: '获取消息详情', run: server(({ id }) => api.getMessageDetail(id)) },
  141: { label: '获取未读消息数量', run: none(api.getUnreadMessageCount, envelopeReply) },
  142: {
    label: '删除站内消息',
    run: server(({ messageIdList }) => api.deleteMessage({ messageIdList: messageIdList ?? [] })),
  },
  143: {
    label: '搜索用户',
    run: server(({ userNameOrId }) => api.searchUser({ userNameOrId: userNameOrId ?? '' })),
  },
  144: {
    label: '确认或拒绝转账',
    secret: true,
    run: server(message =>
      api.transferConfirm(
        pick(message, 'totpBatchCode', 'totpCode', 'id', 'status', 'payPassword'),
      ),
    ),
  },
  145: {
    label: '分页查询 QEL 转账记录',
    run: server(message =>
      api.getQelTransferRecord(pick(message, 'current', 'size', 'status', 'projectId')),
    ),
  },
  146: { label: '开票申请', run: server(message => api.invoiceApply(pick(message, ...INVOICE))) },
  147: {
    label: '查询当前用户指定道具订阅信息',
    run: server(({ itemId }) => api.getItemSubscription(itemId)),
  },
  169: {
    label: '返回参数是一个 String 类型的秒级时间戳',
    run: none(api.getSystemSecondMills, envelopeReply),
  },
  171: { label: '处理语言选择，触发 171 事件', run: handleLanguageSelect },
  172: {
    label: '获取线上空间视频URL，触发 172 事件',
    run: plain(api.getOnlineSpaceVideoUrl, envelopeReply),
  },
  173: { label: '占位处理' },
  174: { label: '拉起支付', run: handlePay },
  175: { label: '动态透传接口事件', secret: true, run: handleDynamicPassThrough },
  176: { label: '新增子项目信息事件', run: record(api.addSubProjectInfo, textReply) },
  177: { label: '获取个人账户资产', run: record(api.getUserHoldings, envelopeReply) },
  178: { label: '标记消息已读', run: server(api.markMessageRead) },
  179: { run: handleNativeCapability },
  180: {
    label: '获取当前项目的 QEL 池信息',
    run: record(api.fetchProjectQelPoolOverview, dataReply()),
  },
  181: { label: '游戏截图保存到相册', run: handleCaptureScreenshot },
  182: { label: '打开外部浏览器', run: handleOpenExternalBrowser },
};

export const findAction = (action: unknown) =>
  typeof action === 'number' ? ACTIONS[action] : undefined;

export const isSecretAction = (action: unknown) => findAction(action)?.secret === true;
