import { useEffect, useEffectEvent } from 'react';
import { BASE_WEBVIEW_URL } from '@/core/environments';
import { log } from '@/core/log';
import { useUserInfo } from '@/core/stores/session';
import { useWebViewBridgeRPC } from '@/core/web/use-web-view-bridge';
import { useTranslation } from '@/localisation/i18n';
import type { UserCertificateForm } from '../api';
import { FaceSheet } from '../face/FaceSheet';
import type { OverseasIdType } from './lists';

/** What the page says at its end. */
export type EkycResult = {
  /** "goback", "retry" or "submit" */
  type?: string;
  /** They name a finished check. */
  certifyId?: string;
  merchantBizId?: string;
};

type Props = {
  user: UserCertificateForm;
  idType: OverseasIdType;
  /** Another one loads the page from its start. */
  retryKey: number;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Decides how it goes on, also whether the sheet closes. */
  onCertifyResult: (result: EkycResult) => unknown;
};

/** The platform's page that compares the user's face with their document. */
export function EkycWebview(props: Props) {
  const { user, idType, retryKey, visible, setVisible, onCertifyResult } = props;
  const { language } = useTranslation();
  const token = useUserInfo(session => session.token);
  const address = `${BASE_WEBVIEW_URL}/#/ekyc?token=${encodeURIComponent(token)}`;
  const { webViewRef, register, emit, clean, onMessage } = useWebViewBridgeRPC(address);

  const handOver = useEffectEvent(() =>
    emit('init', {
      userName: user.name,
      idCardNumber: user.idCardNumber,
      certType: idType,
      language,
    }),
  );
  const finish = useEffectEvent((result?: EkycResult) => {
    log('[EkycWebview] Received close event:', result);
    onCertifyResult(result ?? {});
  });
  useEffect(() => {
    if (!visible) return undefined;
    register('webReady', () => handOver());
    register<EkycResult | undefined>('close', result => finish(result));
    return clean;
  }, [visible, register, clean]);

  useEffect(() => {
    if (visible) log('[EkycWebview] Loading start:', address);
  }, [visible, retryKey, address]);

  return (
    <FaceSheet
      ref={webViewRef}
      header
      visible={visible}
      onClose={() => setVisible(false)}
      address={address}
      round={retryKey}
      onMessage={data => onMessage({ data, origin: address })}
    />
  );
}
