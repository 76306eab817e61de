import type { LabelKey } from '@/localisation/i18n';
import type { useStack } from '@/core/navigation/navigation';
import { BUYING_ROUTE } from '@/features/wallet/shared/buying-route';
import { COLORS } from '@/ui/theme/tokens';
import type { StatusType } from '@/ui/widgets/StatusTag';
import type { MessageRecord } from './api';
import {
  agreeToDebt,
  agreeToIssue,
  approveCollection,
  declineInvitation,
  followMigration,
  refuseCollection,
  refuseInstitution,
  refuseTransfer,
  rejectDebt,
  rejectIssue,
  stayBehind,
  type Question,
} from './questions';

/** What a button may do, beside opening a screen. */
export type Means = Pick<ReturnType<typeof useStack>, 'push' | 'navigate'> & {
  /** Asks once more, then sends the answer. */
  answer: (message: MessageRecord, question: Question) => unknown;
  /** Joins a project for QEL. */
  join: (message: MessageRecord) => unknown;
  /** Accepts an order of an institution with the contract. */
  sign: (message: MessageRecord) => unknown;
};

type Act = (message: MessageRecord, means: Means) => unknown;

export type MessageButton = {
  /** A key, or wording that is the same in both languages. */
  label: LabelKey | (string & {});
  look: 'primary' | 'secondary' | 'danger';
  act: Act;
};

type Pill = { label: LabelKey; type: StatusType; color?: string };

type Kind = {
  /** By the status of the business. */
  pills?: readonly Pill[];
  /** By that status too; `always` whatever it is. */
  buttons?: Partial<Record<number | 'always', readonly MessageButton[]>>;
  /** A tap on the card. */
  open?: Act;
};

// ─── Pills

type In<Group extends string> = LabelKey extends infer Key
  ? Key extends `message:messageCenter.${Group}.${infer Name}`
    ? Name
    : never
  : never;

const pill =
  (type: StatusType, color?: string) =>
  (name: In<'status'>): Pill => ({ label: `message:messageCenter.status.${name}`, type, color });

const waits = pill('wait');
const succeeded = pill('success');
const failed = pill('failed');
const lapsed = pill('failed', COLORS.textSecondary);
const refused = pill('reject', '#FA9C28');

const STANDARD = [
  waits('standard.wait'),
  succeeded('standard.success'),
  failed('standard.fail'),
  lapsed('standard.invalid'),
];
const APPROVAL = [
  waits('approval.pending'),
  succeeded('approval.approved'),
  failed('approval.rejected'),
  lapsed('approval.invalid'),
];
const VOTE = [
  waits('vote.pending'),
  succeeded('vote.agreed'),
  failed('vote.rejected'),
  lapsed('vote.invalid'),
];
const SIMPLE_VOTE = [waits('vote.notVoted'), succeeded('vote.voted')];
const SIMPLE_SETTING = [waits('setting.notSet'), succeeded('setting.set')];

const UNKNOWN = lapsed('unknown');

// ─── Buttons

const button =
  (look: MessageButton['look']) =>
  (name: In<'actions'>, act: Act): MessageButton => ({
    label: `message:messageCenter.actions.${name}`,
    look,
    act,
  });

const main = button('primary');
const other = button('secondary');
const danger = button('danger');

const asks =
  (question: Question): Act =>
  (message, { answer }) =>
    answer(message, question);

const openTransfer: Act = ({ id }, { push }) => push('TransferMsgDetail', { id });
const openRoadmap: Act = ({ businessId: id }, { push }) => push('RoadMapDetail', { id });

// ─── Types that share all of it

const debtVote: Kind = {
  pills: VOTE,
  buttons: {
    0: [
      { label: '不同意', look: 'secondary', act: asks(rejectDebt) },
      { label: '同意', look: 'primary', act: asks(agreeToDebt) },
    ],
  },
};

const roadmapVote: Kind = { pills: SIMPLE_VOTE, buttons: { 0: [main('viewDetail', openRoadmap)] } };

/** The owner sets the days of what follows a shortfall, the first or the second. */
const ownersDays = (type: 1 | 2): Kind => ({
  pills: SIMPLE_SETTING,
  buttons: {
    0: [
      other('setting', ({ id: messageId, businessId: roadmapId }, { push }) =>
        push('RoadMapDaysSetting', { roadmapId, type, messageId }),
      ),
    ],
    1: [
      main('viewDetail', ({ businessId: roadmapId }, { push }) =>
        push('RoadMapDaysSetting', { roadmapId, type, isPreview: true }),
      ),
    ],
  },
});

const migration = (move: string, stay: MessageButton['look']): Kind => ({
  pills: STANDARD,
  buttons: {
    0: [
      { label: '留在原机构', look: stay, act: asks(stayBehind) },
      { label: move, look: 'primary', act: asks(followMigration) },
    ],
  },
});

/** To be read, no more. */
const notice: Kind = {};

/** All that the app knows of messages, by their type. */
export const KINDS: Readonly<Record<number, Kind>> = {
  1: {
    pills: [waits('type1.0'), succeeded('type1.1'), failed('type1.2'), lapsed('type1.3')],
    buttons: {
      0: [
        other('rejectInvite', asks(declineInvitation)),
        main('payAndJoin', (message, { join }) => join(message)),
      ],
    },
  },
  2: {
    pills: APPROVAL,
    buttons: { 0: [other('reject', asks(rejectIssue)), main('approve', asks(agreeToIssue))] },
  },
  3: notice,
  4: {
    pills: [waits('type4.0'), succeeded('type4.1')],
    buttons: { 0: [main('setPayPassword', (_, { push }) => push('PayPassword'))] },
  },
  5: notice,
  7: { buttons: { 0: [main('recharge', (_, { push }) => push(BUYING_ROUTE))] } },
  9: notice,
  10: notice,
  11: notice,
  14: {
    pills: [
      waits('type14.0'),
      pill('success', COLORS.secondary)('type14.1'),
      succeeded('type14.2'),
      refused('type1.2'),
    ],
    buttons: {
      0: [
        other('rejectReceive', asks(refuseInstitution)),
        main('uploadContractAndConfirm', (message, { sign }) => sign(message)),
      ],
    },
  },
  15: {
    pills: APPROVAL,
    buttons: {
      0: [other('reject', asks(refuseCollection)), main('approve', asks(approveCollection))],
    },
    open: openTransfer,
  },
  18: {
    pills: [...STANDARD.slice(0, 3), refused('type18.3')],
    buttons: {
      0: [danger('reject', asks(refuseTransfer)), main('uploadVoucherAndAccept', openTransfer)],
    },
    open: openTransfer,
  },
  34: debtVote,
  35: debtVote,
  38: debtVote,
  39: debtVote,
  42: {
    ...roadmapVote,
    pills: [
      waits('roadmap.unconfirmed'),
      succeeded('roadmap.agreed'),
      failed('roadmap.rejected'),
      lapsed('roadmap.expired'),
    ],
  },
  43: roadmapVote,
  44: ownersDays(1),
  45: roadmapVote,
  46: ownersDays(2),
  47: roadmapVote,
  48: roadmapVote,
  49: debtVote,
  50: roadmapVote,
  54: migration('跟随迁移', 'secondary'),
  55: migration('迁移', 'danger'),
  63: {
    buttons: {
      always: [
        {
          label: '查看详情',
          look: 'primary',
          act: (_, { navigate }) => navigate('Tabbar', { screen: 'PersonalCenter' }),
        },
      ],
    },
  },
};

/** How the business stands; nothing for a type that has no business. */
export const pillOf = (messageType: number, status: number) => {
  const pills = KINDS[messageType]?.pills;
  return pills && (pills[status] ?? UNKNOWN);
};

export const buttonsOf = ({
  messageType,
  businessStatus,
}: MessageRecord): readonly MessageButton[] => {
  const { buttons = {} } = KINDS[messageType] ?? {};
  return buttons.always ?? buttons[businessStatus] ?? [];
};
