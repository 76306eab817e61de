import type { Translated } from '../../base/translated';
import type { Kind } from './content';

export const migration =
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

export const payPassword: Kind = ({ accounts }, { accountId }) => ({
  title: ['请设置流转密码', 'Set your transfer password'],
  content: [
    '<p>流转、加入项目和支付前都需要输入流转密码。</p>',
    '<p>You need it to transfer QEL, to join projects and to pay.</p>',
  ],
  status: accounts.byId(accountId)?.payPassword ? 1 : 0,
});

export const purchase: Kind = ({ ledger }, { accountId, time }) => ({
  title: ['QEL余额提醒', 'Your QEL is running low'],
  content: [
    '<p>您的可用QEL较少，可能影响正在进行的加工任务。</p>',
    '<p>What you have available may not last for the tasks that run.</p>',
  ],
  status: Number(
    ledger.of(accountId).some(entry => entry.type === 'purchase' && entry.time > time),
  ),
});
