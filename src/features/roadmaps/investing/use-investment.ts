import { useEffect, useRef, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import { tellEarlierArrived } from '@/core/request/make-once';
import { isUnanswered } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import {
  ackRecruitmentConsent,
  getRecruitmentConsent,
  getRoadmapRestrictionQuota,
  roadmapRecruitment,
  subTaskRecruitment,
} from '../api';
import { isInvestable, wasTaken } from './amount';
import { getBalance } from './balance';

type Options = {
  visible: boolean;
  roadmapId: string;
  /** For an investment in one task of the roadmap. */
  subTaskId?: string;
  availableBalance: number;
  onSuccess: () => void;
};

/** An investment that failed, perhaps only by its answer, and what the user had before. */
type Doubt = { amount: string; before: number };

/**
 * The course of an investment: within quota and balance, after the consent where it is asked for, sent once.
 * When it fails, the balance tells whether it has arrived all the same; before that is known no other is sent.
 */
export function useInvestment(options: Options) {
  const { visible, roadmapId, subTaskId, availableBalance } = options;
  const { t } = useTranslation('project');
  const { showLoading, hideLoading, ToastSuccess } = useToast();
  const [amount, setAmount] = useState('');
  const [noticeVisible, setNoticeVisible] = useState(false);
  const doubt = useRef<Doubt>(undefined);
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

  /** Whether the investment in doubt has arrived; undefined while that cannot be known. */
  const findOut = async (quiet?: Quiet) => {
    if (!doubt.current) return false;
    const { amount: sent, before } = doubt.current;
    const [, now] = await getBalance(quiet);
    return now === undefined ? undefined : wasTaken(sent, before, now);
  };

  const invest = async () => {
    const inDoubt = Number(doubt.current?.amount ?? amount);
    const arrived = await findOut();
    if (arrived !== undefined) doubt.current = undefined;
    if (arrived && inDoubt !== Number(amount)) {
      // nobody is told that an amount was invested which was not
      tellEarlierArrived();
      finish();
      return false;
    }
    if (arrived !== false) return arrived;
    // the page may know an older balance, and whatever was paid since would count as this investment
    const [, before] = await getBalance();
    if (before === undefined) return false;
    if (mustConsent) {
      const [, acknowledged] = await ackRecruitmentConsent(roadmapId);
      if (acknowledged !== true) return false;
    }
    if (!isWanted.current) return false;
    const [failure] = await carryOut(
      quiet =>
        subTaskId
          ? subTaskRecruitment({ subTaskId, amount }, quiet)
          : roadmapRecruitment({ roadmapId, amount }, quiet),
      async (quiet, refusal) => {
        doubt.current = { amount, before };
        const isTaken = await findOut(quiet);
        // without an answer the platform may still take its time: it is asked again before the next attempt
        if (isTaken || (isTaken === false && !isUnanswered(refusal))) doubt.current = undefined;
        return isTaken === true;
      },
    );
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
