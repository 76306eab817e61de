import { useRef, useState } from 'react';
import { BASE_WEBVIEW_URL } from '@/core/environments';
import { log } from '@/core/log';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
import { isObject } from '@/core/type-guards';
import type { WebViewHandle } from '@/device/types/web-view';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { WebPage } from '@/ui/page/WebPage';

type Message = { type?: unknown; payload?: { transactionId?: unknown } };

const parseMessage = (data: string): Message => {
  try {
    const message: unknown = JSON.parse(data);
    return isObject(message) ? message : {};
  } catch {
    return {};
  }
};

/** Buys QEL with PayPal, on a web page of the platform. */
export function PayPal() {
  const { t } = useTranslation('payment');
  const params = useRouteParams<'PayPal'>();
  const { goBack } = useStack();
  const { Toast, ToastSuccess } = useToast();
  const page = useRef<WebViewHandle>(null);
  const hasLeft = useRef(false);
  const [address] = useState(
    // contains the session token, so it must not be logged or shared
    () => `${BASE_WEBVIEW_URL}/#/paypal?token=${useUserInfo.getState().token}`,
  );

  const notify = (message: string) => void Toast.show({ kind: 'info', message, duration: 1.2 });
  const leave = () => {
    hasLeft.current = true;
    goBack();
  };
  const handleMessage = (data: string) => {
    if (hasLeft.current) return;
    const { type, payload } = parseMessage(data);
    switch (type) {
      case 'webReady':
        return page.current?.send(JSON.stringify({ type: 'save', payload: params ?? {} }));
      case 'success':
        ToastSuccess(t('paypal.transferSuccess', { id: String(payload?.transactionId ?? '') }));
        return leave();
      case 'empty':
        notify('订单不存在，请重试');
        return leave();
      case 'cancel':
        notify(t('common:terminology.cancelledTransfer'));
        return leave();
      case 'error':
        return notify(t('common:terminology.failedTransferRetry'));
    }
  };
  return (
    <SafeAreaViewPage topNavBarProps={{ title: t('common:terminology.paypalBuy') }}>
      <WebPage
        ref={page}
        address={address}
        label="PayPal"
        backgroundColor="#FFFFFF"
        fixed
        autoplay
        cache={false}
        // the payment continues on PayPal's own site
        otherOrigins="here"
        onMessage={handleMessage}
        // the log masks the token
        onNavigate={state => log('PayPal page opened', state.address)}
        onError={reason => log('The PayPal page failed to load', reason)}
      />
    </SafeAreaViewPage>
  );
}
