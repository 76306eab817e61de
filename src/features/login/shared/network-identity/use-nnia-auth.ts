import { useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { mayHaveSucceeded, type RequestFailure } from '@/core/request/result';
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
  /** Receives the proof of identity requested by `sendAuthRequest`. */
  onAuthSuccess?: (proof: NetCardProof) => unknown;
  /** Loads `isBind` on every focus of the screen. */
  autoCheckStatus?: boolean;
};

/** Actions with the national network identity: login, binding and verification. Each shows its errors. */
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

  /** Requests a proof of identity from the service and passes it to `onProof`. */
  const requestProof = async <Outcome>(
    progress: string,
    onProof: (proof: NetCardProof) => Outcome | Promise<Outcome>,
  ) => {
    showLoading(progress);
    try {
      const bizSeq = WAuth.generateBizSeq();
      const { idCardAuthData, resultDesc } = await WAuth.getAuthResult({ bizSeq });
      if (idCardAuthData) return await onProof({ bizSeq, idCardAuthData });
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
    const proof = await requestProof('loading...', received => received);
    setBusy(false);
    if (proof) await onAuthSuccess?.(proof);
  };

  /** `onResult` receives the error of the server, or null on success. */
  const handleNetCardAction = (
    action: keyof typeof ACTIONS,
    onResult?: (error: RequestFailure | null) => void,
  ) =>
    requestProof(t(ACTIONS[action].progress), async proof => {
      if (!(await waitForNetworkReady())) return ToastFail(t('common:error.networkError'));
      if (!isStillThere()) return undefined;
      const [error] = await carryOut(
        quiet => ACTIONS[action].send(proof, quiet),
        async quiet => (await netCardCheckBindStatus(quiet))[1] === (action === 'bind'),
      );
      if (!error) ToastSuccess(t('common:status.completed'));
      // a request without a response may have succeeded
      if (!error || mayHaveSucceeded(error)) await checkBindStatus();
      return onResult?.(error);
    });

  /** `onResult` receives whether the proof is that of the account's owner. */
  const handleNetCardIdentityCardFace = (onResult?: (isOwner: boolean) => void) =>
    requestProof(t('nnia.verifying'), async proof => {
      const [error, isOwner] = await netCardIdentityCardFace(proof);
      if (!error) onResult?.(Boolean(isOwner));
    });

  const statusText = isBind ? t('common:status.bind') : t('common:status.unbind');
  const unknownText = status.error ? '-' : t('common:loading.searching');
  return {
    /** Loads `isBind`. */
    request: status,
    loading: busy || (autoCheckStatus && status.loading),
    /** Undefined until it is loaded. */
    isBind,
    netCardStatusText: isBind === undefined ? unknownText : statusText,
    checkBindStatus,
    sendAuthRequest,
    handleNetCardAction,
    handleNetCardIdentityCardFace,
  };
}
