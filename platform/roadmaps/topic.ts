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

const find = ({ roadmaps }: World, matches: (roadmap: Roadmap) => boolean) => {
  const found = roadmaps.find(matches);
  if (!found) throw new Error('There is no such roadmap.');
  return found;
};

/** Roadmaps of projects, from the proposal to the result. */
export const roadmaps = topic({
  create: () => ({ roadmaps: [] }),
  seed: seedRoadmaps,
  routes: roadmapRoutes,
  controls: world => ({
    /** Id of the first roadmap in a status. */
    roadmapAt: (status: RoadmapStatus) => find(world, roadmap => roadmap.status === status).id,

    /**
     * Ends the current stage of a roadmap. With `succeeds`, other users vote or invest first to get
     * that result.
     */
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
          title: `Roadmap ${title}: ${open[0]}`,
          actions: [
            ['Succeed', 'endStage', id, true],
            ['Fail', 'endStage', id, false],
          ],
        },
      ];
    }),
});
