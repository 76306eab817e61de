import type { useStack } from '@/core/navigation/navigation';
import type { HelpTool } from '@/core/navigation/routes';
import { BUYING_ROUTE } from '@/features/wallet/shared/buying-route';

type Push = ReturnType<typeof useStack>['push'];

/** Actions that need more than opening a screen. */
export type ToolTask = 'payPassword' | 'checkUpdate' | 'clearCache' | 'migration';

type ToolAction = ToolTask | ((push: Push) => void);

const buy = (push: Push) => push(BUYING_ROUTE);
const exchange = (push: Push) => push('ApplyEnterpriseList');
const pow = (push: Push) => push('PowDetails');
const applications = (push: Push) => push('ApplyRecords');
const records = (push: Push) => push('ComputeRecords');
const invite = (push: Push) => push('InvitationCode');

/** Actions by tool code. Some tools have several codes. */
const TOOLS: Readonly<Record<string, ToolAction>> = {
  compute_purchase: buy,
  rechargeiap: buy,
  rechargepage: buy,
  compute_exchange: exchange,
  applyenterpriselist: exchange,
  pow_details: pow,
  powdetails: pow,
  transfer: push => push('Transfer'),
  apply_records: applications,
  applyrecords: applications,
  compute_records: records,
  computerecords: records,
  trade_settings: push => push('Settings', { tab: 'trade' }),
  pay_password: 'payPassword',
  login_email: push => push('LoginEmail'),
  login_phone: push => push('LoginPhone'),
  change_login_password: push => push('UserPassword', { type: 'edit' }),
  wechat_binding: push => push('Wechat'),
  check_update: 'checkUpdate',
  clear_app_cache: 'clearCache',
  invitation_link: invite,
  invitation_code: invite,
  trading_vurl: push => push('UnityWebGL'),
  trading_vurl_clear_cache: push => push('UnityWebGL', { clearCacheOnOpen: true }),
  account_security: push => push('AccountSecurity'),
  delete_account: push => push('DeleteAccount'),
  user_migration: 'migration',
};

const normalizeToolCode = (code: string | null | undefined) =>
  (code ?? '')
    .trim()
    .toLowerCase()
    .replace(/[\s-]+/g, '_');

/** Action of a tool code; undefined if unknown. */
export const toolOf = (code: string | null | undefined): ToolAction | undefined => {
  const name = normalizeToolCode(code);
  return Object.hasOwn(TOOLS, name) ? TOOLS[name] : undefined;
};

/** Enabled tools of a category in display order. */
export const shownTools = (tools: readonly HelpTool[] | null | undefined) =>
  (tools ?? [])
    .filter(({ status }) => status === undefined || status === 1)
    .sort((one, other) => (one.sort ?? 0) - (other.sort ?? 0));
