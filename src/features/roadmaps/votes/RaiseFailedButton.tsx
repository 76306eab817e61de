import { useToast } from '@/core/overlays/use-toast';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapRecruitmentFailDetail } from '../shared/records';
import { ActionBar, ActionButton } from '../parts/ActionBar';
import { statusLook } from '../shared/model';

type Props = { voteData: RoadmapRecruitmentFailDetail; onPress: () => void };

/** Button that opens the vote after a shortfall. */
export function RaiseFailedButton({ voteData, onPress }: Props) {
  const { bg } = useTheme();
  const { ToastFail } = useToast();
  return (
    <ActionBar>
      {voteData.voteEnabled ? (
        <ActionButton color={statusLook(voteData.status ?? 0).color} mark="putIn" onPress={onPress}>
          立即投票
        </ActionButton>
      ) : (
        <ActionButton color={bg.bgColorTertiary} onPress={() => ToastFail('您已投票')}>
          您已投票
        </ActionButton>
      )}
    </ActionBar>
  );
}
