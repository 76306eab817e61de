import { handlerChain, type ScanHandler } from './handlers';
import { buildScanContext, type ScannerAccess } from './scan-context';

/** Hands a scanned text to whoever takes it. Where acting on it fails, the scanner goes on. */
export const dispatchScanResult = (
  raw: string,
  access: ScannerAccess,
  chain: readonly ScanHandler[] = handlerChain,
) => {
  const context = buildScanContext(raw, access);
  const act = async () => chain.find(({ match }) => match(context))?.handle(context);
  void act().catch(context.rescan);
};
