import { account } from './categories/account';
import { app } from './categories/app';
import { community } from './categories/community';
import { compute } from './categories/compute';
import { market } from './categories/market';
import { projects } from './categories/projects';
import { security } from './categories/security';
import { transfers } from './categories/transfers';
import type { HelpCategory } from './help-text';

/** Help articles by category, with the tools that the app offers for each. */
export const HELP: readonly HelpCategory[] = [
  account,
  compute,
  transfers,
  market,
  projects,
  security,
  community,
  app,
];
