import {
  createRef,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
  type Ref,
} from 'react';
import { useStack } from '@/core/navigation/navigation';
import { useDeviceStore } from '@/core/stores/device';
import type { WebViewHandle } from '@/device/types/web-view';
import { useTranslation } from '@/localisation/i18n';
import { isSecretAction } from '../bridge/actions';
import { handleUnityMessage } from '../bridge/dispatcher';
import { notice } from '../bridge/notice';
import { createTransport } from '../bridge/transport';
import { UnityBridgeView } from '../bridge/UnityBridgeView';
import { pageAddress } from './page-address';

/** Delay before the page is checked for the Unity engine. */
const LOAD_CHECK_MS = 3000;

export type UnityWebGLHandle = Pick<WebViewHandle, 'reload' | 'clearCache'>;

type Props = {
  ref: Ref<UnityWebGLHandle>;
  externalUrl?: string;
  onScreenshotOverlayChange: (active: boolean) => Promise<void>;
};

const openBridge = () => {
  const bridge = createRef<WebViewHandle>();
  return {
    bridge,
    transport: createTransport(script => bridge.current?.run(script), isSecretAction),
  };
};

/** Game page, connected to the actions that the app offers to games. */
export function UnityWebGLView({ ref, externalUrl, onScreenshotOverlayChange }: Props) {
  const { t } = useTranslation('game');
  const { goBack, isOnTop } = useStack();
  const [{ bridge, transport }] = useState(openBridge);
  const support = useDeviceStore(({ compressionSupport }) => compressionSupport);
  const address = pageAddress(externalUrl, support);

  useImperativeHandle(ref, () => ({
    reload: () => bridge.current?.reload(),
    clearCache: () => bridge.current?.clearCache(),
  }));

  const start = useEffectEvent(() => transport.addLog('received', 'mounted', address));
  useEffect(() => {
    start();
    const timer = setTimeout(transport.checkUnityLoadStatus, LOAD_CHECK_MS);
    return () => clearTimeout(timer);
  }, [transport]);

  return (
    <UnityBridgeView
      ref={bridge}
      url={address}
      label={t('unityWebGL.gamePage')}
      onUnityLoaded={() => {
        transport.addLog('received', 'unityLoaded', '');
        notice('成功', 'Unity WebGL Demo已加载完成！');
      }}
      onUnityMessage={(action, message) =>
        handleUnityMessage(action, message, {
          ...transport,
          address,
          captureScreenshot: async () => (await bridge.current?.capture()) ?? '',
          onScreenshotOverlayChange,
          isOpen: isOnTop,
          leave: goBack,
        })
      }
    />
  );
}
