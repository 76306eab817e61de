/*
 * Answers the data requests of games. Completed tasks are added to the world's records under their
 * event code, and the generic query reads them back by using that code as the table name. The
 * other routes report balances, ids, the time and account settings.
 */
import type { Api } from '../http/api';
import type { Fields } from '../http/call';
import { pageOf } from '../http/page';
import { toNumber } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';

/**
 * Amounts are listed in billions, so 412 becomes 412e9.
 */
const STOCKS = [
  ['NOVX', 'Novarix Labs', 412],
  ['HELI', 'Heliora Energy', 288],
  ['QUBT', 'Quibit Systems', 176],
  ['LUMA', 'Lumanor Optics', 95],
  ['ORCA', 'Orcadia Shipping', 61],
].map(([symbol, name, billions]) => ({
  symbol,
  name,
  market_capitalization: Number(billions) * 1e9,
}));

/** Record of a completed game task, stored in the table of that task. */
export type TaskRecord = Fields & { table: string };

export const dataRoutes = ({ get, post }: Api) => {
  post('/data/generic/query/game', call => {
    const { tableName, conditions } = call.fields as {
      tableName: string;
      conditions: Record<string, string>;
    };
    if (tableName === 'us_stocks_symbols') {
      // The symbol matches as a prefix in either case: "no" finds NOVX. Without a symbol the
      // prefix is empty and all stocks match.
      const wanted = conditions.symbol?.toUpperCase() ?? '';
      return pageOf(
        call,
        STOCKS.filter(({ symbol }) => String(symbol).startsWith(wanted)),
      );
    }
    // Other tables are filtered by name alone; the conditions play no part.
    return pageOf(
      call,
      call.world.taskRecords.filter(({ table }) => table === tableName),
    );
  });
  post('/data/processing/event/definition/trigger/instance', call => {
    const { data } = JSON.parse(call.text('additionalData')) as { data: Fields };
    const id = call.world.ids.next();
    // The id and table come after the data, so fields of the same name in the data cannot replace
    // them.
    call.world.taskRecords.push({ ...data, task_id: id, table: call.text('eventDefinitionCode') });
    return { id };
  });

  post('/data/processing/user/original/proof/of/work/user', ({ world, account }) => {
    // A balance of 100 with 82 available is reported as 18 locked.
    const original = toNumber(world.ledger.balance(account.id, QEL));
    const remaining = toNumber(world.ledger.available(account.id, QEL));
    return {
      originalProofOfWork: original,
      remainingProofOfWork: remaining,
      lockedProofOfWork: original - remaining,
    };
  });

  get('/game/project/info', ({ world }) => ({ projectId: world.projects[0]?.id }));
  for (const path of ['/system/project/save', '/system/project/sub/save']) {
    post<string>(path, ({ world }) => world.ids.next());
  }
  get<string>('/system/user/getSystemSecondMills', ({ world }) =>
    String(Math.floor(world.clock.now() / 1000)),
  );
  post<boolean>('/system/auth/totp/status', ({ account }) => account.authenticator.on);
};
