import { useEffect, useRef, useState } from 'react';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { dispatchScanResult } from './dispatch';
import { handlerChain, signInOnlyChain, type ScanHandler } from './handlers';
import { ScannerView } from './ScannerView';

/** Reads whatever the platform prints as a code. */
export function ScanCode() {
  return <ScannerView {...useScanner(handlerChain)} />;
}

/** Checks in to an event. */
export function ScanCodeSignIn() {
  const { t } = useTranslation('system');
  return <ScannerView {...useScanner(signInOnlyChain)} title={t('scanCodeSignIn.title')} />;
}

/** So long the camera rests before it looks for the next code. */
const REST_MS = 500;

/** One code at a time: the next is read when the last has been dealt with. */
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
    timer.current = setTimeout(() => setActive(true), REST_MS);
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
