import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { pause } from '@/core/pause';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';

const TITLES = {
  organisation: 'startingAuth.steps.selectOrg',
  document: 'startingAuth.steps.uploadCert',
  information: 'startingAuth.steps.fillInfo',
  face: 'startingAuth.steps.faceVerify',
} as const;

export type Step = keyof typeof TITLES;

const DOUBLE_TAP_MS = 300;

/** Navigation between the steps of a wizard. Skips the organisation step for users who already have one. */
export function useSteps<Kind extends Step>(all: readonly [Kind, ...Kind[]]) {
  const { t } = useTranslation('user');
  // fixed on opening, since submitting the record gives the user an organisation
  const [hasOrg] = useState(() => Boolean(useUserInfo.getState().user?.organizationId));
  const steps = all.filter(kind => kind !== 'organisation' || !hasOrg);
  const [index, setIndex] = useState(0);
  const current = steps[index] ?? all[0];
  const title: (typeof TITLES)[Step] = TITLES[current];

  const goTo = async (next: number) => {
    setIndex(next);
    // keeps the action busy, so that the second tap of a double tap doesn't press the new step's button
    await pause(DOUBLE_TAP_MS);
  };
  const previous = useAction(() => goTo(index - 1));
  return {
    hasOrg,
    kinds: steps,
    current,
    isLast: index === steps.length - 1,
    step: index + 1,
    maxStepNum: steps.length,
    title: `${t(title)}（${index + 1}/${steps.length}）`,
    goToNext: () => goTo(index + 1),
    /** Undefined on the first step. */
    goToPrevious: index > 0 ? previous.run : undefined,
  };
}
