/*
 * Supplies the help content on project pools, roadmaps and their risks, as Chinese and English
 * pairs.
 */
import { article, type HelpCategory } from '../help-text';

/**
 * The empty tools list means that this category offers articles only. The roadmap article follows
 * the stages in order, vote, fundraising and execution, with further votes after a shortfall and
 * at each milestone; keep the headings of both languages in that order.
 */
export const projects: HelpCategory = {
  name: ['项目与路线图', 'Projects and roadmaps'],
  tools: [],
  articles: [
    article(
      ['项目的 QEL 池有什么用？', 'What is a project’s QEL pool for?'],
      ['项目，QEL 池', 'project, pool'],
      [
        `QEL 池支付项目运行的任务。余额低于警戒线时，项目会请大家充值；先充值的先核销，您可以在充值队列中看到自己的位置。`,
        `The pool pays for the project's tasks. When it runs low the project asks for more. Who pays in first is written off first: the queue shows your place.`,
      ],
    ),
    article(
      ['路线图是怎样推进的？', 'How does a roadmap move on?'],
      ['路线图，投票', 'roadmap, vote'],
      [
        `# 投票
持有者先对计划投票。
# 募集
通过后在限定时间内募集 QEL。不足时由大家投票决定下一步。
# 执行
达标后开始执行，完成里程碑时再次投票验收。`,
        `# Vote
Holders vote on the plan first.
# Fundraising
If it passes, QEL is raised within a fixed time. If that falls short, everybody votes on what to do.
# Execution
Then the work begins, and each milestone is accepted by another vote.`,
      ],
    ),
    article(
      ['参与募集有风险吗？', 'Is it risky to invest in a roadmap?'],
      ['募集，风险', 'fundraising, risk'],
      [
        `有。项目可能延期或失败，投入的 QEL 可能无法全部收回。参与前请完整阅读参与须知，只投入您能够承受的数量。`,
        `Yes. A project can be late or fail, and you may not get all of your QEL back. Read the notice to the end, and invest only what you can do without.`,
      ],
    ),
  ],
};
