import type { RoadmapStatus } from '../shared/model';

/** What the roadmap page loads, shows and offers for a status. */
type RoadmapState = {
  /** Vote to load: its type, or the vote after a shortfall. */
  vote: 0 | 3 | 'shortfall';
  /** Also loads the progress of the execution. */
  loadsExecution?: true;
  /** The fundraising missed its target, which the step bar shows. */
  fellShort?: true;
  /**
   * Panel above the tasks. "votes" is the result of a vote; after a shortfall, it replaces the "shortfall" panel once
   * the user has voted.
   */
  panel?: 'progress' | 'votes' | 'shortfall';
  /** Stage whose progress is shown; 0 % if absent. */
  progress?: 'vote' | 'fundraising' | 'execution';
  /** Action in the bar at the bottom of the page. */
  action?: 'proposalVote' | 'investment' | 'shortfallVote' | 'acceptance';
};

const STATES: Readonly<Record<RoadmapStatus, RoadmapState>> = {
  1: { vote: 0 },
  2: { vote: 0, panel: 'progress', progress: 'vote', action: 'proposalVote' },
  3: { vote: 0, panel: 'progress', progress: 'vote', action: 'proposalVote' },
  4: { vote: 0 },
  5: { vote: 0, panel: 'votes', action: 'proposalVote' },
  6: { vote: 0, panel: 'progress', progress: 'fundraising', action: 'investment' },
  7: { vote: 0, panel: 'progress', progress: 'fundraising', action: 'investment' },
  8: { vote: 0, panel: 'progress' },
  9: { vote: 'shortfall', fellShort: true, panel: 'progress' },
  10: { vote: 'shortfall', fellShort: true, panel: 'shortfall', action: 'shortfallVote' },
  11: { vote: 'shortfall', fellShort: true, panel: 'progress' },
  12: { vote: 'shortfall', fellShort: true, panel: 'shortfall', action: 'shortfallVote' },
  13: { vote: 0, loadsExecution: true, panel: 'progress', progress: 'execution' },
  14: {
    vote: 3,
    loadsExecution: true,
    panel: 'progress',
    progress: 'execution',
    action: 'acceptance',
  },
  15: { vote: 0, loadsExecution: true, panel: 'progress', progress: 'execution' },
  16: { vote: 0, loadsExecution: true, panel: 'progress', progress: 'execution' },
  17: {
    vote: 0,
    loadsExecution: true,
    panel: 'progress',
    progress: 'fundraising',
    action: 'investment',
  },
};

const UNKNOWN: RoadmapState = { vote: 0 };

export const stateOf = (status: RoadmapStatus) => STATES[status] ?? UNKNOWN;

/** Panel for this user. Results of a vote stay hidden from users who can still vote. */
export const panelOf = ({ panel }: RoadmapState, canVote: boolean) => {
  if (panel === 'progress') return panel;
  if (canVote) return panel === 'shortfall' ? panel : undefined;
  return panel && 'votes';
};
