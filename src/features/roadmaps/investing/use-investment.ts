import { useEffect, useRef, useState } from 'react';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { makeOnce } from '@/core/request/make-once';
import { isUnanswered } from '@/core/request/result';
import { newestQelEntries } from '@/features/wallet/shared/newest-entries';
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
  /** For an investment in one task of the roadmap. */
  subTaskId?: string;
  /** Of the roadmap, or of its task. */
  displayName?: string | null;
  availableBalance: number;
  onSuccess: () => void;
  /** The roadmap may have changed since it was read. */
  onRefused: () => void;
};

/** The course of an investment: within quota and balance, after the consent where it is asked for, sent once. */
export function useInvestment(options: Options) {
  const { visible, roadmapId, subTaskId, availableBalance } = options;
  const { t } = useTranslation('project');
  const { showLoading, hideLoading, ToastSuccess } = useToast();
  const [amount, setAmount] = useState('');
  const [noticeVisible, setNoticeVisible] = useState(false);
  /** Cleared when the user closes a sheet or leaves while something is still being asked. */
  const isWanted = useRef(false);
  useEffect(
    () => () => {
      isWanted.current = false;
    },
    [],
  );

  /** Each investment changes the quota and ends the need for consent. */
  const [count, setCount] = useState(0);
  const inputs = [roadmapId, visible, count];
  const quota = useRequest(() => getRoadmapRestrictionQuota(roadmapId), inputs, { when: visible });
  const consent = useRequest(() => getRecruitmentConsent(roadmapId), inputs, { when: visible });
  const limit = quota.data?.participableQuota;
  const mustConsent = consent.data?.required ?? undefined;
  const isKnown = !quota.loading && mustConsent !== undefined;

  const finish = () => {
    setCount(old => old + 1);
    setNoticeVisible(false);
    setAmount('');
    options.onSuccess();
  };

  const invest = async () => {
    if (mustConsent) {
      const [, acknowledged] = await ackRecruitmentConsent(roadmapId);
      if (acknowledged !== true) return false;
    }
    const [failure] = await makeOnce({
      kind: 'investment',
      summary: [options.displayName, `${amount} ${ASSET_CODE_QEL}`],
      record: { changeAmount: -Number(amount) },
      list: newestQelEntries,
      isWanted: () => isWanted.current,
      send: quiet =>
        subTaskId
          ? subTaskRecruitment({ subTaskId, amount }, quiet)
          : roadmapRecruitment({ roadmapId, amount }, quiet),
    });
    if (failure && !isUnanswered(failure)) {
      void quota.reload();
      options.onRefused();
    }
    return !failure;
  };

  const submit = useAction(async () => {
    isWanted.current = true;
    showLoading(t('projectInfo.investment.submitting'));
    const arrived = await invest();
    hideLoading();
    if (!arrived) return;
    ToastSuccess(t('projectInfo.investment.success'));
    finish();
  });

  const enabled = !submit.busy && isKnown && isInvestable(amount, availableBalance, limit);
  return {
    amount,
    setAmount,
    limit,
    /** What has to be known before anything is invested. */
    terms: [quota, consent],
    enabled,
    submitting: submit.busy,
    noticeVisible: visible && noticeVisible,
    confirm: () => {
      if (!enabled) return;
      if (mustConsent) setNoticeVisible(true);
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
