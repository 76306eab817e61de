import { useToast } from '@/core/overlays/use-toast';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapRecord, RoadmapVoteProgress } from '../shared/records';
import { ActionBar, ActionButton } from '../parts/ActionBar';
import { textBeforeOpening, TimeCounter } from '../parts/time-counter';
import type { CastVote } from './use-voting';

/** Remaining time, in its largest unit only. */
const remainingTextOf = (end: string | null | undefined) => {
  const { day, hour, minute } = new TimeCounter(end, { useStartOfDay: true }).calc().get();
  if (day) return `剩余${day}天`;
  if (hour) return `剩余${hour}时`;
  return minute ? `剩余${minute}分` : '';
};

type Props = {
  detail: RoadmapRecord;
  voteData: RoadmapVoteProgress;
  onVote: CastVote;
};

/** Vote on a proposal. Afterwards the buttons show how the user voted. */
export function OprationButtons({ detail, voteData, onVote }: Props) {
  const { bg } = useTheme();
  const { ToastFail } = useToast();

  if (detail.status === 2) {
    return (
      <ActionBar>
        <ActionButton color={bg.bgColorTertiary} opacity={0.3} disabled>
          {textBeforeOpening(detail.voteStartTime, '投票')}
        </ActionButton>
      </ActionBar>
    );
  }

  const vote = (voteStatus: 0 | 1) => () => {
    if (!voteData.voteEnabled) return ToastFail('您已投票，不能重复投票');
    return onVote({
      vote: { roadmapId: detail.id, voteType: 0, voteStatus },
      question: [
        '操作提示',
        voteStatus ? '确定同意投票吗？' : '确定不同意吗？',
        { cancel: '再想想', confirm: voteStatus ? '确认同意' : '不同意' },
      ],
      waiting: '正在提交投票数据...',
    });
  };
  const rest = voteData.voteEndTime ? remainingTextOf(detail.voteEndTime) : '';
  const voted = voteData.userVotedValue;
  const opacityUnless = (otherChoice: number, disabledOpacity: number) =>
    voteData.voteEnabled && voted !== otherChoice ? 1 : disabledOpacity;
  return (
    <ActionBar>
      <ActionButton
        color={bg.bgColorTertiary}
        opacity={opacityUnless(1, 0.5)}
        mark={voted === 0 ? 'chosen' : 'disagree'}
        onPress={vote(0)}
      >
        {voted === 0 ? '已投票' : '不同意'}
      </ActionButton>
      <ActionButton
        color="#ECB34D"
        opacity={opacityUnless(0, 0.7)}
        mark={voted === 1 ? 'chosen' : 'agree'}
        onPress={vote(1)}
      >
        {voted === 1 ? '已投票' : `同意${rest && `(${rest})`}`}
      </ActionButton>
    </ActionBar>
  );
}
