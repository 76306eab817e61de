import type { World } from '../base/world';
import { openTasks, type Control } from './control';

/** Time until a simulated reply. */
const REPLY_DELAY_MS = 30_000;

/**
 * Simulates other users, who accept transfers and orders after a while. Tasks that exist from the
 * start are left alone. The returned function schedules replies to new tasks.
 */
export const createAutoReply = (world: World, control: Control) => {
  const findTasks = () =>
    openTasks(world).flatMap(({ canAutoReply, actions: [action] }) =>
      canAutoReply && action ? [{ key: JSON.stringify(action), action }] : [],
    );
  const known = new Set(findTasks().map(({ key }) => key));

  const reply = (key: string) => {
    const [, name, ...args] = findTasks().find(task => task.key === key)?.action ?? [];
    if (name) (control[name as keyof Control] as (...values: unknown[]) => unknown)(...args);
  };

  return () =>
    findTasks().forEach(({ key }) => {
      if (known.has(key)) return;
      known.add(key);
      world.due.after(REPLY_DELAY_MS, () => reply(key));
    });
};
