import type { RoadmapStatus } from '../shared/model';

/** What the page of a roadmap reads, shows and offers in one of its states. */
type RoadmapState = {
  /** Which vote is read: by its type, or the one that follows a shortfall. */
  vote: 0 | 3 | 'shortfall';
  /** Whether the progress of the execution is read too. */
  executes?: true;
  /** The fundraising has missed its target: the steps say so. */
  fellShort?: true;
  /**
   * What stands above the tasks: the progress, how the proposal was voted on once that is over, or a
   * shortfall, followed by how people voted on it.
   */
  panel?: 'progress' | 'votes' | 'shortfall';
  /** What the progress is the progress of; without it there is none yet. */
  progress?: 'vote' | 'fundraising' | 'execution';
  /** The one action at the lower end. */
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
  13: { vote: 0, executes: true, panel: 'progress', progress: 'execution' },
  14: { vote: 3, executes: true, panel: 'progress', progress: 'execution', action: 'acceptance' },
  15: { vote: 0, executes: true, panel: 'progress', progress: 'execution' },
  16: { vote: 0, executes: true, panel: 'progress', progress: 'execution' },
  17: { vote: 0, executes: true, panel: 'progress', progress: 'fundraising', action: 'investment' },
};

const UNKNOWN: RoadmapState = { vote: 0 };

export const stateOf = (status: RoadmapStatus) => STATES[status] ?? UNKNOWN;

/** What stands above the tasks for this user: who may still vote does not see yet how the others voted. */
export const panelOf = ({ panel }: RoadmapState, mayVote: boolean) => {
  if (panel === 'progress') return panel;
  if (mayVote) return panel === 'shortfall' ? panel : undefined;
  return panel && 'votes';
};
