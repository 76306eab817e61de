import type { World } from '../base/world';
import { openTasks, type Control } from './control';

/** How long somebody friendly takes to answer. */
const THINKING_MS = 30_000;

/**
 * Answers for the other party, as somebody friendly would: accepts a transfer, takes an order. What was open from the
 * start stays as it is. The function that comes back looks for what is new.
 */
export const createFriend = (world: World, control: Control) => {
  const findTasks = () =>
    openTasks(world).flatMap(({ isFriendly, ways: [way] }) =>
      isFriendly && way ? [{ key: JSON.stringify(way), way }] : [],
    );
  const known = new Set(findTasks().map(({ key }) => key));

  const answer = (key: string) => {
    const [, name, ...given] = findTasks().find(task => task.key === key)?.way ?? [];
    if (name) (control[name as keyof Control] as (...values: unknown[]) => unknown)(...given);
  };

  return () =>
    findTasks().forEach(({ key }) => {
      if (known.has(key)) return;
      known.add(key);
      world.due.after(THINKING_MS, () => answer(key));
    });
};
