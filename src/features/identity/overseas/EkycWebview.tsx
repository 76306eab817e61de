import { useEffect, useEffectEvent } from 'react';
import { BASE_WEBVIEW_URL } from '@/core/environments';
import { log } from '@/core/log';
import { useUserInfo } from '@/core/stores/session';
import { useWebViewBridgeRPC } from '@/core/web/use-web-view-bridge';
import { useTranslation } from '@/localisation/i18n';
import type { UserCertificateForm } from '../api';
import { FaceSheet } from '../face/FaceSheet';
import type { OverseasIdType } from './lists';

/** Payload of the page's "close" event. */
export type EkycResult = {
  /** "goback", "retry" or "submit" */
  type?: string;
  /** Identifies a completed check, together with `merchantBizId`. */
  certifyId?: string;
  merchantBizId?: string;
};

type Props = {
  user: UserCertificateForm;
  idType: OverseasIdType;
  /** Reloads the page when it changes. */
  retryKey: number;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Evaluates the result, and closes the sheet if the page is done. */
  onCertifyResult: (result: EkycResult) => unknown;
};

/** Sheet with the platform's web page that verifies the user's face and document. */
export function EkycWebview(props: Props) {
  const { user, idType, retryKey, visible, setVisible, onCertifyResult } = props;
  const { language } = useTranslation();
  const token = useUserInfo(session => session.token);
  const address = `${BASE_WEBVIEW_URL}/#/ekyc?token=${encodeURIComponent(token)}`;
  const { webViewRef, register, emit, clean, onMessage } = useWebViewBridgeRPC(address);

  const sendUser = useEffectEvent(() =>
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
    register('webReady', () => sendUser());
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
      retryKey={retryKey}
      onMessage={data => onMessage({ data, origin: address })}
    />
  );
}
