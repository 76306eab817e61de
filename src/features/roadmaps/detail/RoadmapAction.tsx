import { InvestedButton } from '../investing/InvestedButton';
import { ActionBar } from '../parts/ActionBar';
import { ExecResultButtons } from '../votes/ExecResultButtons';
import { OprationButtons } from '../votes/OprationButtons';
import { RaiseFailedButton } from '../votes/RaiseFailedButton';
import type { CastVote } from '../votes/use-voting';
import type { Roadmap } from './roadmap';
import { stateOf } from './states';

type Props = {
  roadmap: Roadmap;
  onVote: CastVote;
  /** Opens the questions that follow a shortfall. */
  onDecide: () => void;
  onInvest: () => void;
};

/** The one thing to do for a roadmap in its present state, at the lower end of the page. */
export function RoadmapAction({ roadmap, onVote, onDecide, onInvest }: Props) {
  const { detail, vote, shortfall, fundraising, execution } = roadmap;
  switch (stateOf(detail.status).action) {
    case 'proposalVote':
      return vote && <OprationButtons {...{ detail, onVote }} voteData={vote} />;
    case 'investment':
      return (
        fundraising && (
          <ActionBar>
            <InvestedButton recruitmentProgress={fundraising} onPress={onInvest} />
          </ActionBar>
        )
      );
    case 'shortfallVote':
      return shortfall && <RaiseFailedButton voteData={shortfall} onPress={onDecide} />;
    case 'acceptance':
      return execution && <ExecResultButtons {...{ detail, onVote }} execData={execution} />;
    default:
      return null;
  }
}
