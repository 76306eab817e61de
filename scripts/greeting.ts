import { FIRST_LOGIN } from '../platform/accounts/seeds';
import { PLATFORM_PORT } from './port';

/** What somebody needs who sees the app for the first time. */
export const greet = (address: string) => {
  console.log(`
Open     ${address}
Log in   ${FIRST_LOGIN.phone}, with the password ${FIRST_LOGIN.password} or with a code
         ${FIRST_LOGIN.unverified}, with the same password, has yet to verify its identity
Codes    http://localhost:${PLATFORM_PORT}/control shows those "sent", and further accounts
Stop     Ctrl-C
`);
};
