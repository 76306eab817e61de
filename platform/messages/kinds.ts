import { maskedName } from '../accounts/masks';
import type { World } from '../base/world';
import type { Proposal } from '../projects/proposals';
import { openMilestones } from '../roadmaps/roadmap';
import { STATUS } from '../transfers/personal';
import type { Message } from './messages';

type Translated = readonly [zh: string, en: string];

type Content = {
  title: Translated;
  /** HTML. */
  content: Translated;
  /** Status of the related business; 0 awaits the user's response. */
  status?: number;
  /** Time of the last status change. */
  changed?: number;
  /** Additional data for the app. */
  extra?: object;
  projectName?: Translated;
};

/** Creates the current content of a message; undefined if its subject no longer exists. */
type Kind = (world: World, message: Message) => Content | undefined;

/** Escapes user names for HTML. */
const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, sign => `&#${sign.codePointAt(0) ?? 0};`);

const notice =
  (title: Translated, content: Translated): Kind =>
  () => ({ title, content });

// ─── Questions to project members

const proposal =
  (outcomes: Readonly<Record<number, number>>, describe: (subject: Subject) => Content): Kind =>
  ({ proposals, projects, clock }, { businessId, accountId }) => {
    const question = proposals.find(({ id }) => id === businessId);
    const project = projects.find(({ id }) => id === question?.projectId);
    if (!question || !project) return undefined;
    const answer = question.answers.get(accountId);
    const [zh, en] = project.name;
    return {
      ...describe({ ...question, zh, en }),
      status:
        answer === undefined ? (clock.now() > question.deadline ? 3 : 0) : (outcomes[answer] ?? 0),
    };
  };

type Subject = Proposal & { zh: string; en: string };

const VOTES = { 2: 1, 3: 2 };

const invitation = proposal({ 6: 1, 7: 2 }, ({ id, zh, en, pow, price }) => ({
  title: [`「${zh}」邀请您加入项目`, `An invitation to ${en}`],
  content: [
    `<p>流转 <b>${price} QEL</b>，即可获得 <b>${pow} PoW</b> 并成为 ${zh} 项目成员。</p>`,
    `<p>Transfer <b>${price} QEL</b> to receive <b>${pow} PoW</b> and become a member of ${en}.</p>`,
  ],
  projectName: [zh, en],
  extra: { transferId: id, transferAmount: pow, paymentAmount: price },
}));

const issue = proposal(VOTES, ({ id, zh, en, pow }) => ({
  title: [`「${zh}」发行提案待您表决`, `${en}: vote on the issuance`],
  content: [
    `<p>项目计划发行 <b>${pow * 40} PoW</b>，其中涉及您的产品 <b>${pow} PoW</b>。</p>`,
    `<p>The project plans to issue <b>${pow * 40} PoW</b>, which involves <b>${pow} PoW</b> of yours.</p>`,
  ],
  projectName: [zh, en],
  extra: { proposalId: id, userIssueAmount: pow, totalIssueAmount: pow * 40 },
}));

const debt = proposal(VOTES, ({ zh, en, price }) => ({
  title: [`「${zh}」词元池还款表决`, `${en}: vote on the debt of its pool`],
  content: [
    `<p>项目词元池已欠 <b>${price} QEL</b>，项目方申请用后续收益偿还，请您表决。</p>`,
    `<p>The pool owes <b>${price} QEL</b>. The project asks to repay it from its earnings.</p>`,
  ],
}));

// ─── QEL transfers

const personalTransfer: Kind = ({ transfers, accounts }, { businessId }) => {
  const transfer = transfers.find(({ id }) => id === businessId);
  const [from, to] = [transfer?.fromId, transfer?.toId].map(id => accounts.byId(id ?? ''));
  if (!transfer || !from || !to) return undefined;
  const { amount, remark, changed, status } = transfer;
  const isPending = status === STATUS.pending;
  return {
    title: ['您收到一笔QEL流转', 'You have received a QEL transfer'],
    content: [
      `<p>${escapeHtml(from.nickname)} 向您流转 <b>${amount} QEL</b>。${isPending ? '请上传流转凭证并确认。' : ''}</p>`,
      `<p>${escapeHtml(from.nickname)} transfers <b>${amount} QEL</b> to you.${isPending ? ' Please confirm with a voucher.' : ''}</p>`,
    ],
    status: TRANSFER_OUTCOMES[status],
    changed,
    extra: {
      toUsername: to.phone || to.email,
      fromUsername: from.phone || from.email,
      transferAmount: amount,
      transferId: transfer.id,
      remark,
      fromAvatar: from.avatar,
      fromRealNameMosaic: maskedName(from),
      transferStatus: status,
    },
  };
};

/** For the recipient, the message is done once the sender has to act. */
const TRANSFER_OUTCOMES: Readonly<Record<number, number>> = {
  [STATUS.pending]: 0,
  [STATUS.awaitingSender]: 1,
  [STATUS.running]: 1,
  [STATUS.done]: 1,
  [STATUS.failed]: 2,
  [STATUS.refused]: 3,
  [STATUS.revoked]: 3,
};

const institutionalTransfer: Kind = ({ institutionalTransfers }, { businessId }) => {
  const order = institutionalTransfers.find(({ id }) => id === businessId);
  if (!order) return undefined;
  const { fromUsername, amount, status } = order;
  return {
    title: ['机构向您流转QEL', 'A transfer from an institution'],
    content: [
      `<p>${fromUsername} 向您流转 <b>${amount} QEL</b>。${status ? '' : '请上传合同并确认接收。'}</p>`,
      `<p>${fromUsername} transfers <b>${amount} QEL</b> to you.${status ? '' : ' Please accept it with the contract.'}</p>`,
    ],
    // pending, accepted, failed, refused; errors after the acceptance are handled by the
    // institution
    status: [0, 1, 3, 1, 2, order.paymentVoucherPaths?.length ? 1 : 3, 1, 1, 1, 1][status],
  };
};

const collection: Kind = ({ paymentOrders }, { businessId }) => {
  const order = paymentOrders.find(({ id }) => id === businessId);
  return (
    order && {
      title: ['批发商收款申请', 'A wholesaler asks for a payment'],
      content: [
        `<p>长江智算中心 向您收取 <b>${order.amount} QEL</b>，同意后立即支付。</p>`,
        `<p>长江智算中心 asks for <b>${order.amount} QEL</b>, which is paid as soon as you approve.</p>`,
      ],
      status: order.status,
    }
  );
};

// ─── Roadmaps

type Roadmap = World['roadmaps'][number];

const roadmap =
  (
    title: Translated,
    content: Translated,
    status: (subject: Roadmap, accountId: string) => number,
  ): Kind =>
  ({ roadmaps }, { businessId, accountId }) => {
    const found = roadmaps.find(({ id }) => id === businessId);
    const name = `<p>《${found?.title}》`;
    return (
      found && {
        title,
        content: [`${name}${content[0]}</p>`, `${name} ${content[1]}</p>`],
        status: status(found, accountId),
      }
    );
  };

const hasVoted = (poll: 1 | 2 | 3) => (subject: Roadmap, accountId: string) =>
  Number(subject.polls[poll].ballots.has(accountId));

const proposalVote = ({ polls, status }: Roadmap, accountId: string) => {
  const ballot = polls[0].ballots.get(accountId);
  if (ballot !== undefined) return ballot ? 1 : 2;
  return status <= 3 ? 0 : 3;
};

const milestoneVote =
  (title: Translated): Kind =>
  (world, message) =>
    roadmap(
      title,
      [
        '有里程碑已到期，请确认是否完成。',
        'has a milestone that is due. Please say whether it is done.',
      ],
      (subject, accountId) => Number(!openMilestones(subject, accountId, world.clock.now()).length),
    )(world, message);

// ─── Account

const migration =
  (title: Translated): Kind =>
  ({ accounts, organisations, clock }, { accountId, businessId }) => {
    const pending = accounts.byId(accountId)?.migration;
    if (pending?.id !== businessId)
      return {
        title,
        content: ['<p>本次迁移已结束。</p>', '<p>This move is over.</p>'],
        status: 3,
      };
    const target = organisations.find(({ id }) => id === pending.organisationId)?.name ?? '';
    const until = clock.write(pending.deadline);
    const isLate = pending.status === 1 && clock.now() > pending.deadline;
    return {
      title,
      content: [
        `<p>管理员正在将您的账户迁移至 <b>${target}</b>，请在 ${until} 前选择。</p>`,
        `<p>Your account is being moved to <b>${target}</b>. Please choose before ${until}.</p>`,
      ],
      // accepting and declining the move both count as answered
      status: isLate ? 3 : [0, 0, 1, 1, 3, 2, 1, 3][pending.status],
    };
  };

const payPassword: Kind = ({ accounts }, { accountId }) => ({
  title: ['请设置流转密码', 'Set your transfer password'],
  content: [
    '<p>流转、加入项目和支付前都需要输入流转密码。</p>',
    '<p>You need it to transfer QEL, to join projects and to pay.</p>',
  ],
  status: accounts.byId(accountId)?.payPassword ? 1 : 0,
});

const purchase: Kind = ({ ledger }, { accountId, time }) => ({
  title: ['QEL余额提醒', 'Your QEL is running low'],
  content: [
    '<p>您的可用QEL较少，可能影响正在进行的加工任务。</p>',
    '<p>What you have available may not last for the tasks that run.</p>',
  ],
  status: Number(
    ledger.of(accountId).some(entry => entry.type === 'purchase' && entry.time > time),
  ),
});

/** Message contents by message type. */
export const KINDS: Readonly<Record<number, Kind>> = {
  1: invitation,
  2: issue,
  3: notice(
    ['系统维护通知', 'Maintenance'],
    [
      '<p>平台将于本周日 02:00 至 04:00 维护，期间：</p><ul><li>流转与买入暂停</li><li>游戏不受影响</li></ul>',
      '<p>The platform is maintained on Sunday from 02:00 to 04:00. Meanwhile:</p><ul><li>transfers and purchases pause</li><li>games go on</li></ul>',
    ],
  ),
  4: payPassword,
  5: notice(
    ['欢迎使用沃岚', 'Welcome to Varnel'],
    [
      '<p>在<b>帮助中心</b>可以找到常见问题，也可以随时向我们反馈。</p>',
      '<p>The <b>help centre</b> has answers to common questions, and we are glad of your feedback.</p>',
    ],
  ),
  7: purchase,
  9: notice(
    ['算力不足提醒', 'Compute power is low'],
    [
      '<p>您的剩余算力不足 <b>10%</b>，请留意任务进度。</p>',
      '<p>You have less than <b>10%</b> of your compute power left.</p>',
    ],
  ),
  10: notice(
    ['算力已用尽', 'Compute power is used up'],
    [
      '<p>您的算力已用尽，进行中的任务已暂停。</p>',
      '<p>Your compute power is used up. Running tasks are paused.</p>',
    ],
  ),
  11: notice(
    ['服务费扣除通知', 'A fee was deducted'],
    [
      '<p>本月服务费 <b>2.5 QEL</b> 已从您的账户扣除。</p>',
      '<p>The fee of this month, <b>2.5 QEL</b>, was taken from your account.</p>',
    ],
  ),
  14: institutionalTransfer,
  15: collection,
  18: personalTransfer,
  34: debt,
  35: debt,
  38: debt,
  39: debt,
  42: roadmap(
    ['新的路线图待您表决', 'A new roadmap to vote on'],
    ['已发起，请在投票截止前表决。', 'was proposed. Please vote before the deadline.'],
    proposalVote,
  ),
  43: roadmap(
    ['首次募集未达标', 'The first fundraising fell short'],
    [
      '首次募集未达标，请投票决定是否继续。',
      'fell short of its target. Please vote on whether it goes on.',
    ],
    hasVoted(1),
  ),
  44: roadmap(
    ['首次募集未达标，请设置投票', 'The first fundraising fell short: set the vote'],
    [
      '首次募集未达标，请设置投票与延长募集的天数。',
      'fell short. Please set the days of the vote and of the extension.',
    ],
    ({ days }) => Number(days.firstVote !== undefined),
  ),
  45: roadmap(
    ['二次募集未达标', 'The second fundraising fell short'],
    [
      '二次募集未达标，请投票决定是否继续。',
      'fell short again. Please vote on whether it goes on.',
    ],
    hasVoted(2),
  ),
  46: roadmap(
    ['二次募集未达标，请设置投票', 'The second fundraising fell short: set the vote'],
    ['二次募集未达标，请设置投票天数。', 'fell short again. Please set the days of the vote.'],
    ({ days }) => Number(days.secondVote !== undefined),
  ),
  47: roadmap(
    ['路线图结果待您表决', 'Vote on the result of a roadmap'],
    ['已执行完毕，请投票确认结果。', 'has been carried out. Please vote on its result.'],
    hasVoted(3),
  ),
  48: milestoneVote(['里程碑待您确认', 'A milestone to confirm']),
  49: debt,
  50: milestoneVote(['里程碑确认提醒', 'A reminder of a milestone']),
  54: migration(['账户迁移邀请', 'An invitation to move your account']),
  55: migration(['账户迁移确认', 'Confirm the move of your account']),
  63: notice(
    ['您的权益已更新', 'Your benefits have changed'],
    [
      '<p>本月权益已到账，可在个人中心查看。</p>',
      '<p>The benefits of this month are there: see your personal centre.</p>',
    ],
  ),
};
