/*
 * Checks and redeems activation codes, and reports the quotas that cards bring. Redeeming uses up
 * the card, credits its amount to the ledger and, for a card with a purpose and a quota, adds a
 * quota entry. Balances are not stored anywhere: the summary, the project options and the history
 * are computed from the account's entries on each request. Purposes name their projects by code,
 * and these are looked up in the world when an answer is built.
 */
import type {
  CardCheckResult,
  CardProjectOption,
  CardPurposeQuota,
  CardQuotaRecord,
} from '@/features/compute/api';
import type { CardRedeemResult } from '@/core/navigation/routes';
import type { Translated } from '../base/translated';
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount, toNumber } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';

/** Purpose for which a card's quota can be used, with the codes of the projects that accept it. */
type Purpose = { id: string; name: Translated; codes: readonly string[] };

/** Card with its printed activation code. */
export type ComputeCard = {
  code: string;
  amount: number;
  purposeId?: string;
  quota?: number;
  state: 'new' | 'used' | 'expired';
};

/**
 * One change of a quota. The balance of a purpose is the sum of its entries, so a correction is
 * made by adding an entry.
 */
export type QuotaEntry = {
  accountId: string;
  purposeId: string;
  time: number;
  /** Negative if quota was used. */
  change: number;
  description: Translated;
};

const INVALID_CODE: RefusalRow = [5031, '激活码无效', 'This activation code is not valid'];

const PURPOSES: readonly Purpose[] = [
  {
    id: '701',
    name: ['智能训练与推理', 'Training and inference'],
    codes: ['ZHIX', 'LUMA', 'HAIY', 'FENG'],
  },
  { id: '702', name: ['数字内容渲染', 'Rendering'], codes: ['LUMA', 'MOXI'] },
  { id: '703', name: ['绿色农业与气象', 'Farming and weather'], codes: ['HAIY'] },
];

/**
 * Builds new objects on every call because redeeming changes a card's state; a shared list would
 * carry used cards over into another world.
 */
export const seedCards = (): ComputeCard[] => [
  { code: 'QEL8K2M5', amount: 500, purposeId: '701', quota: 2_000, state: 'new' },
  { code: 'VN26QEL1', amount: 100, state: 'new' },
  { code: 'PAST2025', amount: 100, state: 'expired' },
  { code: 'USED2026', amount: 100, state: 'used' },
];

/**
 * This exact array marks an entry as a grant, because quotasOf compares descriptions by identity.
 * An equal copy would count towards the balance but not towards the total granted.
 */
const GRANTED: Translated = ['算力卡激活', 'Card activation'];
const USED: Translated = ['参与', 'Participation: '];
const RETURNED: Translated = ['退回', 'Refund: '];

const projectOf = ({ projects }: World, code: string) =>
  projects.find(project => project.code === code);

/** Activated cards of the first account, and the use of their quotas. */
export const seedQuotas = (world: World) => {
  const [first] = world.accounts.all;
  if (!first) return;
  const add = (purposeId: string, daysAgo: number, change: number, description: Translated) =>
    world.quotaEntries.push({
      ...{ accountId: first.id, purposeId, change, description },
      time: world.clock.now() - daysAgo * DAY_MS,
    });
  // Falls back to the code itself in both languages when the project is not in the world.
  const describe = ([zh, en]: Translated, code: string): Translated => {
    const name = projectOf(world, code)?.name ?? [code, code];
    return [`${zh}${name[0]} roadmap`, `${en}${name[1]} roadmap`];
  };
  add('701', 58, 3_000, GRANTED);
  // The 22 uses grow from 20 to 93.5 and run from 56 to 3.5 days ago, adding up to 1,248.5. That
  // is less than the 3,000 granted before them, so the balance stays positive.
  Array.from({ length: 22 }, (_, index) =>
    add('701', 56 - index * 2.5, -(20 + index * 3.5), describe(USED, index % 2 ? 'ZHIX' : 'HAIY')),
  );
  add('701', 0.8, 66.5, describe(RETURNED, 'HAIY'));
  add('702', 40, 800, GRANTED);
  add('702', 12, -120.25, describe(USED, 'LUMA'));
  add('703', 5, 260, GRANTED);
};

/**
 * The filter returns a new array, which lets the history route sort it without disturbing the
 * order of the world's entries.
 */
const entriesOf = ({ world, account }: Call, purposeId: string) =>
  world.quotaEntries.filter(
    entry => entry.accountId === account.id && entry.purposeId === purposeId,
  );

const sum = (entries: readonly QuotaEntry[]) =>
  toNumber(entries.reduce((total, { change }) => total + amount(change), 0n));

const projectsOf = ({ world, isEnglish }: Call, { codes }: Purpose) =>
  codes.flatMap(code => {
    const project = projectOf(world, code);
    if (!project) return [];
    const { id: projectId, name, icon: projectIcon } = project;
    return [{ projectId, projectName: name[isEnglish ? 1 : 0], projectIcon }];
  });

const quotasOf = (call: Call): CardPurposeQuota[] =>
  PURPOSES.flatMap(purpose => {
    // A purpose appears only if the account has at least one entry for it, even if the balance has
    // since dropped to 0.
    const entries = entriesOf(call, purpose.id);
    if (!entries.length) return [];
    const granted = entries.filter(({ description }) => description === GRANTED);
    // Consumption is the total granted minus the balance, so a refund lowers it instead of
    // counting as a grant. For the seeded purpose 701, 3,000 granted, 1,248.5 used and 66.5
    // returned give a balance of 1,818 and a consumption of 1,182.
    return [
      {
        purposeId: purpose.id,
        purposeName: purpose.name[call.isEnglish ? 1 : 0],
        totalGranted: sum(granted),
        consumedAmount: toNumber(amount(sum(granted)) - amount(sum(entries))),
        quotaBalance: sum(entries),
        relateProjects: projectsOf(call, purpose),
      },
    ];
  });

const REASONS = { used: 'USED', expired: 'EXPIRED' } as const;

/**
 * Only looks at the card and changes nothing, so a code can be checked repeatedly before it is
 * redeemed.
 */
const check = (call: Call): CardCheckResult => {
  const code = call.text('activationCode');
  const card = call.world.cards.find(known => known.code === code);
  if (!card) return { pass: false, failType: 'NOT_EXIST' };
  return card.state === 'new' ? { pass: true } : { pass: false, failType: REASONS[card.state] };
};

const redeem = (call: Call): CardRedeemResult => {
  const { world, account, isEnglish } = call;
  const code = call.text('activationCode');
  // Unknown, used and expired codes all end in the same refusal here; only check tells them apart.
  const card = world.cards.find(known => known.code === code && known.state === 'new');
  if (!card) return refuse(INVALID_CODE);
  // Marking the card first means that a second request with the same code no longer finds it and
  // cannot credit the amount twice.
  card.state = 'used';
  world.ledger.post({
    accountId: account.id,
    asset: QEL,
    change: amount(card.amount),
    type: 'exchange',
    businessId: world.ids.next(),
  });
  const purpose = PURPOSES.find(({ id }) => id === card.purposeId);
  // The amount has already been credited at this point. A card without a known purpose, or with a
  // quota that is missing or 0, ends here without a quota entry.
  if (!purpose || !card.quota) return { amount: card.amount };
  world.quotaEntries.push({
    accountId: account.id,
    purposeId: purpose.id,
    time: world.clock.now(),
    change: card.quota,
    description: GRANTED,
  });
  return {
    amount: card.amount,
    quota: card.quota,
    purposeId: purpose.id,
    purposeName: purpose.name[isEnglish ? 1 : 0],
    relateProjects: projectsOf(call, purpose),
  };
};

export const cardRoutes = ({ post }: Api) => {
  post('/qel-card/code/check', check);
  post('/qel-card/code/redeem', redeem);

  post('/qel-card/purpose-quota/summary', call => {
    const { keyword, projectId } = call.fields;
    const search = typeof keyword === 'string' ? keyword.toLowerCase() : '';
    // Both conditions must hold. An empty keyword matches all purposes, and without a project id
    // the second condition is skipped.
    return quotasOf(call).filter(
      ({ purposeName, relateProjects }) =>
        purposeName.toLowerCase().includes(search) &&
        (!projectId || relateProjects?.some(project => project.projectId === projectId)),
    );
  });

  post('/qel-card/purpose-quota/project-options', (call): CardProjectOption[] => {
    const projects = quotasOf(call).flatMap(({ relateProjects }) => relateProjects ?? []);
    // Purposes can share projects, as 701 and 702 do with LUMA, so the map keeps one option for
    // each project id, in the order of first appearance.
    return [...new Map(projects.map(project => [project.projectId, project])).values()].map(
      ({ projectId, projectName }) => ({ projectId, projectName }),
    );
  });

  post('/qel-card/purpose-quota/page', call =>
    pageOf<CardQuotaRecord>(
      call,
      entriesOf(call, call.text('purposeId'))
        .sort((one, other) => other.time - one.time)
        .map(({ time, change, description }) => ({
          createTime: call.world.clock.write(time),
          description: '',
          changeEventDesc: description[call.isEnglish ? 1 : 0],
          changeAmount: change,
        })),
    ),
  );
};
