import { DAY_MS, HOUR_MS, MINUTE_MS } from '@/core/formats/times';
import { keyValueStorage } from '@/device/storage';

/** Long ids, which must stay strings, since they exceed the precision of numbers. */
const LONG_ID = /^\d{15,}$/;

const write = (key: string, value: unknown) =>
  keyValueStorage.setItem(key, JSON.stringify(value ?? null));

/** Parses a stored value. Plain text, which native code may have stored, is returned unchanged. */
const parse = (raw: string): unknown => {
  if (LONG_ID.test(raw)) return raw;
  try {
    return JSON.parse(raw);
  } catch {
    return raw;
  }
};

/** Runs a storage operation. If it throws, logs the error and returns the fallback. */
const attempt = async <Outcome>(name: string, action: () => Outcome, fallback: Outcome) => {
  try {
    return action();
  } catch (error) {
    console.warn(`Storage ${name} error:`, error);
    return fallback;
  }
};

const succeeds = (name: string, action: () => void) =>
  attempt<boolean>(
    name,
    () => {
      action();
      return true;
    },
    false,
  );

export const set = (key: string, value: unknown) => succeeds('set', () => write(key, value));

/** Stored value, or the fallback if there is none. */
export const get = <Value>(key: string, fallback: Value | null = null) =>
  attempt<Value | null>(
    'get',
    () => {
      const raw = keyValueStorage.getItem(key);
      return raw === null ? fallback : (parse(raw) as Value);
    },
    fallback,
  );

export const remove = (key: string) => succeeds('remove', () => keyValueStorage.removeItem(key));

export const clear = () => succeeds('clear', () => keyValueStorage.clear());

export const getAllKeys = () => attempt('getAllKeys', () => keyValueStorage.getAllKeys(), []);

/** Stored values by key, without those that don't exist. */
export const multiGet = (keys: readonly string[]) =>
  attempt<Record<string, unknown>>(
    'multiGet',
    () => {
      const found: Record<string, unknown> = {};
      for (const key of keys) {
        const raw = keyValueStorage.getItem(key);
        if (raw !== null) found[key] = parse(raw);
      }
      return found;
    },
    {},
  );

export const multiSet = (entries: readonly (readonly [key: string, value: unknown])[]) =>
  succeeds('multiSet', () => entries.forEach(([key, value]) => write(key, value)));

export const multiRemove = (keys: readonly string[]) =>
  succeeds('multiRemove', () => keys.forEach(key => keyValueStorage.removeItem(key)));

/** Key-value storage for JSON values. Errors are logged, never thrown. */
export const Storage = { set, get, remove, clear, getAllKeys, multiGet, multiSet, multiRemove };

export const EXPIRY_TIME = {
  MINUTE: MINUTE_MS,
  HOUR: HOUR_MS,
  DAY: DAY_MS,
  WEEK: 7 * DAY_MS,
  MONTH: 30 * DAY_MS,
} as const;

type ExpiringRecord = {
  data: unknown;
  /** Time of writing. */
  timestamp: number;
  /** Lifetime in milliseconds. If missing or 0, the record never expires. */
  expiresIn?: number;
};

const readRecord = (key: string) => {
  const raw = keyValueStorage.getItem(key);
  return raw ? (JSON.parse(raw) as ExpiringRecord) : undefined;
};

const hasExpired = ({ timestamp, expiresIn }: ExpiringRecord) =>
  !!expiresIn && Date.now() - timestamp > expiresIn;

/** Key-value storage whose records expire. */
export const PersistStorageWithExpiry = {
  /** `expiresIn`: lifetime in milliseconds; 0 for no expiry. */
  async setItem(key: string, data: unknown, expiresIn: number) {
    write(key, { data, timestamp: Date.now(), expiresIn } satisfies ExpiringRecord);
  },

  async getItem<Value>(key: string): Promise<Value | null> {
    try {
      const record = readRecord(key);
      if (!record) return null;
      if (!hasExpired(record)) return (record.data ?? null) as Value | null;
      keyValueStorage.removeItem(key);
    } catch (error) {
      console.warn('获取存储数据失败:', error);
    }
    return null;
  },

  async removeItem(key: string) {
    keyValueStorage.removeItem(key);
  },

  async isExpired(key: string) {
    try {
      const record = readRecord(key);
      return !record || hasExpired(record);
    } catch {
      return true;
    }
  },

  /** Remaining lifetime in milliseconds; -1 for a record that never expires. */
  async getRemainingTime(key: string) {
    try {
      const record = readRecord(key);
      if (!record) return 0;
      if (!record.expiresIn) return -1;
      return Math.max(0, record.expiresIn - (Date.now() - record.timestamp));
    } catch {
      return 0;
    }
  },
};

/** Storage for a persisted store whose state expires. `lifetime` is in milliseconds. */
export const createExpiryStorage = (lifetime: number) => ({
  getItem: (key: string) => PersistStorageWithExpiry.getItem<string>(key),
  setItem: (key: string, value: string) => PersistStorageWithExpiry.setItem(key, value, lifetime),
  removeItem: (key: string) => PersistStorageWithExpiry.removeItem(key),
});
