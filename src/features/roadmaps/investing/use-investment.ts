import { useEffect, useRef, useState } from 'react';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { useToast } from '@/core/overlays/use-toast';
import { makeOnce } from '@/core/request/make-once';
import { useTranslation } from '@/localisation/i18n';
import {
  ackRecruitmentConsent,
  getRecruitmentConsent,
  getRoadmapRestrictionQuota,
  roadmapRecruitment,
  subTaskRecruitment,
} from '../api';
import { isInvestable } from './amount';

type Options = {
  visible: boolean;
  roadmapId: string;
  /** Set for an investment in a task of the roadmap. */
  subTaskId?: string;
  /** Name of the roadmap or task. */
  displayName?: string | null;
  availableBalance: number;
  onSuccess: () => void;
  /** Called if the roadmap may have changed, since the investment was refused or its response was lost. */
  onFailure: () => void;
};

/** State and submission of an investment. It is limited by quota and balance, and may need the user's consent. */
export function useInvestment(options: Options) {
  const { visible, roadmapId, subTaskId, availableBalance } = options;
  const { t } = useTranslation('project');
  const { showLoading, hideLoading, ToastSuccess } = useToast();
  const [amount, setAmount] = useState('');
  const [noticeVisible, setNoticeVisible] = useState(false);
  /** Cleared when the user closes the sheet or leaves the page, which cancels an investment that is not sent yet. */
  const isWanted = useRef(false);
  const isFocused = useScreenFocus();
  useEffect(
    () => () => {
      isWanted.current = false;
    },
    [isFocused],
  );

  /** Reloads quota and consent, which change with each investment. */
  const [investmentCount, setInvestmentCount] = useState(0);
  const inputs = [roadmapId, visible, investmentCount];
  const quota = useRequest(() => getRoadmapRestrictionQuota(roadmapId), inputs, { when: visible });
  const consent = useRequest(() => getRecruitmentConsent(roadmapId), inputs, { when: visible });
  const limit = quota.data?.participableQuota;
  const needsConsent = consent.data?.required ?? undefined;
  const isLoaded = !quota.loading && needsConsent !== undefined;

  const finish = () => {
    setInvestmentCount(old => old + 1);
    setNoticeVisible(false);
    setAmount('');
    options.onSuccess();
  };

  const invest = async () => {
    if (needsConsent) {
      const [, acknowledged] = await ackRecruitmentConsent(roadmapId);
      if (acknowledged !== true) return false;
    }
    const [failure] = await makeOnce({
      kind: 'investment',
      summary: [options.displayName, `${amount} ${ASSET_CODE_QEL}`],
      isWanted: () => isWanted.current,
      send: quiet =>
        subTaskId
          ? subTaskRecruitment({ subTaskId, amount }, quiet)
          : roadmapRecruitment({ roadmapId, amount }, quiet),
    });
    if (failure && !failure.isUnsent) {
      void quota.reload();
      options.onFailure();
    }
    return !failure;
  };

  const submit = useAction(async () => {
    isWanted.current = true;
    showLoading(t('projectInfo.investment.submitting'));
    const isInvested = await invest();
    hideLoading();
    if (!isInvested) return;
    ToastSuccess(t('projectInfo.investment.success'));
    finish();
  });

  const enabled = !submit.busy && isLoaded && isInvestable(amount, availableBalance, limit);
  return {
    amount,
    setAmount,
    limit,
    /** Requests for the user's quota and consent. */
    terms: [quota, consent],
    enabled,
    submitting: submit.busy,
    noticeVisible: visible && noticeVisible,
    confirm: () => {
      if (!enabled) return;
      if (needsConsent) setNoticeVisible(true);
      else void submit.run();
    },
    accept: () => {
      if (enabled) void submit.run();
    },
    refuse: () => {
      isWanted.current = false;
      setNoticeVisible(false);
    },
    leave: () => {
      isWanted.current = false;
      setNoticeVisible(false);
      setAmount('');
    },
  };
}
