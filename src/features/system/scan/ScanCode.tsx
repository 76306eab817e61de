import { useEffect, useRef, useState } from 'react';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { dispatchScanResult } from './dispatch';
import { handlerChain, signInOnlyChain, type ScanHandler } from './handlers';
import { ScannerView } from './ScannerView';

/** Scanner for all QR codes of the platform. */
export function ScanCode() {
  return <ScannerView {...useScanner(handlerChain)} />;
}

/** Scanner for event check-ins only. */
export function ScanCodeSignIn() {
  const { t } = useTranslation('system');
  return <ScannerView {...useScanner(signInOnlyChain)} title={t('scanCodeSignIn.title')} />;
}

/** Pause before the camera scans the next code. */
const RESCAN_DELAY_MS = 500;

/** Handles one code at a time; scanning continues after it has been processed. */
const useScanner = (chain: readonly ScanHandler[]) => {
  const { t } = useTranslation('system');
  const navigation = useStack();
  const toast = useToast();
  const [isActive, setActive] = useState(true);
  const busy = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const rescan = () => {
    busy.current = false;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setActive(true), RESCAN_DELAY_MS);
  };
  const onScan = (text: string) => {
    const code = text.trim();
    if (!code || busy.current) return;
    busy.current = true;
    setActive(false);
    dispatchScanResult(code, { t, navigation, rescan, toast }, chain);
  };
  return { isActive, onScan };
};
