import type { useStack } from '@/core/navigation/navigation';
import type { useToast } from '@/core/overlays/use-toast';
import type { useTranslation } from '@/localisation/i18n';

type Stack = ReturnType<typeof useStack>;
type Toasts = ReturnType<typeof useToast>;

/** What the scanner lends to whoever acts on a code. */
export type ScannerAccess = {
  t: ReturnType<typeof useTranslation<'system'>>['t'];
  /** `replace` puts another screen in place of the scanner. */
  navigation: Pick<Stack, 'replace' | 'goBack'>;
  /** Lets the scanner go on. */
  rescan: () => void;
  toast?: Pick<Toasts, 'showLoading' | 'hideLoading' | 'ToastSuccess' | 'ToastFail'>;
};

export type ScanContext = ScannerAccess & {
  raw: string;
  /** The text without blanks around it. */
  content: string;
  query: ReadonlyMap<string, string>;
};

/** A text without a scheme is read as if it stood behind this address, which nobody ever asks. */
const PLACEHOLDER = 'https://placeholder.invalid';

const SCHEME = /^[a-z][a-z\d+.-]*:/i;

/** A malformed text stays as it is. */
export const safeDecode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** The parameters of an address, whose values may have been encoded twice. The last of one name counts. */
export const parseQueryOnce = (text: string): ReadonlyMap<string, string> => {
  try {
    const address = SCHEME.test(text) ? new URL(text) : new URL(text, PLACEHOLDER);
    const values = new Map<string, string>();
    address.searchParams.forEach((value, name) => values.set(name, safeDecode(value)));
    return values;
  } catch {
    return new Map();
  }
};

export const buildScanContext = (raw: string, access: ScannerAccess): ScanContext => {
  const content = raw.trim();
  return { raw, content, query: parseQueryOnce(content), ...access };
};
