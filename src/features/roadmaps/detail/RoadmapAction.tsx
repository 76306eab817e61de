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
  /** Opens the vote after a shortfall. */
  onDecide: () => void;
  onInvest: () => void;
};

/** Bar at the bottom of the page with the action for the current status, if there is one. */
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
