import { useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import type { RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import {
  bindNetCard,
  netCardCheckBindStatus,
  netCardIdentityCardFace,
  unbindNetCard,
  type NetCardProof,
} from '../../api';
import { waitForNetworkReady } from './wait-for-network';
import { WAuth } from './wauth';

const ACTIONS = {
  bind: { progress: 'nnia.binding', send: bindNetCard },
  unbind: { progress: 'nnia.unbinding', send: unbindNetCard },
} as const;

type Options = {
  /** Receives what `sendAuthRequest` found out. */
  onAuthSuccess?: (proof: NetCardProof) => unknown;
  /** Asks whether an identity is bound each time the screen comes up. */
  autoCheckStatus?: boolean;
};

/** Everything that a screen does with the national network identity. The user is told of each failure. */
export function useNNIAuth({ onAuthSuccess, autoCheckStatus = false }: Options = {}) {
  const { t } = useTranslation('login');
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const isStillThere = useStillThere();
  const [busy, setBusy] = useState(false);
  const status = useRequest(netCardCheckBindStatus, [], { onFocus: true, when: autoCheckStatus });
  const isBind = status.data;

  const checkBindStatus = async () => {
    setBusy(true);
    await status.reload();
    setBusy(false);
  };

  /** Asks the service who the person is, and hands its answer on to `take`. */
  const prove = async <Outcome>(
    progress: string,
    take: (proof: NetCardProof) => Outcome | Promise<Outcome>,
  ) => {
    showLoading(progress);
    try {
      const bizSeq = WAuth.generateBizSeq();
      const { idCardAuthData, resultDesc } = await WAuth.getAuthResult({ bizSeq });
      if (idCardAuthData) return await take({ bizSeq, idCardAuthData });
      ToastFail(resultDesc || t('nnia.authFail'));
    } catch {
      ToastFail(t('nnia.authFail'));
    } finally {
      hideLoading();
    }
    return undefined;
  };

  const sendAuthRequest = async () => {
    setBusy(true);
    const proof = await prove('loading...', given => given);
    setBusy(false);
    if (proof) await onAuthSuccess?.(proof);
  };

  /** `onResult` learns whether it is done, or why the server refused. */
  const handleNetCardAction = (
    action: keyof typeof ACTIONS,
    onResult?: (refusal: RequestFailure | null) => void,
  ) =>
    prove(t(ACTIONS[action].progress), async proof => {
      if (!(await waitForNetworkReady())) return ToastFail(t('common:error.networkError'));
      if (!isStillThere()) return undefined;
      const [refusal] = await carryOut(
        quiet => ACTIONS[action].send(proof, quiet),
        async quiet => (await netCardCheckBindStatus(quiet))[1] === (action === 'bind'),
      );
      if (refusal) return onResult?.(refusal);
      ToastSuccess(t('common:status.completed'));
      await checkBindStatus();
      return onResult?.(null);
    });

  /** `onResult` learns whether the person at the phone is the owner of the account. */
  const handleNetCardIdentityCardFace = (onResult?: (isOwner: boolean) => void) =>
    prove(t('nnia.verifying'), async proof => {
      const [error, isOwner] = await netCardIdentityCardFace(proof);
      if (!error) onResult?.(Boolean(isOwner));
    });

  const known = isBind ? t('common:status.bind') : t('common:status.unbind');
  return {
    loading: busy || (autoCheckStatus && status.loading),
    /** Unset until the server has said it. */
    isBind,
    netCardStatusText: isBind === undefined ? t('common:loading.searching') : known,
    checkBindStatus,
    sendAuthRequest,
    handleNetCardAction,
    handleNetCardIdentityCardFace,
  };
}
