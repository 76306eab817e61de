import type { Clock } from './clock';
import type { DueList } from './due';
import type { Ids } from './ids';
import type { DictionaryEntry } from './topic';

/**
 * State of a running platform. Every topic declares its own part: `declare module '../base/world' {
 * interface World { orders: Order[] } }`.
 */
export interface World {
  /** Base URL of the platform. */
  readonly address: string;
  readonly clock: Clock;
  readonly ids: Ids;
  readonly due: DueList;
  /** Code lists of all topics. Their values are the status codes of records. */
  readonly dictionaries: Readonly<Record<string, readonly DictionaryEntry[]>>;
}
