import { useToast } from '@/core/overlays/use-toast';
import type { ExecutionProgress, RoadmapRecord } from '../shared/records';
import { ActionBar, ActionButton } from '../parts/ActionBar';
import type { CastVote } from './use-voting';

const RESULTS = [
  { value: 0, color: '#ff4d4f', text: '执行失败', question: '确定执行失败吗？' },
  { value: 1, color: '#885bff', text: '执行成功', question: '确定执行成功吗？' },
] as const;

type Props = { detail: RoadmapRecord; execData: ExecutionProgress; onVote: CastVote };

/** Vote on whether the execution of a roadmap was a success. */
export function ExecResultButtons({ detail, execData, onVote }: Props) {
  const { ToastFail } = useToast();
  const { canUserSelectResult, userSelectedResultHistory: chosen } = execData;
  return (
    <ActionBar>
      {RESULTS.map(({ value, color, text, question }) => (
        <ActionButton
          key={value}
          color={color}
          opacity={canUserSelectResult && chosen !== value ? 1 : 0.7}
          mark={chosen === value ? 'chosen' : undefined}
          onPress={() => {
            if (!canUserSelectResult) return ToastFail('不能重复操作');
            return onVote({
              vote: { roadmapId: detail.id, voteType: 3, voteStatus: value },
              question: ['操作提示', question, { cancel: '再想想', confirm: '确认' }],
              waiting: '正在提交数据...',
            });
          }}
        >
          {text}
        </ActionButton>
      ))}
    </ActionBar>
  );
}
