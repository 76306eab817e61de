import { FIRST_LOGIN } from '../platform/world/seeds';
import { PLATFORM_PORT } from './port';

/** What somebody needs who sees the app for the first time. */
export const greet = (address: string) => {
  console.log(`
Open      ${address}
Log in    ${FIRST_LOGIN.phone}, password ${FIRST_LOGIN.password}
Steer it  http://localhost:${PLATFORM_PORT}/control (clock, sent codes, coming answers)
`);
};
