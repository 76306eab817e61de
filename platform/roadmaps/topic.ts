import type { RoadmapStatus } from '@/features/roadmaps/shared/model';
import { topic, type Task } from '../base/topic';
import type { World } from '../base/world';
import type { Roadmap } from './roadmap';
import { roadmapRoutes } from './routes';
import { seedRoadmaps } from './seeds';
import { endNow, OPEN_TO_OTHERS } from './stages';

declare module '../base/world' {
  interface World {
    roadmaps: Roadmap[];
  }
}

const find = ({ roadmaps }: World, fits: (roadmap: Roadmap) => boolean) => {
  const found = roadmaps.find(fits);
  if (!found) throw new Error('There is no such roadmap.');
  return found;
};

/** What projects plan, vote on, raise QEL for, and carry out. */
export const roadmaps = topic({
  create: () => ({ roadmaps: [] }),
  seed: seedRoadmaps,
  routes: roadmapRoutes,
  controls: world => ({
    /** The id of the first roadmap at a status. */
    roadmapAt: (status: RoadmapStatus) => find(world, roadmap => roadmap.status === status).id,

    /** Ends the stage at which a roadmap is; others vote or invest before, so that it succeeds or fails. */
    endStage: (roadmapId: string, succeeds?: boolean) => {
      const roadmap = find(world, ({ id }) => id === roadmapId);
      endNow(world, roadmap, succeeds);
      return roadmap.status;
    },
  }),
  tasks: ({ roadmaps: all }) =>
    all.flatMap(({ id, title, status }): Task[] => {
      const open = OPEN_TO_OTHERS[status];
      if (!open) return [];
      return [
        {
          title: `Roadmap: ${title}, ${open[0]}`,
          actions: [
            ['Let it succeed', 'endStage', id, true],
            ['Let it fail', 'endStage', id, false],
          ],
        },
      ];
    }),
});
