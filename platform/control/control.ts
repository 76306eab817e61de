import type { Traffic } from '../http/traffic';
import type { World } from '../world/world';
import { accountControls } from './accounts';
import { marketControls } from './market';
import { systemControls } from './system';
import { trafficControls, type Send } from './traffic';

/**
 * Steers a running platform. Tests call these functions; people call them with
 * `curl -d '["13800138000"]' localhost:9999/control/logIn`: the body lists the arguments.
 * An account is named by its phone, e-mail or id; the first one is meant where none is named.
 */
export const createControl = (world: World, traffic: Traffic, send: Send) => ({
  ...accountControls(world),
  ...marketControls(world),
  ...systemControls(world),
  ...trafficControls(world, traffic, send),
});

export type Control = ReturnType<typeof createControl>;
