/*
 * Tells a developer how to open and enter the running app, taking address and account from where
 * they are defined, not from copies.
 */
import { FIRST_LOGIN } from '../platform/accounts/seeds';
import { ADDRESS } from './port';

/** Prints the app's address and the first login. */
export const printWelcome = () => {
  console.log(`
Open     ${ADDRESS}
Log in   ${FIRST_LOGIN.phone}, with the password ${FIRST_LOGIN.password} or with a code
         ${FIRST_LOGIN.unverified}, with the same password, is not verified yet
Codes    ${ADDRESS}/control lists the codes "sent" and more accounts
Stop     Ctrl-C
`);
};
