/*
 * Handles the app's requests for deleting an account and for moving it to another organisation,
 * each for the account of the call. For a deletion, the app can check the password or a sent code,
 * give up what is left and mark the account as deleted. For a move, it lists what is left to
 * settle and records the answer to the offer. The handlers count on refuse not returning, so the
 * lines after a check run just when it has passed.
 */
import type { MigrationObstacle } from '@/features/account/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { checkSentCode } from '../login/proofs';
import { refuse } from '../http/refusal';
import { abandonAll, obstacles } from './obstacles';

const DELETE = 2;

/** Checks a code sent to the account's phone or e-mail, and returns what is left to settle. */
const checkOwner = (call: Call, field: 'phone' | 'email', codeField: string) => {
  const { world, account } = call;
  if (call.text(field) !== account[field]) refuse('wrongAddress');
  checkSentCode(call, account[field], call.text(codeField))();
  return obstacles(world, account, call.isEnglish);
};

/** Endpoints for deleting the account and for moving to another organisation. */
export const departureRoutes = ({ get, post }: Api) => {
  post<boolean>('/app/user/verifyUsablePassword', call => {
    const { phone, email, password } = call.account;
    // Phone and e-mail both work as the user name, but they must be those of the calling account.
    // A foreign name gives the same refusal as a wrong password.
    const isOwn = [phone, email].includes(call.text('username'));
    return (isOwn && password === call.text('password')) || refuse('wrongPassword');
  });
  get<MigrationObstacle[]>('/app/user/verifyUserLogOff', call => checkOwner(call, 'phone', 'code'));
  post<MigrationObstacle[]>('/app/user/verifyUserLogOffByEmail', call =>
    checkOwner(call, 'email', 'emailCode'),
  );
  get('/app/user/abandonProperty', ({ world, account }) => abandonAll(world, account));
  post('/app/user/usable', call => {
    const { world, account } = call;
    if (call.text('id') !== account.id || call.number('status') !== DELETE) refuse('badRequest');
    // Marks the record instead of removing it from the world.
    account.isDeleted = true;
    world.sessions.end(account.id);
  });

  /** The user can change the answer until the deadline. */
  post('/migration/user/confirm', call => {
    const { migration } = call.account;
    // Without an offer the id is undefined, matches nothing and is refused too. The return tells
    // TypeScript that migration is defined below.
    if (migration?.id !== call.text('id')) return refuse('notFound');
    // An answer at the exact time of the deadline still counts.
    if (call.world.clock.now() > migration.deadline) refuse('migrationOver');
    // Sent and stored values differ: 1 is stored as 2, anything else as 3. Either replaces an
    // earlier answer.
    migration.status = call.number('status') === 1 ? 2 : 3;
  });
  post<MigrationObstacle[]>('/migration/user/checklist/statistics', call => {
    if (call.account.migration?.id !== call.text('migrationRecordsItemId')) refuse('notFound');
    return obstacles(call.world, call.account, call.isEnglish);
  });
};
