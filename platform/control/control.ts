import type { World } from '../base/world';
import type { Traffic } from '../http/traffic';
import { TOPICS } from '../topics';
import { trafficControls, type Send } from './traffic';

type Joined<Union> = (Union extends unknown ? (given: Union) => void : never) extends (
  given: infer Whole,
) => void
  ? Whole
  : never;

type Controls<Topic> = Topic extends { controls?: (world: World) => infer Given } ? Given : never;

/**
 * Steers a running platform. Tests call these functions; people call them with
 * `curl -d '["13800138000"]' localhost:9999/control/logIn`: the body lists the arguments.
 * An account is named by its phone, e-mail or id; the first one is meant where none is named.
 */
export type Control = Joined<Controls<(typeof TOPICS)[number]>> &
  ReturnType<typeof trafficControls>;

/** Everything that waits for another person now. */
export const openTasks = (world: World) => TOPICS.flatMap(({ tasks }) => tasks?.(world) ?? []);

export const createControl = (world: World, traffic: Traffic, send: Send): Control =>
  Object.assign(
    {},
    ...TOPICS.map(({ controls }) => controls?.(world)),
    trafficControls(world, traffic, send),
  ) as Control;
