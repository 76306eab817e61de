import { useState } from 'react';
import { sendEvent } from '@/core/events';
import { useAction } from '@/core/hooks/use-action';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { getRoadmapSettingHistory, roadmapOwnerChooseTime, type OwnerChoice } from '../api';
import type { RecruitmentProgress, RoadmapSettingHistory } from '../shared/records';
import { chosenDays, extensionLimits, isSaved, typeDays } from './days';

const DEFAULT_EXTENSION_DAYS = 30;

/** State of the form in which the owner sets the durations after a shortfall, or views the saved ones. */
export function useDays(
  progress: RecruitmentProgress,
  history: RoadmapSettingHistory | null | undefined,
  isPreview: boolean,
) {
  const { type, messageId } = useRouteParams<'RoadMapDaysSetting'>();
  const { goBack } = useStack();
  const { ToastFail, ToastSuccess, showLoading, hideLoading } = useToast();
  const isFirst = type === 1;
  const { period, max } = extensionLimits(progress);
  const [vote, setVote] = useState(3);
  const [extension, setExtension] = useState(String(Math.min(DEFAULT_EXTENSION_DAYS, period)));
  const chosen = chosenDays(type, history, max);

  const save = useAction(async () => {
    const foundDaysCount = Number(extension);
    if (isFirst && foundDaysCount < 1) return ToastFail('请设置延期募集天数');
    const choice: OwnerChoice = {
      roadmapId: progress.roadmapId,
      type: isFirst ? 1 : 2,
      voteDaysCount: vote,
      ...(isFirst && { foundDaysCount }),
    };
    showLoading('正在提交...');
    const [error] = await carryOut(
      quiet => roadmapOwnerChooseTime(choice, quiet),
      async quiet => isSaved(choice, (await getRoadmapSettingHistory(choice.roadmapId, quiet))[1]),
    );
    hideLoading();
    if (error) return;
    ToastSuccess('设置成功');
    if (messageId) sendEvent('MESSAGE_REFRESH_EVENT', { id: messageId });
    goBack();
  });

  return {
    isFirst,
    period,
    max,
    vote: isPreview ? chosen.vote : vote,
    setVote,
    extension: isPreview ? String(chosen.extension ?? '-') : extension,
    type: (input: string) => {
      const { days, isCut } = typeDays(input, max);
      setExtension(days);
      if (isCut) ToastFail(`延期募集天数不能超过上限 ${max} 天，已自动调整为最大值`);
    },
    step: (by: 1 | -1) => setExtension(old => String(Math.min(Math.max(Number(old) + by, 1), max))),
    /** Called on blur. An extension lasts at least one day. */
    leave: () => setExtension(old => (Number(old) < 1 ? '1' : old)),
    isSaving: save.busy,
    save: save.run,
  };
}
