import { BASE_URL } from '@/core/environments';
import { originOf } from '@/device/origin';

/**
 * Whether a web page may open within the app: a released one loads pages over https only. The platform on a
 * developer's own machine has none, and there the app talks to it without anyway.
 */
export const canShowPage = (address: string) =>
  /^https:\/\//i.test(address) ||
  (/^http:/i.test(address) && originOf(address) === originOf(BASE_URL));
