import type { Proposal } from '../../projects/proposals';
import type { Content, Kind } from './content';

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

export const invitation = proposal({ 6: 1, 7: 2 }, ({ id, zh, en, pow, price }) => ({
  title: [`「${zh}」邀请您加入项目`, `An invitation to ${en}`],
  content: [
    `<p>流转 <b>${price} QEL</b>，即可获得 <b>${pow} PoW</b> 并成为 ${zh} 项目成员。</p>`,
    `<p>Transfer <b>${price} QEL</b> to receive <b>${pow} PoW</b> and become a member of ${en}.</p>`,
  ],
  projectName: [zh, en],
  extra: { transferId: id, transferAmount: pow, paymentAmount: price },
}));

export const issue = proposal(VOTES, ({ id, zh, en, pow }) => ({
  title: [`「${zh}」发行提案待您表决`, `${en}: vote on the issuance`],
  content: [
    `<p>项目计划发行 <b>${pow * 40} PoW</b>，其中涉及您的产品 <b>${pow} PoW</b>。</p>`,
    `<p>The project plans to issue <b>${pow * 40} PoW</b>, which involves <b>${pow} PoW</b> of yours.</p>`,
  ],
  projectName: [zh, en],
  extra: { proposalId: id, userIssueAmount: pow, totalIssueAmount: pow * 40 },
}));

export const debt = proposal(VOTES, ({ zh, en, price }) => ({
  title: [`「${zh}」词元池还款表决`, `${en}: vote on the debt of its pool`],
  content: [
    `<p>项目词元池已欠 <b>${price} QEL</b>，项目方申请用后续收益偿还，请您表决。</p>`,
    `<p>The pool owes <b>${price} QEL</b>. The project asks to repay it from its earnings.</p>`,
  ],
}));
