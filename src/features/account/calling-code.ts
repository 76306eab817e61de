import { isSingapore } from '@/core/environments';
import { matchCountryCode } from '@/core/validators';

/**
 * The calling code of a number that the server knows, which it sends without one. Numbers of Hong Kong and
 * of Singapore can look alike: outside the overseas edition all of 8 digits are of Hong Kong.
 */
export const callingCodeOf = (phone: string) =>
  phone.length === 8 && !isSingapore ? 852 : matchCountryCode(phone);
