/*
 * Stores the main game's archive for each account and derives the training status from it, takes
 * in audits, and serves a small bilingual wiki. Saving an archive also starts a training; nothing
 * marks its end, as the status is worked out from the start time whenever it is asked for. Audits
 * and archives live in the world and are read back for the calling account only.
 */
import type { PellorunTrainingStatus } from '@/features/game/api';
import type { Fields } from '../http/call';
import type { Api } from '../http/api';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';

/** Saved state of the main game, with the training that it started. */
export type Archive = { record: Fields; startTime: number; projectName: string };

export type Audit = Fields & { accountId: string; status: number };

/**
 * Ten minutes.
 */
const TRAINING_MS = 600_000;

/**
 * Titles and texts are pairs with Chinese at index 0 and English at 1, which the wiki routes rely
 * on.
 */
const WIKI = [
  {
    id: '1',
    title: ['什么是波动率', 'What volatility is'],
    text: ['价格在一段时间内起伏的程度。', 'How much a price moves about within some time.'],
  },
  {
    id: '2',
    title: ['止损', 'Stopping a loss'],
    text: ['亏损达到预设幅度时离场。', 'Leaving when a loss reaches what you have set.'],
  },
  {
    id: '3',
    title: ['夏普比率', 'The Sharpe ratio'],
    text: ['每承担一份风险换来的收益。', 'What one part of risk earns.'],
  },
] as const;

export const trainingRoutes = ({ get, post }: Api) => {
  post<boolean>('/game/pello-run-archive/save', ({ world, account, fields }) => {
    const projectName = String(fields.projectName ?? '沃岚一号');
    // Replaces the account's earlier archive and restarts the training time, even if a training
    // was still running.
    world.archives.set(account.id, { record: fields, startTime: world.clock.now(), projectName });
    return true;
  });
  get(
    '/game/pello-run-archive/getPellorunTrainingArchive',
    ({ world, account }) => world.archives.get(account.id)?.record ?? null,
  );
  get<PellorunTrainingStatus | null>(
    '/game/pello-run-archive/getPellorunTrainingStatus',
    ({ world, account }) => {
      // Without an archive the start time falls back to 0, so the end lies far behind a clock that
      // counts from 1970 and the answer is null.
      const { startTime = 0, projectName = '' } = world.archives.get(account.id) ?? {};
      // The end is exclusive: exactly ten minutes after the start the answer is already null.
      return world.clock.now() < startTime + TRAINING_MS ? { startTime, projectName } : null;
    },
  );

  post<{ status: number }>('/tradeVurl/addTradeVurl', ({ world, account, fields }) => {
    // The spread comes first, so fields sent by the caller cannot replace the account or the
    // status.
    const audit = { ...fields, accountId: account.id, status: 1 };
    world.audits.unshift(audit);
    return { status: audit.status };
  });
  post('/tradeVurl/queryTradeVurlPage', ({ world, account }) => {
    // All of the account's audits are returned at once, newest first, so the total is simply their
    // number.
    const records = world.audits.filter(({ accountId }) => accountId === account.id);
    return { records, total: records.length };
  });

  post('/game/wiki/page', call =>
    pageOf(
      call,
      WIKI.map(({ id, title }) => ({ id, title: title[call.isEnglish ? 1 : 0] })),
    ),
  );
  get('/game/wiki/detail/:id', call => {
    // The list route gives only ids and titles; the text comes from here.
    const { id, title, text } =
      WIKI.find(entry => entry.id === call.param('id')) ?? refuse('notFound');
    const language = call.isEnglish ? 1 : 0;
    return { id, title: title[language], text: text[language] };
  });
};
