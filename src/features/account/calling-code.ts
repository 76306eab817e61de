import { isSingapore } from '@/core/environments';
import { matchCountryCode } from '@/core/validators';

/**
 * Derives the calling code of an account's phone number, which the server returns without it. Numbers from
 * Hong Kong and Singapore both have 8 digits: outside the overseas edition, they are treated as Hong Kong's.
 */
export const callingCodeOf = (phone: string) =>
  phone.length === 8 && !isSingapore ? 852 : matchCountryCode(phone);
