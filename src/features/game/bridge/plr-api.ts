import { path } from '@/core/request/path';
import { id, pick, type Fields } from './game-page-api';
import { plrRequest } from './plr-request';

/*
 * Endpoints of the game server: projects with versions and shares, subscriptions, market history, and
 * computing tasks. Each function takes the message of the page.
 */

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH';

const call =
  (method: Method, address: (message: Fields) => string, ...fields: string[]) =>
  (message: Fields) => {
    const sent = fields.length ? pick(message, ...fields) : undefined;
    const part = method === 'GET' ? { query: sent } : { body: sent };
    return plrRequest({ method, path: address(message), ...part }, message);
  };

const projects = () => '/projects';
const shares = ({ project_id }: Fields) => path`/projects/${id(project_id)}/shares`;
const share = ({ project_id, share_id }: Fields) =>
  path`/projects/${id(project_id)}/shares/${id(share_id)}`;
const versions = ({ project_id }: Fields) => path`/projects/${id(project_id)}/versions`;
const subscriptions = () => '/subscriptions';
const subscription = ({ subscription_id }: Fields) => path`/subscriptions/${id(subscription_id)}`;

type Task = 'cointegration' | 'path-finding' | 'backtest';

const tasks =
  (kind: Task) =>
  ({ project_id, version_id }: Fields) =>
    path`/projects/${id(project_id)}/versions/${id(version_id)}/${kind}/tasks`;
const task =
  (kind: Task) =>
  ({ project_id, version_id, task_id }: Fields) =>
    path`/projects/${id(project_id)}/versions/${id(version_id)}/${kind}/tasks/${id(task_id)}`;
const submissions = ({ project_id, version_id }: Fields) =>
  path`/projects/${id(project_id)}/versions/${id(version_id)}/backtest/submissions`;

const TASK = ['task_template_id', 'params', 'vurl_id', 'auto_nav', 'pair'] as const;

export const plrCreateProject = call('POST', projects, 'name', 'original_pow');
export const plrGetProjects = call('GET', projects);

export const plrShareProject = call(
  'POST',
  shares,
  'to_user_id',
  'role_type',
  'is_paid',
  'order_id',
);
export const plrGetShares = call('GET', shares);
export const plrGetShare = call('GET', share);
export const plrUpdateShare = call('PUT', share, 'role_type');

export const plrGetVersions = call('GET', versions);
export const plrSaveVersion = call('POST', versions, 'version_id', 'params');

export const plrGetSubscriptions = call('GET', subscriptions);
export const plrCreateSubscription = call(
  'POST',
  subscriptions,
  'subscription_type',
  'project_id',
  'config',
);
export const plrGetSubscription = call('GET', subscription);
export const plrUpdateSubscription = call('PATCH', subscription, 'status', 'config');
export const plrDeleteSubscription = (message: Fields) =>
  plrRequest({ method: 'DELETE', path: subscription(message) }, message);

export const plrGetHistoryStocks = call(
  'GET',
  () => '/history-stocks',
  'current',
  'size',
  'keyContentSearch',
);
export const plrGetHistoryKlines = call(
  'GET',
  () => '/history-klines/kline',
  'symbol',
  'granularity',
  'start_time',
  'end_time',
);

export const plrTriggerCointegrationTask = call('POST', tasks('cointegration'), ...TASK);
export const plrGetCointegrationTask = call('GET', task('cointegration'));
export const plrTriggerPathFindingTask = call('POST', tasks('path-finding'), ...TASK);
export const plrGetPathFindingTask = call('GET', task('path-finding'));
export const plrTriggerBacktestTask = call('POST', tasks('backtest'), 'task_template_id', 'params');
export const plrGetBacktestTask = call('GET', task('backtest'));
export const plrSubmitBacktestResult = call(
  'POST',
  submissions,
  'backtest_task_id',
  'data',
  'amount',
  'currency',
);
