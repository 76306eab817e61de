import { topic } from '../../base/topic';
import { amount } from '../../ledger/amounts';
import { TASK, type Pool } from './pool';
import { poolRoutes } from './routes';
import { seedPools } from './seeds';

declare module '../../base/world' {
  interface World {
    /** Pools by project id. */
    pools: Map<string, Pool>;
  }
}

/** QEL pools of projects, which pay for their tasks. */
export const pools = topic({
  create: () => ({ pools: new Map() }),
  seed: seedPools,
  routes: poolRoutes,
  controls: ({ projects, pools: all, ids, clock }) => ({
    /** Writes off the cost of a task from the pool of a project, such as "ZHIX". */
    chargePool: (code: string, quantity: number) => {
      const project = projects.find(known => known.code === code);
      const pool = project && all.get(project.id);
      if (!pool) throw new Error(`There is no pool of ${code}.`);
      const stage = () => ({ id: ids.next(), time: clock.now() });
      pool.tasks.push({
        id: ids.next(),
        by: { id: project.memberIds[0] ?? '', nickname: project.name[0] },
        amount: amount(quantity),
        status: TASK.done,
        lock: stage(),
        writeOff: stage(),
      });
    },
  }),
});
