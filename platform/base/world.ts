import type { Clock } from './clock';
import type { DueList } from './due';
import type { Ids } from './ids';
import type { DictionaryEntry } from './topic';

/**
 * Everything that the platform knows. Each running platform has its own. A topic declares here what it adds:
 * `declare module '../base/world' { interface World { orders: Order[] } }`.
 */
export interface World {
  /** Where the platform is reached. */
  readonly address: string;
  readonly clock: Clock;
  readonly ids: Ids;
  readonly due: DueList;
  /** The code lists of all topics. Their values are the status codes of records. */
  readonly dictionaries: Readonly<Record<string, readonly DictionaryEntry[]>>;
}
