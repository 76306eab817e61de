import { handlerChain, type ScanHandler } from './handlers';
import { buildScanContext, type ScannerAccess } from './scan-context';

/** Passes a scanned text to the first matching handler. If the handler throws, scanning continues. */
export const dispatchScanResult = (
  raw: string,
  access: ScannerAccess,
  chain: readonly ScanHandler[] = handlerChain,
) => {
  const context = buildScanContext(raw, access);
  const act = async () => chain.find(({ match }) => match(context))?.handle(context);
  void act().catch(context.rescan);
};
