import type { World } from '../base/world';
import type { Traffic } from '../http/traffic';
import { TOPICS } from '../topics';
import { trafficControls, type Send } from './traffic';

/** Intersection of all members of a union. */
type Intersection<Union> = (Union extends unknown ? (member: Union) => void : never) extends (
  member: infer All,
) => void
  ? All
  : never;

type Controls<Topic> = Topic extends { controls?: (world: World) => infer Given } ? Given : never;

/**
 * Controls a running platform. Tests call these functions directly; people call them with
 * `curl -d '["13800138000"]' localhost:9999/control/logIn`, where the body lists the arguments.
 * Accounts are given by phone, e-mail or id; the first account is the default.
 */
export type Control = Intersection<Controls<(typeof TOPICS)[number]>> &
  ReturnType<typeof trafficControls>;

/** Open tasks of all topics. */
export const openTasks = (world: World) => TOPICS.flatMap(({ tasks }) => tasks?.(world) ?? []);

export const createControl = (world: World, traffic: Traffic, send: Send): Control =>
  Object.assign(
    {},
    ...TOPICS.map(({ controls }) => controls?.(world)),
    trafficControls(world, traffic, send),
  ) as Control;
