import { useToast } from '@/core/overlays/use-toast';
import { useTheme } from '@/ui/theme/theme';
import type { RecruitmentProgress } from '../shared/records';
import { ActionButton } from '../parts/ActionBar';
import { textBeforeOpening } from '../parts/time-counter';
import { statusLook } from '../shared/model';

type Props = { recruitmentProgress: RecruitmentProgress; onPress: () => void };

/** Button for investing in a roadmap or in one of its tasks. */
export function InvestedButton({ recruitmentProgress, onPress }: Props) {
  const { bg } = useTheme();
  const { ToastFail } = useToast();
  const { status, recruitmentEnabled, daysLeft, remainingText } = recruitmentProgress;
  if (status === 6) {
    return (
      <ActionButton color={`${bg.bgColorTertiary}E6`} opacity={0.8} disabled>
        {textBeforeOpening(recruitmentProgress.fundraisingStartTime, '募集')}
      </ActionButton>
    );
  }
  return (
    <ActionButton
      color={statusLook(status).color}
      opacity={recruitmentEnabled ? 1 : 0.8}
      mark="putIn"
      onPress={() => (recruitmentEnabled ? onPress() : ToastFail('您当前阶段不可投入'))}
    >
      {`立即投入${daysLeft && remainingText ? `(${remainingText})` : ''}`}
    </ActionButton>
  );
}
