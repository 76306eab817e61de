import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { pause } from '@/core/pause';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';

/** Their keys in the texts of the user. */
const TITLES = {
  organisation: 'startingAuth.steps.selectOrg',
  document: 'startingAuth.steps.uploadCert',
  information: 'startingAuth.steps.fillInfo',
  face: 'startingAuth.steps.faceVerify',
} as const;

export type Step = keyof typeof TITLES;

const DOUBLE_TAP_MS = 300;

/** The way through the steps of a wizard. Whoever has an organisation is not asked for one. */
export function useSteps<Kind extends Step>(all: readonly [Kind, ...Kind[]]) {
  const { t } = useTranslation('user');
  // the platform gives the user an organisation before the wizard has closed
  const [hasOrg] = useState(() => Boolean(useUserInfo.getState().user?.organizationId));
  const steps = all.filter(kind => kind !== 'organisation' || !hasOrg);
  const [index, setIndex] = useState(0);
  const current = steps[index] ?? all[0];
  const title: (typeof TITLES)[Step] = TITLES[current];

  const turnTo = async (place: number) => {
    setIndex(place);
    // the second tap of a double one would already press the button of the next step
    await pause(DOUBLE_TAP_MS);
  };
  const previous = useAction(() => turnTo(index - 1));
  return {
    hasOrg,
    /** In their order. */
    kinds: steps,
    current,
    isLast: index === steps.length - 1,
    step: index + 1,
    maxStepNum: steps.length,
    title: `${t(title)}（${index + 1}/${steps.length}）`,
    goToNext: () => turnTo(index + 1),
    /** Missing on the first step. */
    goToPrevious: index > 0 ? previous.run : undefined,
  };
}
