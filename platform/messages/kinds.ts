import { type Kind, notice } from './kinds/content';
import { debt, invitation, issue } from './kinds/projects';
import { collection, institutionalTransfer, personalTransfer } from './kinds/transfers';
import { hasVoted, milestoneVote, proposalVote, roadmap } from './kinds/roadmaps';
import { migration, payPassword, purchase } from './kinds/account';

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
