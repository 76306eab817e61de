import type { Hono } from 'hono';
import type { Api } from '../http/api';
import type { World } from './world';

/** One value of a code list, with its wording and the name of its colour. */
export type DictionaryEntry = readonly [
  value: number,
  zh: string,
  en: string,
  colour?: 'warning' | 'success' | 'danger' | 'primary' | 'info',
];

/**
 * Something that waits for another person: the reviewer, the other party, whoever takes an order. The control
 * page shows a button for each way to act; a way is a control function with its arguments.
 */
export type Task = {
  title: string;
  ways: readonly (readonly [label: string, control: string, ...given: unknown[]])[];
  /** Somebody friendly, whom nobody here plays, would go the first way. */
  isFriendly?: boolean;
};

/** What the platform knows and does about one thing. */
export type Topic<
  Added extends Partial<World> = Partial<World>,
  Controls extends object = object,
> = {
  /** What the topic adds to the world. Topics above it in the list are there by then. */
  create?: (world: World) => Added;
  /** What is there from the start, once every topic has its place in the world. */
  seed?: (world: World) => void;
  /** Code lists by their code. */
  dictionaries?: Readonly<Record<string, readonly DictionaryEntry[]>>;
  /** Endpoints of the app's server interface. */
  routes?: (api: Api) => void;
  /** Whatever else is served: pages, files. */
  serve?: (app: Hono, world: World) => void;
  /** What tests and people steer. */
  controls?: (world: World) => Controls;
  /** What waits for somebody else now. */
  tasks?: (world: World) => readonly Task[];
};

/** Keeps the exact type of the controls, by which tests call them. */
export const topic = <Added extends Partial<World>, Controls extends object>(
  given: Topic<Added, Controls>,
) => given;
