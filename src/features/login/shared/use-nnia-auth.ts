import { useEffect, useEffectEvent, useState } from 'react';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { useToast } from '@/core/overlays/use-toast';
import { createLatest } from '@/core/request/latest';
import type { ApiResponse, RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import {
  bindNetCard,
  netCardCheckBindStatus,
  netCardIdentityCardFace,
  unbindNetCard,
  type NetCardProof,
} from '../api';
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
  const focused = useScreenFocus();
  const [latest] = useState(createLatest);
  const [loading, setLoading] = useState(false);
  const [isBind, setIsBind] = useState<boolean>();

  const checkBindStatus = () => {
    setLoading(true);
    return latest.run(netCardCheckBindStatus, ([error, answer]) => {
      if (!error) setIsBind(answer.data);
      setLoading(false);
    });
  };

  const checkOnFocus = useEffectEvent(checkBindStatus);
  useEffect(() => {
    if (autoCheckStatus && focused) void checkOnFocus();
  }, [autoCheckStatus, focused]);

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
    setLoading(true);
    const proof = await prove('loading...', given => given);
    setLoading(false);
    if (proof) await onAuthSuccess?.(proof);
  };

  /** `onResult` learns what the server answered, also when it refused. */
  const handleNetCardAction = (
    action: keyof typeof ACTIONS,
    onResult?: (answer: ApiResponse<boolean> | RequestFailure) => void,
  ) =>
    prove(t(ACTIONS[action].progress), async proof => {
      if (!(await waitForNetworkReady())) return ToastFail(t('common:error.networkError'));
      const [error, answer] = await ACTIONS[action].send(proof);
      if (error) return onResult?.(error);
      if (!answer.data) return undefined;
      ToastSuccess(t('common:status.completed'));
      await checkBindStatus();
      return onResult?.(answer);
    });

  /** `onResult` learns whether the person at the phone is the owner of the account. */
  const handleNetCardIdentityCardFace = (onResult?: (isOwner: boolean) => void) =>
    prove(t('nnia.verifying'), async proof => {
      const [error, answer] = await netCardIdentityCardFace(proof);
      if (!error) onResult?.(Boolean(answer.data));
    });

  const known = isBind ? t('common:status.bind') : t('common:status.unbind');
  return {
    loading,
    /** Unset until the server has said it. */
    isBind,
    netCardStatusText: isBind === undefined ? t('common:loading.searching') : known,
    checkBindStatus,
    sendAuthRequest,
    handleNetCardAction,
    handleNetCardIdentityCardFace,
  };
}
