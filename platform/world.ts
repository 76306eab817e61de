import { Clock } from './base/clock';
import { DueList } from './base/due';
import { Ids } from './base/ids';
import type { Topic } from './base/topic';
import type { World } from './base/world';
import { TOPICS } from './topics';

export const createWorld = (address: string): World => {
  const clock = new Clock();
  const topics: readonly Topic[] = TOPICS;
  const base = {
    address,
    clock,
    ids: new Ids(),
    due: new DueList(clock),
    dictionaries: Object.assign({}, ...topics.map(({ dictionaries }) => dictionaries)),
  };
  const world = base as typeof base & World;
  topics.forEach(({ create }) => Object.assign(world, create?.(world)));
  topics.forEach(({ seed }) => seed?.(world));
  return world;
};
