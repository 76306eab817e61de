import { system } from '@/device/system';

export const isString = (value: unknown): value is string => typeof value === 'string';
export const isNumber = (value: unknown): value is number => typeof value === 'number';
export const isBoolean = (value: unknown): value is boolean => typeof value === 'boolean';
/** Also true for arrays. */
export const isObject = (value: unknown): value is object =>
  typeof value === 'object' && value !== null;
export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);
export const isFunction = (value: unknown): value is (...inputs: never[]) => unknown =>
  typeof value === 'function';
export const isMissing = (value: unknown): value is undefined => value === undefined;
export const isNull = (value: unknown): value is null => value === null;
export const isNullOrMissing = (value: unknown): value is null | undefined =>
  value === null || value === undefined;
export const isDefined = <Value>(value: Value): value is NonNullable<Value> =>
  value !== null && value !== undefined;

const HTTP_URL = /^https?:\/\/(?:[\w-]+\.)+[a-zA-Z]{2,}(?::\d{1,5})?(?:[/?#][^\s]*)?$/i;
const OTHER_SCHEME_URL = /^(?!https?:)[a-z][a-z0-9+\-.]*:[^\s]+$/i;

/** Whether a text is an http(s) URL with a domain name. "localhost" and IP addresses don't count. */
export const isHttpUrl = (text?: string | null) => !!text && HTTP_URL.test(text.trim());

/** Whether a text is a URL with another scheme, which another app may open. */
export const isOtherSchemeUrl = (text?: string | null) =>
  !!text && OTHER_SCHEME_URL.test(text.trim());

/** Whether this is a Huawei or Honor phone. */
export const isHuawei = () =>
  system.os === 'android' &&
  [system.brand, system.manufacturer].some(maker => /huawei|honor/i.test(maker));
