import { FIRST_LOGIN } from '../platform/accounts/seeds';
import { PLATFORM_PORT } from './port';

/** Prints the app's address and the first login. */
export const printWelcome = (address: string) => {
  console.log(`
Open     ${address}
Log in   ${FIRST_LOGIN.phone}, with the password ${FIRST_LOGIN.password} or with a code
         ${FIRST_LOGIN.unverified}, with the same password, is not verified yet
Codes    http://localhost:${PLATFORM_PORT}/control lists the codes "sent" and more accounts
Stop     Ctrl-C
`);
};
