import { accounts } from './accounts/topic';
import { activity } from './activity/topic';
import { community } from './community/topic';
import { compute } from './compute/topic';
import { departure } from './departure/topic';
import { feedback } from './feedback/topic';
import { files } from './files/topic';
import { games } from './games/topic';
import { help } from './help/topic';
import { identity } from './identity/topic';
import { holdings } from './holdings/topic';
import { invitations } from './invitations/topic';
import { invoices } from './invoices/topic';
import { ledger } from './ledger/topic';
import { login } from './login/topic';
import { market } from './market/topic';
import { merchants } from './merchants/topic';
import { messages } from './messages/topic';
import { pages } from './pages/topic';
import { playerRecords } from './player-records/topic';
import { pools } from './projects/pool/topic';
import { projects } from './projects/topic';
import { purchases } from './purchases/topic';
import { roadmaps } from './roadmaps/topic';
import { security } from './security/topic';
import { serviceAccount } from './service-account/topic';
import { switches } from './switches/topic';
import { system } from './system/topic';
import { transfers } from './transfers/topic';
import { withdrawals } from './withdrawals/topic';

/** All topics, in the order in which they are created. New features add their topic here. */
export const TOPICS = [
  system,
  files,
  accounts,
  login,
  security,
  identity,
  projects,
  ledger,
  pools,
  market,
  purchases,
  merchants,
  transfers,
  withdrawals,
  invoices,
  holdings,
  community,
  activity,
  compute,
  switches,
  departure,
  invitations,
  feedback,
  help,
  serviceAccount,
  games,
  playerRecords,
  roadmaps,
  messages,
  pages,
] as const;
