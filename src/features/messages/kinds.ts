import type { LabelKey } from '@/localisation/i18n';
import type { useStack } from '@/core/navigation/navigation';
import { BUYING_ROUTE } from '@/features/wallet/shared/buying-route';
import { COLORS } from '@/ui/theme/tokens';
import { DONE, PENDING, type MessageRecord } from './api';
import {
  APPROVAL,
  expired,
  failed,
  pending,
  pill,
  rejected,
  SIMPLE_SETTING,
  SIMPLE_VOTE,
  STANDARD,
  succeeded,
  UNKNOWN,
  VOTE,
  type Pill,
  type TextIn,
} from './pills';
import {
  agreeToDebt,
  agreeToIssue,
  approveCollection,
  declineInvitation,
  acceptMigration,
  refuseCollection,
  refuseInstitution,
  refuseTransfer,
  rejectDebt,
  rejectIssue,
  declineMigration,
  type Question,
} from './questions';

/** Functions that message buttons can call. */
export type ButtonActions = Pick<ReturnType<typeof useStack>, 'push' | 'navigate'> & {
  /** Sends a reply after a confirmation. */
  reply: (message: MessageRecord, question: Question) => unknown;
  /** Joins a project, which costs QEL. */
  join: (message: MessageRecord) => unknown;
  /** Accepts a transfer from an institution by uploading the contract. */
  sign: (message: MessageRecord) => unknown;
};

type Act = (message: MessageRecord, actions: ButtonActions) => unknown;

export type MessageButton = {
  /** Translation key, or a text used in both languages. */
  label: LabelKey | (string & {});
  look: 'primary' | 'secondary' | 'danger';
  act: Act;
};

type Kind = {
  /** By business status. */
  pills?: readonly Pill[];
  /** By business status, or `always` for all of them. */
  buttons?: Partial<Record<number | 'always', readonly MessageButton[]>>;
  /** Runs on a tap on the card. */
  open?: Act;
};

const button =
  (look: MessageButton['look']) =>
  (name: TextIn<'actions'>, act: Act): MessageButton => ({
    label: `message:messageCenter.actions.${name}`,
    look,
    act,
  });

const main = button('primary');
const other = button('secondary');
const danger = button('danger');

const confirmAndSend =
  (question: Question): Act =>
  (message, { reply }) =>
    reply(message, question);

const openTransfer: Act = ({ id }, { push }) => push('TransferMsgDetail', { id });
const openRoadmap: Act = ({ businessId: id }, { push }) => push('RoadMapDetail', { id });

// ─── Definitions shared by several types

const debtVote: Kind = {
  pills: VOTE,
  buttons: {
    [PENDING]: [
      { label: '不同意', look: 'secondary', act: confirmAndSend(rejectDebt) },
      { label: '同意', look: 'primary', act: confirmAndSend(agreeToDebt) },
    ],
  },
};

const roadmapVote: Kind = {
  pills: SIMPLE_VOTE,
  buttons: { [PENDING]: [main('viewDetail', openRoadmap)] },
};

/** Asks a roadmap's owner for deadlines after a missed funding target: 1 for the first time, 2 for the second. */
const deadlineSetting = (type: 1 | 2): Kind => ({
  pills: SIMPLE_SETTING,
  buttons: {
    [PENDING]: [
      other('setting', ({ id: messageId, businessId: roadmapId }, { push }) =>
        push('RoadMapDaysSetting', { roadmapId, type, messageId }),
      ),
    ],
    [DONE]: [
      main('viewDetail', ({ businessId: roadmapId }, { push }) =>
        push('RoadMapDaysSetting', { roadmapId, type, isPreview: true }),
      ),
    ],
  },
});

const migration = (move: string, stay: MessageButton['look']): Kind => ({
  pills: STANDARD,
  buttons: {
    [PENDING]: [
      { label: '留在原机构', look: stay, act: confirmAndSend(declineMigration) },
      { label: move, look: 'primary', act: confirmAndSend(acceptMigration) },
    ],
  },
});

/** Message without a status or buttons. */
const notice: Kind = {};

/** Status tags and buttons by message type. */
export const KINDS: Readonly<Record<number, Kind>> = {
  1: {
    pills: [pending('type1.0'), succeeded('type1.1'), failed('type1.2'), expired('type1.3')],
    buttons: {
      [PENDING]: [
        other('rejectInvite', confirmAndSend(declineInvitation)),
        main('payAndJoin', (message, { join }) => join(message)),
      ],
    },
  },
  2: {
    pills: APPROVAL,
    buttons: {
      [PENDING]: [
        other('reject', confirmAndSend(rejectIssue)),
        main('approve', confirmAndSend(agreeToIssue)),
      ],
    },
  },
  3: notice,
  4: {
    pills: [pending('type4.0'), succeeded('type4.1')],
    buttons: { [PENDING]: [main('setPayPassword', (_, { push }) => push('PayPassword'))] },
  },
  5: notice,
  7: { buttons: { [PENDING]: [main('recharge', (_, { push }) => push(BUYING_ROUTE))] } },
  9: notice,
  10: notice,
  11: notice,
  14: {
    pills: [
      pending('type14.0'),
      pill('success', COLORS.secondary)('type14.1'),
      succeeded('type14.2'),
      rejected('type1.2'),
    ],
    buttons: {
      [PENDING]: [
        other('rejectReceive', confirmAndSend(refuseInstitution)),
        main('uploadContractAndConfirm', (message, { sign }) => sign(message)),
      ],
    },
  },
  15: {
    pills: APPROVAL,
    buttons: {
      [PENDING]: [
        other('reject', confirmAndSend(refuseCollection)),
        main('approve', confirmAndSend(approveCollection)),
      ],
    },
    open: openTransfer,
  },
  18: {
    pills: [...STANDARD.slice(0, 3), rejected('type18.3')],
    buttons: {
      [PENDING]: [
        danger('reject', confirmAndSend(refuseTransfer)),
        main('uploadVoucherAndAccept', openTransfer),
      ],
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
      pending('roadmap.unconfirmed'),
      succeeded('roadmap.agreed'),
      failed('roadmap.rejected'),
      expired('roadmap.expired'),
    ],
  },
  43: roadmapVote,
  44: deadlineSetting(1),
  45: roadmapVote,
  46: deadlineSetting(2),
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

/** Status tag of a message, or undefined for types without a status. */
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
