import { BASE_URL } from '@/core/environments';
import { originOf } from '@/device/origin';

/**
 * Whether an agreement may be shown: pages come over https only. The platform on a developer's own machine has
 * none, and there the app talks to it without anyway.
 */
export const canShowAgreement = (address: string) =>
  /^https:\/\//i.test(address) ||
  (/^http:/i.test(address) && originOf(address) === originOf(BASE_URL));
