import type { Translated } from '../../base/translated';
import type { World } from '../../base/world';
import { openMilestones } from '../../roadmaps/roadmap';
import type { Kind } from './content';

type Roadmap = World['roadmaps'][number];

export const roadmap =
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

export const hasVoted = (poll: 1 | 2 | 3) => (subject: Roadmap, accountId: string) =>
  Number(subject.polls[poll].ballots.has(accountId));

export const proposalVote = ({ polls, status }: Roadmap, accountId: string) => {
  const ballot = polls[0].ballots.get(accountId);
  if (ballot !== undefined) return ballot ? 1 : 2;
  return status <= 3 ? 0 : 3;
};

export const milestoneVote =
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
