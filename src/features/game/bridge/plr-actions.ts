import { server, type Action } from './action';
import * as plr from './plr-api';

/** Actions of the game server. Their messages may contain API keys, so all of them are secret. */
export const PLR_ACTIONS: Readonly<Record<number, Action>> = {
  148: { label: '创建项目', secret: true, run: server(plr.plrCreateProject) },
  149: { label: '获取项目列表', secret: true, run: server(plr.plrGetProjects) },
  150: { label: '分享项目', secret: true, run: server(plr.plrShareProject) },
  151: { label: '查询分享列表', secret: true, run: server(plr.plrGetShares) },
  152: { label: '查询单个分享', secret: true, run: server(plr.plrGetShare) },
  153: { label: '更新分享权限', secret: true, run: server(plr.plrUpdateShare) },
  154: { label: '查询项目版本列表', secret: true, run: server(plr.plrGetVersions) },
  155: { label: '保存版本', secret: true, run: server(plr.plrSaveVersion) },
  156: { label: '查询订阅列表', secret: true, run: server(plr.plrGetSubscriptions) },
  157: { label: '创建订阅', secret: true, run: server(plr.plrCreateSubscription) },
  158: { label: '查询单个订阅', secret: true, run: server(plr.plrGetSubscription) },
  159: { label: '更新订阅', secret: true, run: server(plr.plrUpdateSubscription) },
  160: { label: '删除订阅', secret: true, run: server(plr.plrDeleteSubscription) },
  161: { label: '查询历史行情/股票数据', secret: true, run: server(plr.plrGetHistoryStocks) },
  162: { label: '触发协整任务', secret: true, run: server(plr.plrTriggerCointegrationTask) },
  163: { label: '查询协整任务结果', secret: true, run: server(plr.plrGetCointegrationTask) },
  164: { label: '触发寻路任务', secret: true, run: server(plr.plrTriggerPathFindingTask) },
  165: { label: '查询寻路任务结果', secret: true, run: server(plr.plrGetPathFindingTask) },
  166: { label: '触发回测任务', secret: true, run: server(plr.plrTriggerBacktestTask) },
  167: { label: '查询回测任务结果', secret: true, run: server(plr.plrGetBacktestTask) },
  168: { label: '提交回测结果', secret: true, run: server(plr.plrSubmitBacktestResult) },
  170: { label: '历史 K 线', secret: true, run: server(plr.plrGetHistoryKlines) },
};
