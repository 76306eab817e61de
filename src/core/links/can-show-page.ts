import { BASE_URL } from '@/core/environments';
import { originOf } from '@/device/origin';

/**
 * Whether the app's web view can open a page. Only https is allowed, except for the local platform in
 * development, which has no certificate.
 */
export const canShowPage = (address: string) =>
  /^https:\/\//i.test(address) ||
  (/^http:/i.test(address) && originOf(address) === originOf(BASE_URL));
