import type { Hono } from 'hono';
import type { Api } from '../http/api';
import type { World } from './world';

/** Entry of a code list: value, labels and colour name. */
export type DictionaryEntry = readonly [
  value: number,
  zh: string,
  en: string,
  colour?: 'warning' | 'success' | 'danger' | 'primary' | 'info',
];

/**
 * Task that waits for another person, such as a reviewer or the other party of a transfer. The
 * control page shows a button for each action, which calls a control function.
 */
export type Task = {
  title: string;
  actions: readonly (readonly [label: string, control: string, ...args: unknown[]])[];
  /** Whether a simulated user may perform the first action. */
  canAutoReply?: boolean;
};

/** Data, endpoints and controls of one area of the platform. */
export type Topic<
  Added extends Partial<World> = Partial<World>,
  Controls extends object = object,
> = {
  /** Creates the topic's part of the world. Topics earlier in `TOPICS` already exist. */
  create?: (world: World) => Added;
  /** Creates the initial data, once the parts of all topics exist. */
  seed?: (world: World) => void;
  /** Code lists by name. */
  dictionaries?: Readonly<Record<string, readonly DictionaryEntry[]>>;
  /** API endpoints. */
  routes?: (api: Api) => void;
  /** Serves anything else, such as pages and files. */
  serve?: (app: Hono, world: World) => void;
  /** Functions for tests and the control page. */
  controls?: (world: World) => Controls;
  /** Open tasks for other people. */
  tasks?: (world: World) => readonly Task[];
};

/** Infers the exact type of the controls, so that tests can call them. */
export const topic = <Added extends Partial<World>, Controls extends object>(
  given: Topic<Added, Controls>,
) => given;
